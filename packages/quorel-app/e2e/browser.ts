import { type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest'

export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'ja-JP',
  timezoneId: 'Asia/Tokyo',
}
export const desktop: BrowserContextOptions = {
  ...phone,
  viewport: { width: 1280, height: 800 },
  hasTouch: false,
}

const address = inject('address')

/** Sets a switch of the local services, such as `control('identity/refuseNext', { message })`. */
export async function control<Answer>(name: string, input: object = {}, at = address): Promise<Answer> {
  const response = await fetch(`${at}/local/control/${name}`, {
    method: 'POST',
    body: JSON.stringify(input),
  })
  expect(response.ok, `switch ${name}`).toBe(true)
  return response.json() as Promise<Answer>
}

/**
 * One browser for the journeys of a file; every call of the result opens a page of its own visitor.
 * An error or a warning on the console fails the journey unless `expected` names a part of it.
 */
export function openBrowser() {
  let browser: Awaited<ReturnType<typeof chromium.launch>>
  let faults: string[] = []
  let expected: string[] = []

  beforeAll(async () => {
    browser = await chromium.launch({
      executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
      args: ['--no-sandbox'],
    })
  })
  afterAll(() => browser.close())
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()))
    const unexpected = faults.filter((fault) => !expected.some((part) => fault.includes(part)))
    faults = []
    expected = []
    expect(unexpected, 'faults on the console').toEqual([])
  })

  async function openPage(path = '/', options = phone): Promise<Page> {
    const page = await (await browser.newContext({ baseURL: address, ...options })).newPage()
    page.setDefaultTimeout(10_000)
    page.on('pageerror', (error) => faults.push(String(error.stack ?? error)))
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type()))
        faults.push(`${message.text()} (${message.location().url})`)
    })
    await page.goto(path)
    return page
  }

  return { openPage, expectFault: (part: string) => expected.push(part) }
}
