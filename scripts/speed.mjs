// Compares how fast release builds are: node scripts/speed.mjs [OPTIONS] FOLDER [FOLDER ...]
//   --path /wallet --text 残高   the address, and a text that tells that its content is there
//   --as fan                    who looks: visitor, fan, new or artist; may be repeated
//   --tab /store --tab-text 商品  a link to tap, by the end of its address, and a text that only its page has
//   --scroll /home              an address to scroll for the first time; may be repeated, and needs no --path
//   --looked 2500               how long a page is looked at before it is scrolled
//   --runs 5 --slowed 4 --latency 40
//   --held 80                   how long a finger rests on the link that it taps
//   --service 250               how long the data service takes to answer
// Without --path and --scroll: the artist's home, its tab of collections, and the first scroll of three pages, for a
// visitor and for a fan.
// Medians in ms on a phone-sized page at 10 Mbit/s; in brackets the ratio to the first folder. Of a scroll: how many
// of 180 frames the page misses under a finger that flings it, and the longest time without one.
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { parseArgs, parseEnv } from 'node:util'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { preview } from 'vite'
import { findBrowser } from './browser.mjs'
import { root } from './run.mjs'

const string = { type: 'string' }
const { values, positionals: folders } = parseArgs({
  allowPositionals: true,
  options: {
    path: string,
    text: string,
    tab: string,
    'tab-text': string,
    scroll: { ...string, multiple: true },
    looked: { ...string, default: '2500' },
    as: { ...string, multiple: true, default: ['visitor', 'fan'] },
    runs: { ...string, default: '5' },
    slowed: { ...string, default: '4' },
    latency: { ...string, default: '40' },
    held: { ...string, default: '80' },
    service: { ...string, default: '0' },
  },
})
const artist = `/artists/artist${'0'.repeat(22)}`
const artistHome = {
  path: `${artist}/home`,
  text: 'フォロー',
  tab: '/collections',
  'tab-text': 'コンプリートコレクション',
  scroll: [`${artist}/home`, '/home', `${artist}/store`],
}
const options = { scroll: [], ...(!values.path && !values.scroll && artistHome), ...values }
if (!folders.length || !options.path !== !options.text || !options.tab !== !options['tab-text'])
  throw new Error('Give a folder, --text with --path, and --tab-text with --tab.')

const app = `${root}packages/quorel-app/`
Object.assign(process.env, parseEnv(readFileSync(`${app}local.env`, 'utf8')))

// As a host does it. The preview server itself neither compresses nor lets the browser keep a file.
const hosted = (folder) => ({
  name: 'hosted',
  // Ahead of the local services.
  enforce: 'pre',
  configurePreviewServer({ middlewares }) {
    const files = new Map()
    middlewares.use('/local/graphql', (_request, _response, next) => void setTimeout(next, options.service))
    middlewares.use(({ url, headers }, response, next) => {
      const isPage = headers['sec-fetch-dest'] === 'document'
      if (!isPage && !/^\/assets\/.*\.(js|css)$/.test(url)) return next()
      const file = isPage ? '/index.html' : url
      if (!files.has(file)) files.set(file, gzipSync(readFileSync(folder + file)))
      const type = isPage ? 'html' : url.endsWith('js') ? 'javascript' : 'css'
      response.setHeader('content-type', `text/${type}`)
      response.setHeader('content-encoding', 'gzip')
      response.setHeader('cache-control', isPage ? 'no-cache' : 'max-age=31536000, immutable')
      response.end(files.get(file))
    })
  },
})

