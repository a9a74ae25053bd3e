// Compares how fast release builds start: node scripts/speed.mjs FOLDER [FOLDER ...]
// Medians on a phone-sized page, with the processor slowed four times and 10 Mbit/s.
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { parseEnv } from 'node:util'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { preview } from 'vite'
import { findBrowser } from './browser.mjs'
import { root } from './run.mjs'

const { RUNS: runs = 7, SLOWED: slowed = 4, LATENCY: latency = 40, PORT: port = 4310 } = process.env
const app = `${root}packages/quorel-app/`
const artistHome = `/artists/artist${'0'.repeat(22)}/home`

Object.assign(process.env, parseEnv(readFileSync(`${app}local.env`, 'utf8')))

// As a host does it. The preview server itself doesn't compress.
const compressed = (folder) => ({
  name: 'compressed',
  configurePreviewServer({ middlewares }) {
    const files = new Map()
    middlewares.use(({ url }, response, next) => {
      if (!/^\/assets\/.*\.(js|css)$/.test(url)) return next()
      if (!files.has(url)) files.set(url, gzipSync(readFileSync(folder + url)))
      response.setHeader('content-type', url.endsWith('js') ? 'text/javascript' : 'text/css')
      response.setHeader('content-encoding', 'gzip')
      response.end(files.get(url))
    })
  },
})

// The client library finds its user here, once it has taken over what the first page was given.
async function signIn(browser, address) {
  const answer = await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword`, {
    method: 'POST',
    body: JSON.stringify({ email: 'fan@example.com', password: 'password1' }),
  })
  const { localId: uid, email, idToken: accessToken, refreshToken } = await answer.json()
  const stsTokenManager = { accessToken, refreshToken, expirationTime: Date.now() + 3_600_000 }
  const user = { uid, email, emailVerified: true, isAnonymous: false, providerData: [], stsTokenManager }
  const entry = { name: 'firebase:authUser:local:[DEFAULT]', value: JSON.stringify(user) }
  const context = await browser.newContext({
    storageState: { origins: [{ origin: address, localStorage: [entry] }], cookies: [] },
  })
  const page = await context.newPage()
  await page.goto(`${address}/settings`)
  await page.waitForTimeout(2500)
  const { origins } = await context.storageState({ indexedDB: true })
  await context.close()
  return { origins: origins.map((origin) => ({ ...origin, localStorage: [] })), cookies: [] }
}

function observe(text) {
  window.seen = { paint: 0, largest: 0, blocked: 0, shift: 0, text: 0 }
  const on = (type, read) =>
    new PerformanceObserver((list) => list.getEntries().forEach(read)).observe({ type, buffered: true })
  on('paint', ({ name, startTime }) => {
    if (name === 'first-contentful-paint') seen.paint = startTime
  })
  on('largest-contentful-paint', ({ startTime }) => {
    seen.largest = startTime
  })
  on('longtask', ({ duration }) => {
    seen.blocked += duration - 50
  })
  on('layout-shift', ({ value }) => {
    seen.shift += value
  })
  const look = () => {
    if (!document.body?.textContent.includes(text)) return requestAnimationFrame(look)
    seen.text = performance.now()
    console.debug('seen')
  }
  look()
}

async function open(browser, address, path, text, storageState) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ja-JP',
    storageState,
  })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: Number(slowed) })
  const speed = 10_000_000 / 8
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: Number(latency),
    downloadThroughput: speed,
    uploadThroughput: speed,
  })
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  await page.addInitScript(observe, text)
  // Any other way to wait runs a script of its own in the page, which takes a slow processor 100 ms.
  await Promise.all([
    page.waitForEvent('console', (message) => message.text() === 'seen'),
    page.goto(address + path),
  ])
  await page.waitForTimeout(1500)
  const seen = await page.evaluate(() => ({
    ...window.seen,
    query: performance.getEntriesByType('resource').find(({ name }) => name.endsWith('/graphql'))?.startTime,
  }))
  const { metrics } = await devtools.send('Performance.getMetrics')
  seen.processor = metrics.find(({ name }) => name === 'TaskDuration').value * 1000
  await context.close()
  return seen
}

const median = (values) => values.toSorted((a, b) => a - b)[values.length >> 1]

// Without the flag the page's scripts take twice as long, because somebody watches from outside.
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox', '--js-flags=--no-enable-lazy-source-positions'],
})
const builds = await Promise.all(
  process.argv.slice(2).map(async (name, index) => {
    const outDir = resolve(name)
    const server = await preview({
      configFile: `${app}vite.config.ts`,
      build: { outDir },
      preview: { port: Number(port) + index, strictPort: true },
      plugins: [compressed(outDir)],
      logLevel: 'warn',
    })
    const address = server.resolvedUrls.local[0].replace(/\/$/, '')
    return { name, server, address, fan: await signIn(browser, address) }
  }),
)
const cases = [
  ['first page', '/', 'ログイン'],
  ['artist page', artistHome, 'フォロー', true],
]
for (const [title, path, text, signed] of cases) {
  const results = builds.map(() => [])
  for (let run = 0; run < runs; run++)
    for (const [index, { address, fan }] of builds.entries())
      results[index].push(await open(browser, address, path, text, signed ? fan : undefined))
  console.log(title)
  console.table(
    Object.fromEntries(
      builds.map(({ name }, index) => [
        name,
        Object.fromEntries(
          Object.keys(results[index][0]).map((key) => [
            key,
            Number(median(results[index].map((result) => result[key] ?? 0)).toFixed(key === 'shift' ? 3 : 0)),
          ]),
        ),
      ]),
    ),
  )
}
await browser.close()
await Promise.all(builds.map(({ server }) => server.close()))
