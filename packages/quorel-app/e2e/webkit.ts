import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { writeFile } from 'node:fs/promises'
import type { Readable } from 'node:stream'
import { afterEach, beforeEach } from 'vitest'
import { inTime } from '#/shell/device/inTime'
import { hasWebkit } from '../../../scripts/browser.mjs'
import { address } from './server'
import { type AccountName, signedIn } from './signedIn'

/** Some libraries tell a phone by its name, and behave otherwise there. */
const userAgents = {
  iPad: '',
  iPhone:
    'Mozilla/5.0 (iPhone; CPU iPhone OS 16_4 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/16.4 Mobile/15E148 Safari/604.1',
}

type Guise = keyof typeof userAgents

export const guises = Object.keys(userAgents) as Guise[]

// It only ends a journey that has failed, however busy the machine is.
const patience = 60_000
const pause = 50
// A document that is put aside for a step back never answers what it was just asked.
const answerPatience = 5000

/** Asks until the answer is a good one. */
async function until<Answer>(what: string, ask: () => Promise<Answer>): Promise<NonNullable<Answer>> {
  let cause: unknown
  for (const end = Date.now() + patience; Date.now() < end; ) {
    try {
      const answer = await inTime(answerPatience, ask())
      if (answer) return answer
    } catch (error) {
      // A document that is just being left can't be asked.
      cause = error
    }
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
  throw new Error(`Waited in vain for ${what}`, { cause })
}

/** The last thing on the page that is called so, and that a finger would hit. It runs in the page. */
function find(name: string, kind: string) {
  const found = [...document.querySelectorAll<HTMLInputElement>(kind)].filter((thing) =>
    [
      thing.textContent.trim(),
      thing.ariaLabel,
      thing.placeholder,
      thing.labels?.[0]?.textContent.trim(),
    ].includes(name),
  )
  for (const thing of found.reverse()) {
    if (!thing.getBoundingClientRect().width) continue
    // A title may be called as the button that can't be pressed yet.
    if (thing.closest('[inert], :disabled')) return null
    thing.scrollIntoView({ block: 'center' })
    const { x, y, width, height } = thing.getBoundingClientRect()
    const place: [number, number] = [Math.round(x + width / 2), Math.round(y + height / 2)]
    const hit = document.elementFromPoint(...place)
    if (hit && (thing.contains(hit) || hit.contains(thing))) return { thing, place }
  }
  return null
}

type Ask = <Answer>(method: 'GET' | 'POST' | 'DELETE', path: string, body?: object) => Promise<Answer>

function createPage(ask: Ask) {
  const run = <Answer, Values extends unknown[]>(script: (...values: Values) => Answer, ...args: Values) =>
    ask<Awaited<Answer>>('POST', '/execute/sync', { script: `return (${script})(...arguments)`, args })
  const inPage = <Answer>(script: string, ...args: unknown[]) =>
    ask<Answer>('POST', '/execute/sync', { script: `${find}; ${script}`, args })

  const page = {
    run,
    goto: (path: string) => ask('POST', '/url', { url: new URL(path, address).href }),
    goBack: () => ask('POST', '/back', {}),
    reload: () => ask('POST', '/refresh', {}),
    path: () => run(() => location.pathname),
    /** Waits until the page says so of itself. */
    until: <Values extends unknown[]>(script: (...values: Values) => unknown, ...values: Values) =>
      until(String(script), () => run(script, ...values)),
    /** What can be read on it. */
    async text() {
      const found = await ask<object>('POST', '/element', { using: 'css selector', value: 'body' })
      return ask<string>('GET', `/element/${Object.values(found)[0]}/text`)
    },
    see: (text: string) => until(`"${text}"`, async () => (await page.text()).includes(text)),
    arrive: (path: string) => until(path, async () => (await page.path()) === path),
    async press(name: string) {
      let last = ''
      const [x, y] = await until(`"${name}"`, async () => {
        const place = await inPage<[number, number] | null>(
          'return find(arguments[0], "body *")?.place',
          name,
        )
        const isStill = String(place) === last
        last = String(place)
        return isStill ? place : null
      })
      const actions = [
        { type: 'pointerMove', duration: 0, x, y },
        { type: 'pointerDown', button: 0 },
        { type: 'pointerUp', button: 0 },
      ]
      await ask('POST', '/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] })
    },
    async fill(name: string, text: string) {
      await until(`"${name}"`, () =>
        inPage(
          'const { thing } = find(arguments[0], "input, textarea") ?? {}; thing?.focus(); thing?.select?.(); return !!thing',
          name,
        ),
      )
      await run((typed) => document.execCommand('insertText', false, typed), text)
    },
    screenshot: async (file: string) =>
      writeFile(file, Buffer.from(await ask<string>('GET', '/screenshot'), 'base64')),
  }
  return page
}

export type WebkitPage = ReturnType<typeof createPage>

/** A screen as large as a phone's, which the browser fills. The window manager gives it the keyboard. */
async function openScreen(started: ChildProcess[]) {
  const options = ['-displayfd', '3', '-screen', '0', '390x844x24']
  const screen = spawn('Xvfb', options, { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] })
  started.push(screen)
  const [number] = await once(screen.stdio[3] as Readable, 'data')
  const env = { ...process.env, DISPLAY: `:${Number(number)}`, LIBGL_ALWAYS_SOFTWARE: '1' }
  started.push(spawn('openbox', [], { stdio: 'ignore', env }))
  // No other screen of this machine has its number.
  return { env, port: 17_400 + Number(number) }
}

/**
 * Windows in Safari's engine, which keeps a page that is left with all that it held: a step back brings it again.
 * Each has a browser of its own, until the journey ends.
 */
export function openWebkit() {
  const started: ChildProcess[] = []
  beforeEach(({ skip }) => skip(!hasWebkit(), 'WebKit is not installed'))
  afterEach(() => {
    for (const process of started.splice(0).reverse()) process.kill()
  })

  async function openPage(path = '/', guise: Guise = 'iPhone') {
    const { env, port } = await openScreen(started)
    started.push(spawn('WebKitWebDriver', [`--port=${port}`], { stdio: 'ignore', env }))
    const askDriver: Ask = async (method, path, body) => {
      const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: JSON.stringify(body) })
      const { value } = (await response.json()) as { value: never }
      if (!response.ok) throw new Error(`${path}: ${JSON.stringify(value)}`)
      return value
    }
    await until('the driver', () => askDriver('GET', '/status'))
    const args = ['--automation', '--full-screen', '--time-zone=Asia/Tokyo', '--enable-page-cache=true']
    if (userAgents[guise]) args.push(`--user-agent=${userAgents[guise]}`)
    const { sessionId } = await askDriver<{ sessionId: string }>('POST', '/session', {
      capabilities: { alwaysMatch: { 'webkitgtk:browserOptions': { args } } },
    })
    const page = createPage((method, path, body) => askDriver(method, `/session/${sessionId}${path}`, body))
    await page.goto(path)
    return page
  }

  async function openAs(account: AccountName, path = '/', guise?: Guise) {
    const { session } = await signedIn(account)
    const page = await openPage('/robots.txt', guise)
    await page.run(({ key, user }) => localStorage.setItem(key, user), session)
    await page.goto(path)
    return page
  }

  return { openPage, openAs }
}