/** What a browser holds of somebody who has signed in, without files and without data. */
async function signIn(browser, address, name) {
  if (name === 'visitor') return undefined
  // Login bonuses would lie over the page that is measured.
  await fetch(`${address}/local/control/graphql/bonusDays`, {
    method: 'POST',
    body: JSON.stringify({ daily: null, consecutive: null }),
  })
  const answer = await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword`, {
    method: 'POST',
    body: JSON.stringify({ email: `${name}@example.com`, password: 'password1' }),
  })
  const { localId: uid, email, idToken: accessToken, refreshToken } = await answer.json()
  const stsTokenManager = { accessToken, refreshToken, expirationTime: Date.now() + 3_600_000 }
  const user = { uid, email, emailVerified: true, isAnonymous: false, providerData: [], stsTokenManager }
  // The client library takes its user over from here.
  const entry = { name: 'firebase:authUser:local:[DEFAULT]', value: JSON.stringify(user) }
  const context = await browser.newContext({
    storageState: { origins: [{ origin: address, localStorage: [entry] }], cookies: [] },
  })
  const page = await context.newPage()
  await page.goto(`${address}/setting`)
  await page.locator('main').waitFor()
  const { origins } = await context.storageState({ indexedDB: true })
  await context.close()
  for (const origin of origins)
    origin.localStorage = origin.localStorage.filter(({ name }) => !name.startsWith('CapacitorStorage.'))
  return { origins, cookies: [] }
}

// Runs in the page. Any other way to wait runs a script of its own there, which takes a slow processor 100 ms.
function observe(text) {
  window.seen = { paint: 0, text: 0, largest: 0, blocked: 0, shift: 0 }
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
  // Looking at every frame would make frames that nobody else has.
  window.lookFor = (text, name, since) => {
    const observer = new MutationObserver(() => {
      // A page may be drawn before it is shown.
      const parts = [...(document.getElementById('root')?.children ?? [])]
      if (!parts.some((part) => part.style.display !== 'none' && part.textContent.includes(text))) return
      observer.disconnect()
      requestAnimationFrame(() => {
        seen[name] = performance.now() - since
        console.debug('seen')
      })
    })
    observer.observe(document, { childList: true, characterData: true, subtree: true })
  }
  lookFor(text, 'text', 0)
}

const whenSeen = (page, act) =>
  Promise.all([page.waitForEvent('console', (message) => message.text() === 'seen'), act()])

async function start(page, devtools, address) {
  await whenSeen(page, () => page.goto(address + options.path))
  await pause(1500)
  const { metrics } = await devtools.send('Performance.getMetrics')
  const figures = await page.evaluate(() => {
    const requests = performance.getEntriesByType('resource')
    const scripts = requests.filter(
      ({ name, startTime }) => /assets.*\.js$/.test(name) && startTime < seen.text,
    )
    return {
      ...seen,
      query: requests.find(({ name }) => name.endsWith('/graphql'))?.startTime ?? 0,
      files: scripts.length,
      kB: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000,
    }
  })
  return { ...figures, processor: metrics.find(({ name }) => name === 'TaskDuration').value * 1000 }
}

/** From the tap on a link to the text of its page. */
async function tap(page, devtools, ending, text) {
  const { x, y } = await page.evaluate(
    ([ending, text]) => {
      const link = [...document.querySelectorAll(`a[href$="${ending}"]`)].at(-1)
      const look = ({ timeStamp }) => lookFor(text, 'tap', timeStamp)
      addEventListener('click', look, { once: true, capture: true })
      link.scrollIntoView({ block: 'nearest' })
      const { x, y, width, height } = link.getBoundingClientRect()
      return { x: x + width / 2, y: y + height / 2 }
    },
    [ending, text],
  )
  await pause(300)
  const touch = (type, touchPoints) => devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  await whenSeen(page, async () => {
    await touch('touchStart', [{ x, y }])
    await pause(Number(options.held))
    await touch('touchEnd', [])
  })
  await pause(700)
  return page.evaluate(() => seen.tap)
}

async function changeTab(page, devtools) {
  // What is fetched when idle has come by then.
  await pause(2500)
  const first = await tap(page, devtools, options.tab, options['tab-text'])
  if (!(await page.evaluate((path) => !!document.querySelector(`a[href$="${path}"]`), options.path)))
    return { first }
  const back = await tap(page, devtools, options.path, options.text)
  return { first, back, again: await tap(page, devtools, options.tab, options['tab-text']) }
}

const frameTime = 1000 / 60
const scrollTime = 180 * frameTime

/** Flings the page down for three seconds, and counts the frames that its main thread misses. */
async function scroll(page, devtools) {
  const frames = page.evaluate(
    (duration) =>
      new Promise((resolve) => {
        const times = []
        const note = (time) => {
          times.push(time)
          if (time - times[0] < duration) requestAnimationFrame(note)
          else resolve({ times, place: scrollY })
        }
        requestAnimationFrame(note)
      }),
    scrollTime,
  )
  const touch = (type, y, time) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y ? [{ x: 195, y }] : [],
      timestamp: time / 1000,
    })
  const end = Date.now() + scrollTime
  while (Date.now() < end - 500) {
    const down = Date.now()
    void touch('touchStart', 700, down)
    // As quick as a finger, however long the page takes to answer.
    for (let step = 1; step <= 8; step++) {
      await pause(down + step * 12 - Date.now())
      void touch('touchMove', 700 - step * 40, down + step * 12)
    }
    await touch('touchEnd', 0, down + 100)
    await pause(600)
  }
  const { times, place } = await frames
  const gaps = times.slice(1).map((time, index) => time - times[index])
  const missed = gaps.reduce((sum, gap) => sum + Math.round(gap / frameTime) - 1, 0)
  return { missed, longest: Math.max(...gaps), place }
}

async function open(browser, storageState) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ja-JP',
    storageState,
  })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: Number(options.slowed) })
  const speed = 10_000_000 / 8
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: Number(options.latency),
    downloadThroughput: speed,
    uploadThroughput: speed,
  })
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return { page, devtools, close: () => context.close() }
}

async function measureStarts(browser, address, storageState) {
  const { page, devtools, close } = await open(browser, storageState)
  await page.addInitScript(observe, options.text)
  const cold = await start(page, devtools, address)
  const tab = options.tab && (await changeTab(page, devtools))
  // The browser keeps compiled code from the second visit on, and the application its data after a second of quiet.
  await pause(1000)
  await start(page, devtools, address)
  const warm = await start(page, devtools, address)
  await close()
  return { 'cold start': cold, 'warm start': warm, ...(tab && { 'change of tab': tab }) }
}

async function measure(browser, address, storageState) {
  const figures = options.path ? await measureStarts(browser, address, storageState) : {}
  for (const path of options.scroll) {
    const { page, devtools, close } = await open(browser, storageState)
    await page.goto(address + path)
    await page.locator('main').waitFor()
    await pause(Number(options.looked))
    figures[`first scroll of ${path}`] = await scroll(page, devtools)
    await close()
  }
  return figures
}

const median = (values) => values.toSorted((a, b) => a - b)[values.length >> 1]

function report(title, runsByBuild) {
  const figure = (runs, key) => median(runs.map((run) => run[key]))
  const row = (runs, index) =>
    Object.keys(runs[0]).map((key) => {
      const [value, base] = [figure(runs, key), figure(runsByBuild[0], key)]
      const ratio = index && base ? ` (${(value / base).toFixed(2)})` : ''
      return [key, value.toFixed(key === 'shift' ? 3 : 0) + ratio]
    })
  console.log(title)
  console.table(
    Object.fromEntries(
      runsByBuild.map((runs, index) => [folders[index], Object.fromEntries(row(runs, index))]),
    ),
  )
}

// Without the flag the page's scripts take twice as long, because somebody watches from outside.
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox', '--js-flags=--no-enable-lazy-source-positions'],
})
const servers = await Promise.all(
  folders.map((name) =>
    preview({
      configFile: `${app}vite.config.ts`,
      build: { outDir: resolve(name) },
      preview: { port: 0 },
      plugins: [hosted(resolve(name))],
      logLevel: 'warn',
    }),
  ),
)
const addresses = servers.map(({ resolvedUrls }) => resolvedUrls.local[0].replace(/\/$/, ''))
try {
  for (const viewer of options.as) {
    const states = await Promise.all(addresses.map((address) => signIn(browser, address, viewer)))
    const results = addresses.map(() => [])
    // In turns, so that a busy machine slows all builds alike.
    for (let run = 0; run < Number(options.runs); run++)
      for (const [index, address] of addresses.entries())
        results[index].push(await measure(browser, address, states[index]))
    for (const part of Object.keys(results[0][0]))
      report(
        `${viewer}, ${part}`,
        results.map((runs) => runs.map((run) => run[part])),
      )
  }
} finally {
  await browser.close()
  await Promise.all(servers.map((server) => server.close()))
}
