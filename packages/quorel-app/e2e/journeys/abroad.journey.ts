import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { desktop, openBrowser, phone } from '../browser'
import { changeAnswer } from '../service'
import { signedIn } from '../signedIn'
import { button, drawAll, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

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
      await drawAll(page)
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

test('whoever signed in with a clock that was a day fast stays signed in once it is right', async () => {
  const { session } = await signedIn('fan')
  const user = JSON.parse(session.user)
  const [head, claims = ''] = user.stsTokenManager.accessToken.split('.')
  const { iat, exp, ...others } = JSON.parse(Buffer.from(claims, 'base64url').toString())
  const ended = { ...others, iat: iat - 7200, exp: exp - 7200 }
  user.stsTokenManager.accessToken = `${head}.${Buffer.from(JSON.stringify(ended)).toString('base64url')}.`
  user.stsTokenManager.expirationTime += 22 * hour

  const page = await openPage('/nowhere', { ...phone, session: { ...session, user: JSON.stringify(user) } })
  const renewed = page.waitForResponse('**/accounts:lookup**')
  await page.goto('/myProfile')
  expect((await renewed).status()).toBe(200)
  await see(page, 'あかり')
})
