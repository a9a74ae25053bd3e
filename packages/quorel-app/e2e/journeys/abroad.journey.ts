import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { desktop, openBrowser } from '../browser'
import { changeAnswer } from '../service'
import { button, see } from '../steps/page'

const { openAs } = openBrowser()

const hour = 3_600_000
const zones = ['Asia/Tokyo', 'America/New_York', 'Pacific/Auckland']

test.each([
  ['an event', '/events/hinata-event-2', /^\d{4}\/\d\d\/\d\d（.）|^\d\d:\d\d〜/],
  ['the calendar', `/artists/${demoUids.artist}/events`, /^\d+\(.\)$/],
])('%s shows the same days and hours on devices around the world', async (_, path, text) => {
  const [home, ...abroad] = await Promise.all(
    zones.map(async (timezoneId) => {
      const page = await openAs('fan', path, { ...desktop, timezoneId })
      await page.getByText(text).first().waitFor()
      return page.getByText(text).allInnerTexts()
    }),
  )
  expect(abroad).toEqual([home, home])
})

/** From here on the device's clock is off. */
async function openWithClock(path: string, isWrongBy: number, prepare: (page: Page) => Promise<unknown>) {
  const page = await openAs('fan', '/nowhere')
  await page.clock.install({ time: Date.now() + isWrongBy })
  await prepare(page)
  await page.goto(path)
  return page
}

test('a lottery that is open can be entered with a clock that is an hour slow', async () => {
  type Sale = { preSale: { lottery: { applicationStartedAt: number } } }
  const page = await openWithClock('/preSales/lottery-open/lottery', -hour, (page) =>
    changeAnswer<Sale>(page, 'PreSaleLotteryDetail', ({ preSale: { lottery } }) => {
      lottery.applicationStartedAt = Date.now() - hour / 2
    }),
  )
  await see(page, '受付中')
})

test('a good ticket can be used with a clock that is a day fast', async () => {
  const page = await openWithClock('/ownedItems/ticket-pair', 24 * hour, (page) =>
    page.route('**/graphql', async (route) => {
      const answer = await (await route.fetch()).text()
      const body = answer.replace(/("ticketStatus":\{[^}]*"expiredAt":)\w+/g, `$1${Date.now() + hour}`)
      await route.fulfill({ contentType: 'application/json', body })
    }),
  )
  await button(page, 'チケットを表示する').click()
  await see(page, '2/2枚選択中')
})
