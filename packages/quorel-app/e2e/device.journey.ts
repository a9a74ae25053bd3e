import type { CDPSession, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { desktop, openBrowser, phone } from './browser.ts'
import { serveTestPage } from './serveTestPage.ts'

const { openPage } = openBrowser()
const served = serveTestPage('DevicePage.tsx')

// The sheet of the test page rests at 60 and at 95 per cent of the screen.
const half = 844 * 0.4
const whole = 844 * 0.05

const topOf = (page: Page) => page.getByRole('dialog').evaluate((sheet) => sheet.getBoundingClientRect().top)
const restsAt = (page: Page, top: number) => expect.poll(() => topOf(page)).toBeCloseTo(top, -1)

const scrolls = (page: Page) =>
  expect
    .poll(() => page.getByText('Row 1', { exact: true }).evaluate((row) => row.getBoundingClientRect().top))
    .toBeLessThan(0)

async function openSheet(options = phone) {
  const page = await openPage(`${served.address}/login`, options)
  await page.getByRole('button', { name: 'Open' }).click()
  await restsAt(page, options.viewport!.height * 0.4)
  return page
}

async function swipe(session: CDPSession, from: number, to: number, steps = 20) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] })
  await touch('touchStart', from)
  for (let step = 1; step <= steps; step++) await touch('touchMove', from + ((to - from) * step) / steps)
  return () => touch('touchEnd')
}

test('the sheet stays under the finger, sixty times a second on a slow phone', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await session.send('Performance.enable')
  // Time of the page's own work, in seconds.
  const busy = async () =>
    (await session.send('Performance.getMetrics')).metrics
      .filter(({ name }) => ['ScriptDuration', 'RecalcStyleDuration', 'LayoutDuration'].includes(name))
      .reduce((sum, { value }) => sum + value, 0)

  const before = await busy()
  const moves = 60
  const release = await swipe(session, 500, 320, moves)
  expect(((await busy()) - before) / moves).toBeLessThan(1 / 60)
  expect(await topOf(page)).toBeCloseTo(half - 180, 0)
  await release()
  await restsAt(page, whole)
})

test('at its highest stop the content scrolls, and a swipe at the handle closes', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  await (await swipe(session, 500, 200))()
  await restsAt(page, whole)
  await (await swipe(session, 700, 300))()
  await scrolls(page)
  expect(await topOf(page)).toBeCloseTo(whole, 0)

  await (await swipe(session, whole + 12, 800, 5))()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await page.evaluate(() => getComputedStyle(document.body).overflowY)).not.toBe('hidden')
})

test('nothing closes the sheet while a payment runs', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  await page.getByRole('button', { name: 'Pay' }).click()
  await (await swipe(session, 500, 830, 5))()
  await page.mouse.click(195, 50)
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Dismiss' }).click()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.waitForTimeout(500)
  await restsAt(page, half)

  await page.getByRole('button', { name: 'Paid' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await page.getByLabel('Times closed').textContent()).toBe('1')
})

test('the mouse wheel opens the sheet whole and scrolls on', async () => {
  const page = await openSheet(desktop)
  await page.mouse.move(640, 600)
  await page.mouse.wheel(0, 100)
  await restsAt(page, 40)
  await page.mouse.wheel(0, 500)
  await scrolls(page)
})

test.each([
  ['the backdrop', (page: Page) => page.mouse.click(195, 50)],
  ['the Escape key', (page: Page) => page.keyboard.press('Escape')],
  ['its owner', (page: Page) => page.getByRole('button', { name: 'Close' }).click()],
  [
    'the mouse at its handle',
    async (page: Page) => {
      await page.mouse.move(640, 332)
      await page.mouse.down()
      await page.mouse.move(640, 780, { steps: 5 })
      await page.mouse.up()
    },
  ],
])('%s closes the sheet', async (_, close) => {
  const page = await openSheet(desktop)
  await close(page)
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})
