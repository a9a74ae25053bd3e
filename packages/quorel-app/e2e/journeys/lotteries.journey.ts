import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, moveTo, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, ordersOf, slowAnswer, watchOperations } from '../service'
import { identityOf } from '../signedIn'
import { arrive, drawAll, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const lottery = (id: string, query = '') => `/preSales/lottery-${id}/lottery${query}`
const application = (id: string) => `/lotteryApplications/lottery-${id}`
const standing = '?itemId=lottery-standing&quantity=2'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first()
const orderCount = async () => (await ordersOf('fan')).length

async function agree(page: Page) {
  await page.getByRole('checkbox').check()
  await press(page, '応募内容の確認に進む')
}

async function wish(page: Page, ...cards: RegExp[]) {
  await press(page, 'チケットを選択する')
  for (const card of cards) await button(page, card).click()
  await press(page, '次へ')
}

async function totals(page: Page) {
  const section = page.locator('section', { hasText: 'お支払い総額' })
  return [...((await section.textContent()) ?? '').matchAll(/合計[￥¥]([\d,]+)/g)].map(([, total]) => total)
}

test('three wishes survive a visit elsewhere, are sent once, and the second wins at the price shown', async () => {
  const page = await openAs('fan', lottery('open'))
  const sent = watchOperations(page)
  await wish(page, /指定席.*¥0〜/, /お子さま/)
  await press(page, '第2希望を追加')
  await press(page, 'チケットを選択する')
  await button(page, /指定席/).click()
  expect(await button(page, /お子さま.*第1希望選択中/).isDisabled()).toBe(true)
  await button(page, /S席/).click()
  await see(page, '第2希望の枚数選択')
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: '2' }).click()
  await press(page, '次へ')
  await press(page, '第3希望を追加')
  await wish(page, /スタンディング/)
  await see(page, '¥5,000/1枚')

  await page.goto('/manage/lotteryApplications')
  await page.goBack()
  await agree(page)
  expect(await totals(page)).toEqual(['500', '18,700', '5,500'])

  const slow = await slowAnswer(page, 'ApplyPreSaleLottery')
  await doublePress(button(page, '応募する'))
  await slow.asked
  slow.release()
  await see(page, '応募が完了しました')
  expect(sent.variablesOf('ApplyPreSaleLottery')).toEqual([
    {
      inputs: {
        preSaleId: 'lottery-open',
        choices: ['sku3:lottery-seats', 'sku1:lottery-seats', 'lottery-standing'],
        purchaseCountChoices: [1, 2, 1],
        paymentMethod: 'credit_card',
      },
    },
  ])

  // The lottery's page knows of the application before the service has said so.
  const detail = await slowAnswer(page, 'PreSaleLotteryDetail')
  await page.goBack()
  await see(page, 'すでに応募済みです。')
  detail.release()
  await page.goForward()
  await page.getByRole('link', { name: '抽選応募管理へ' }).click()
  const row = page.getByRole('link', { name: /抽選待ち.*オフィシャル先行抽選/ })
  await row.waitFor()

  const winners = [{ userId: (await identityOf('fan')).localId, wish: 2 }]
  await control('graphql/draw', { preSaleId: 'lottery-open', winners })
  await row.click()
  await see(page, '当選しました')
  expect(await totals(page)).toEqual(['18,700'])
  expect((await ordersOf('fan'))[0]?.totalAmount).toBe(18_700)
  await button(page, 'チケットを確認する').click()
  await page.waitForURL('**/ownedItems/lottery-seats?skuId=sku1-lottery-seats')
  await see(page, 'S席')
})

test('lost answers: the application and its cancellation are found, and the fan may apply again', async () => {
  const page = await openAs('fan', lottery('link', `${standing}&clientId=demo-client&token=demo-token`))
  const sent = watchOperations(page)
  await press(page, '第2希望を追加')
  await page.getByRole('radio', { name: 'コンビニ決済' }).check()
  await agree(page)
  expect(await totals(page)).toEqual(['10,900'])
  await loseAnswer('applyPreSaleLottery')
  await press(page, '応募する')
  await see(page, '応募が完了しました')
  expect(sent.variablesOf('ApplyPreSaleLottery')).toMatchObject([
    { inputs: { choices: ['lottery-standing'], fullName: '山田 あかり' }, token: 'demo-token' },
  ])

  await page.goBack()
  await page.getByRole('link', { name: '抽選応募詳細を確認する' }).click()
  await press(page, '応募をキャンセルする')
  expect(await totals(page)).toEqual(['10,900'])
  await loseAnswer('cancelPreSaleLottery')
  await doublePress(page.getByRole('dialog').getByRole('button', { name: '応募をキャンセルする' }))
  await see(page, '応募をキャンセルしました。')
  expect(sent.count('CancelPreSaleLottery')).toBe(1)
  await page.goBack()
  await see(page, 'キャンセル済みです。')
  await page.goBack()
  await page.getByRole('checkbox').waitFor()
})

