import type { CDPSession, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { control, desktop, openBrowser, phone, press } from '../browser'
import { changeAnswer, slowAnswer } from '../service'
import { closed, inDialog, see } from '../steps/page'

const { openAs } = openBrowser()

// Where the top of the sheet rests.
const half = 844 * 0.4
const whole = 0

const topOf = (page: Page) => page.getByRole('dialog').evaluate((sheet) => sheet.getBoundingClientRect().top)
const restsAt = (page: Page, top: number) => expect.poll(() => topOf(page)).toBeCloseTo(top, -1)

const scrolls = (page: Page) =>
  expect
    .poll(() =>
      page
        .getByText('ポイント残高')
        .last()
        .evaluate((row) => row.getBoundingClientRect().top),
    )
    .toBeLessThan(0)

/** The sheet that sells points, with more packs than a screen holds. */
async function openSheet(options = phone) {
  const page = await openAs('fan', '/robots.txt', options)
  await changeAnswer(
    page,
    'purchasablePrepaidPoints',
    ({ purchasablePrepaidPoints: packs }: { purchasablePrepaidPoints: { edges: { node: object }[] } }) => {
      packs.edges = Array.from({ length: 30 }, (_, index) => ({
        ...packs.edges[0],
        node: { ...packs.edges[0]!.node, id: `pack-${index}` },
      }))
    },
  )
  await page.goto(`/artists/${demoUids.artist}/items/new`)
  await press(page, 'ポイントチャージ')
  await see(page.getByRole('dialog'), '¥')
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

test('the sheet stays under the finger', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  const release = await swipe(session, 500, 320)
  await expect.poll(() => topOf(page)).toBeCloseTo(half - 180, 0)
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
  await closed(page)
  expect(await page.evaluate(() => getComputedStyle(document.body).overflowY)).not.toBe('hidden')
})

test('nothing closes the sheet while a payment runs', async () => {
  const page = await openAs('fan', '/live/neon_parade-live')
  const sheet = page.getByRole('dialog')
  await press(page, 'ポイントを送る')
  await restsAt(page, 844 * 0.25)
  await sheet.getByRole('textbox').fill('どうぞ')
  await control('graphql/fail', { field: 'createLiveStreamComment', userMessage: '混み合っています' })
  const payment = await slowAnswer(page, 'CreateLiveStreamComment')
  await inDialog(page, 'ポイントを送る').click()
  await payment.asked

  await (await swipe(await page.context().newCDPSession(page), 844 * 0.25 + 12, 830, 5))()
  await page.mouse.click(195, 50)
  await page.keyboard.press('Escape')
  await inDialog(page, '閉じる').click()
  await sheet.evaluate((panel) => Promise.allSettled(panel.getAnimations().map(({ finished }) => finished)))
  await restsAt(page, 844 * 0.25)

  // The payment fails, so what closes the sheet now is its owner's earlier wish.
  payment.release()
  await closed(page)
})

test('the mouse wheel opens the sheet whole and scrolls on', async () => {
  const page = await openSheet(desktop)
  await page.mouse.move(640, 600)
  await page.mouse.wheel(0, 100)
  await restsAt(page, whole)
  await page.mouse.wheel(0, 500)
  await scrolls(page)
})

test.each([
  ['the backdrop', (page: Page) => page.mouse.click(195, 50)],
  ['the Escape key', (page: Page) => page.keyboard.press('Escape')],
  ['its owner', (page: Page) => inDialog(page, '閉じる').click()],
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
  await closed(page)
})
