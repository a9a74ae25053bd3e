import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { openBrowser, press } from '../browser'
import { askService, balanceOf, overload, watchOperations } from '../service'
import { signIn, signOut } from '../steps/accounts'
import { inDialog, see } from '../steps/page'

const { openAs, expectFault } = openBrowser()

const searching = '結果を確認しています。'
const unknown = '結果を確認できませんでした。'

interface Payment {
  operation: string
  path: string
  pay: (page: Page) => Promise<void>
  points: number
  told: string
}

const payments: [string, Payment][] = [
  [
    'ten draws',
    {
      operation: 'RollGacha',
      path: `/artists/${demoUids.artist}/gachas/hinata-gacha-2`,
      async pay(page) {
        await page.getByRole('button', { name: /^10回引く/ }).click()
        await press(page, '引く')
      },
      points: 3000,
      told: 'ガチャを引きました。',
    },
  ],
  [
    'a pack of tickets',
    {
      operation: 'PurchaseGachaTicketByPoint',
      path: '/wallet/gachaTicket/purchase',
      async pay(page) {
        await press(page, '1 100')
        await press(page, '購入する')
      },
      points: 100,
      told: '購入が完了しました',
    },
  ],
]

/** Lets the page's time run until it says this, but no faster than the service's answers can follow. */
async function passUntil(page: Page, text: string) {
  while (!(await page.getByText(text).count())) {
    await page.clock.runFor(500)
    await new Promise((resolve) => setTimeout(resolve, 100))
  }
}

async function open({ operation, path }: Payment) {
  expectFault('gachaDetail')
  const charge = `mutation { chargePrepaidPoint(inputs: { prepaidPointId: "any", purchasablePrepaidPointId: "web-points-5000" }) { id } }`
  await askService('fan', charge)
  const before = await balanceOf('fan')
  const page = await openAs('fan', '/robots.txt')
  await page.clock.install()
  await page.goto(path)
  const sent = watchOperations(page)
  return {
    page,
    service: await overload(page, operation),
    taken: async () => before - (await balanceOf('fan')),
    sendings: () => sent.count(operation),
  }
}

test.each(payments)(
  '%s of which a gateway has given up are found when the service is through',
  async (_, payment) => {
    const { page, service, taken, sendings } = await open(payment)
    await payment.pay(page)
    await see(page, searching)
    await service.finish()
    await passUntil(page, payment.told)
    expect([sendings(), await taken()]).toEqual([1, payment.points])
  },
)

test.each(payments)('%s that end later still are not paid with the next press', async (_, payment) => {
  const { page, service, taken, sendings } = await open(payment)
  await payment.pay(page)
  await passUntil(page, unknown)
  await service.finish()
  // Also not after a reload.
  await page.reload()
  await payment.pay(page)
  await passUntil(page, payment.told)
  expect([sendings(), await taken()]).toEqual([1, payment.points])
  // The next one is another.
  await page.unrouteAll()
  await page.reload()
  await payment.pay(page)
  await expect.poll(taken).toBe(2 * payment.points)
})

test('tickets that end later are not paid again by whoever has signed out in between', async () => {
  const [, payment] = payments[1]!
  const { page, service, taken, sendings } = await open(payment)
  await payment.pay(page)
  await passUntil(page, unknown)
  await signOut(page)
  await service.finish()
  await signIn(page, 'fan@example.com')
  await page.goto(payment.path)
  await payment.pay(page)
  await passUntil(page, payment.told)
  expect([sendings(), await taken()]).toEqual([1, payment.points])
})

test.each(payments)('%s that nobody can find are paid again only after a question', async (_, payment) => {
  const { page, taken, sendings } = await open(payment)
  await payment.pay(page)
  await passUntil(page, unknown)
  await payment.pay(page)
  const question = page.getByRole('dialog').filter({ hasText: 'もう一度お支払いしますか？' })
  await see(question, `${payment.points.toLocaleString('en')}ポイント`)
  await question.getByRole('button', { name: '閉じる' }).click()
  expect([sendings(), await taken()]).toEqual([1, 0])
  await page.unrouteAll()
  await payment.pay(page)
  await inDialog(page, 'もう一度支払う').click()
  await expect.poll(taken).toBe(payment.points)
})