test('the question stays after a refused cancellation, and goes when the draw has come first', async () => {
  const page = await openAs('fan', '/robots.txt')
  const bonuses = await slowAnswer(page, 'LoginBonusModal')
  await page.goto(application('waiting'))
  await press(page, '応募をキャンセルする')
  await bonuses.asked
  const cancel = page.getByRole('dialog').getByRole('button', { name: '応募をキャンセルする' })
  await control('graphql/fail', { field: 'cancelPreSaleLottery', userMessage: '混み合っています' })
  await cancel.click()
  await see(page, '混み合っています')
  // A first answer that comes now is no news of the application.
  bonuses.release()
  // Behind the refusal the page asks how things stand.
  await cancel.click({ trial: true })

  await control('graphql/draw', { preSaleId: 'lottery-waiting' })
  await cancel.click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await see(page, '落選しました')
  expect(pathOf(page)).toBe(application('waiting'))
})

test('whoever has applied in another window is told so, and led to that application', async () => {
  const page = await openAs('fan', lottery('single', standing))
  await agree(page)
  await button(page, '応募する').waitFor()
  await askService(
    'fan',
    `mutation { applyPreSaleLottery(inputs: { preSaleId: "lottery-single", choices: ["lottery-standing"],
    purchaseCountChoices: [1], paymentMethod: credit_card }) { id } }`,
  )
  await button(page, '応募する').click()
  await see(page, 'すでに応募済みです')
  await page.getByRole('link', { name: '抽選応募詳細を確認する' }).click()
  await arrive(page, application('single'))
})

test('a winner whose card was declined pays once, through a refusal, a lost answer and a step back', async () => {
  const orders = await orderCount()
  const page = await openAs('fan', '/manage/lotteryApplications')
  const list = pathOf(page)
  await moveTo(page, application('declined'))
  const sent = watchOperations(page)
  await see(page, '支払期限：')
  await button(page, '決済の手続きに進む').click()
  await control('graphql/fail', { field: 'payPreSaleLottery', userMessage: 'カードが使えません' })
  const question = await slowAnswer(page, 'LotteryApplicationStatus')
  await button(page, 'お支払いを確定する').click()
  await see(page, 'カードが使えません')
  question.release()
  expect(await totals(page)).toEqual(['18,700'])

  const other = await page.context().newPage()
  await other.goto(`${application('declined')}/payment/confirmation`)
  await button(other, 'お支払いを確定する').waitFor()

  await loseAnswer('payPreSaleLottery')
  await doublePress(button(page, 'お支払いを確定する'))
  await see(page, '正常に決済され')
  expect([pathOf(page), sent.count('payPreSaleLottery')]).toEqual([application('declined'), 2])
  await button(other, 'お支払いを確定する').click()
  await see(other, '正常に決済され')
  await page.goBack()
  await arrive(page, list)
  await page.goto(`${application('declined')}/payment/confirmation`)
  expect(await button(page, 'お支払いを確定する').isDisabled()).toBe(true)
  expect(await orderCount()).toBe(orders + 1)
})

test('a win at a convenience store shows its voucher until the money arrives', async () => {
  const page = await openAs('fan', '/manage/lotteryApplications')
  await press(page, 'すべて')
  await page.getByRole('menuitemradio', { name: '支払い待ち' }).click()
  const won = page.getByRole('link', { name: /福岡公演/ })
  await won.waitFor()
  await drawAll(page)
  await page.getByText('追加公演').waitFor({ state: 'detached' })
  await won.click()
  await button(page, '決済手順を確認する').waitFor()

  const { it } = await askService<{ it: { order: { voucher: { id: string } } } }>(
    'fan',
    `{ it: preSaleLotteryApplicant(preSaleId: "lottery-konbini") {
      order: cartTransactionOrder { voucher: pendingPurchaseItem { id } } } }`,
  )
  await control('graphql/pay', it.order.voucher)
  await page.reload()
  await button(page, 'チケットを確認する').waitFor()
  expect(await button(page, '決済手順を確認する').count()).toBe(0)

  await page.goto(application('closed'))
  expect(await button(page, '応募をキャンセルする').isDisabled()).toBe(true)
})

test('a wish from the address takes neither a visitor nor a non-member past their gate', async () => {
  const visitor = await openPage(lottery('single', '?itemId=lottery-standing&quantity=abc'))
  await see(visitor, '¥5,000/1枚')
  await visitor.getByRole('checkbox').click()
  await visitor.getByRole('dialog').getByText('ログイン').first().waitFor()

  const page = await openAs('fan', lottery('members', standing))
  await agree(page)
  await page.getByRole('dialog').getByRole('link', { name: '詳しく見る' }).click()
  await page.waitForURL('**/membership*')
  const stored = await page.evaluate(() => localStorage.getItem('CapacitorStorage.currentPreSaleId'))
  expect(stored).toBe('{"preSaleId":"lottery-members"}')
})

test('a wish whose ticket has left the sale is dropped on the way back from the confirmation', async () => {
  const page = await openAs('fan', lottery('personal', standing))
  await agree(page)
  await button(page, '応募する').waitFor()
  await page.evaluate(() => {
    const key = 'CapacitorStorage.preSaleLotteryApplicationInput'
    const saved = JSON.parse(localStorage.getItem(key) ?? '')
    saved.choices.unshift({ itemId: 'presale-ten' })
    saved.purchaseCountChoices.unshift({ count: 1 })
    localStorage.setItem(key, JSON.stringify(saved))
  })
  await page.reload()
  await agree(page)
  expect(await totals(page)).toEqual(['10,700'])
})

test('a sale is not found at the address of the other kind', async () => {
  const page = await openAs('fan', '/preSales/presale-open/lottery')
  await see(page, '404')
  await page.goto('/preSales/lottery-open/firstComeFirstServed')
  await see(page, '404')
})
