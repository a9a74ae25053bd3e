import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, enterCard, expectFault, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import type { AccountName } from '../signedIn'
import { agreeToResale } from '../steps/fan'
import { follow, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first()
const inDialog = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name })
const unknown = '結果を確認できませんでした。'

async function amounts(page: Page) {
  const text = await page.getByRole('group', { name: '合計' }).textContent()
  return text?.match(/-?[￥¥][\d,]+/g)
}

async function chooseNumber(page: Page, name: string) {
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name }).click()
}

async function itemAs(account: AccountName, id: string) {
  const query = `{ item(id: "${id}") { owned: ownedCount listed: resaleOpenCount applied: resaleRaffleAppliedCount } }`
  return (await askService<{ item: Record<'owned' | 'listed' | 'applied', number> }>(account, query)).item
}

/** Two presses whose one request is carried out, and loses its answer. */
async function pressAndLose(page: Page, target: Locator, field: string, operation = field) {
  const sent = watchOperations(page)
  await loseAnswer(field)
  const slow = await slowAnswer(page, operation)
  await doublePress(target)
  await slow.asked
  slow.release()
  return () => sent.variablesOf(operation)
}

test('one fan lists two tickets, another applies, and the draw hands them over', async () => {
  const proceeds = ['￥10,000', '-¥1,000', '-¥300', '¥8,700']
  const seller = await openAs('fan', '/resale/create/resale-pair')
  expect(await seller.getByRole('checkbox', { name: 'A-3' }).isDisabled()).toBe(true)
  for (const name of ['A-2', 'A-1']) await seller.getByRole('checkbox', { name }).click()
  await press(seller, '注意事項に進む')
  await see(seller, '1枚あたり500円（チケット代金の10%）')
  await agreeToResale(seller, '出品内容の確認に進む')
  expect(await amounts(seller)).toEqual(proceeds)
  await doublePress(button(seller, '出品する'))
  await follow(seller, 'リセール管理画面へ')
  await follow(seller, /個展 オープニングナイト/)
  expect(await amounts(seller)).toEqual(proceeds)

  const buyer = await openAs('card', '/resale/application/resale-pair')
  await see(buyer, /^出品枚数2枚$/)
  await press(buyer, '応募手続きを行う')
  await agreeToResale(buyer, '応募内容の確認に進む')
  await chooseNumber(buyer, '2')
  expect(await amounts(buyer)).toEqual(['￥10,000', '￥200', '¥10,200'])
  await doublePress(button(buyer, '確認する'))
  await see(buyer, '最終確認')
  expect(await amounts(buyer)).toEqual(['￥10,000', '¥200', '¥10,200'])
  await doublePress(button(buyer, '応募する'))
  await see(buyer, /^合計金額¥10,200$/)
  await buyer.goBack()
  await see(buyer, '応募枚数の選択')

  await control('graphql/raffle', { itemId: 'resale-pair' })
  expect(await itemAs('card', 'resale-pair')).toEqual({ owned: 2, listed: 0, applied: 0 })
  await seller.reload()
  await see(seller, '売却済')
})

test('a listing whose answer is lost is found, an earlier one is not taken for it, and none is made twice', async () => {
  const confirmation = (number: number) =>
    `/resale/create/resale-types/confirmation?serialIds=resale-types-serial-${number}&skuId=sku2-resale-types`
  const { listed } = await itemAs('fan', 'resale-types')
  const page = await openAs('fan', confirmation(2))
  const sent = await pressAndLose(page, button(page, '出品する'), 'createResaleItem', 'CreateResaleItem')
  await see(page, '出品が完了しました。')
  expect(sent()).toEqual([
    { inputs: { itemId: 'resale-types', serialIds: ['resale-types-serial-2'], skuId: 'sku2:resale-types' } },
  ])

  await page.goto(confirmation(2))
  await press(page, '出品する')
  await see(page, 'すでに出品中のチケットが含まれています')

  await page.goto(confirmation(3))
  expectFault('ERR_FAILED')
  await page.route('**/local/graphql', (route) =>
    route.request().postData()?.includes('mutation') ? route.abort() : route.fallback(),
  )
  await press(page, '出品する')
  await see(page, unknown)
  expect((await itemAs('fan', 'resale-types')).listed).toBe(listed + 1)
})

test('a guest comes as far as the card, which takes an account', async () => {
  const page = await openPage('/artists/mizuki0000000000000000000000/store/items/store-shipped')
  await press(page, 'カートに追加')
  await page.getByRole('link', { name: 'カートを見る' }).waitFor()
  await page.goto('/resale/application/resale-pair')
  await press(page, '応募手続きを行う')
  await agreeToResale(page, '応募内容の確認に進む')
  await see(page, '応募枚数の選択')
  await press(page, '登録')
  await inDialog(page, 'ログイン').waitFor()
})

test('a card is registered on the way, and the application keeps its type and number through a lost answer', async () => {
  const step = '/resale/application/resale-types/create?skuId=sku2-resale-types'
  const page = await openAs('new', step)
  await chooseNumber(page, '3')
  expect(await button(page, '確認する').isDisabled()).toBe(true)
  await press(page, '登録')
  await enterCard(page, '4242424242424242')
  await page.waitForURL(`**${step}`)
  await press(page, '確認する')
  await see(page, 'A席')
  const sent = await pressAndLose(
    page,
    button(page, '応募する'),
    'applyResaleItemRaffle',
    'ApplyResaleItemRaffle',
  )
  await see(page, /^合計金額¥18,200$/)
  expect(sent()).toEqual([{ inputs: { itemId: 'resale-types', itemCount: 3, skuId: 'sku2:resale-types' } }])

  await page.goto('/resale/application/resale-types/confirmation')
  expect(await button(page, '応募する').isDisabled()).toBe(true)
  await page.goto('/resale/application/resale-types')
  await see(page, 'すでに応募済みです。')
  await see(page, '¥6,000/1枚あたり')
  expect(await button(page, '応募手続きを行う').count()).toBe(0)
})

test('a confirmation without tickets, and a step without the service, offer nothing', async () => {
  const page = await openAs('fan', '/resale/create/resale-seats/confirmation?serialIds=gone&skuId=sku1-x')
  expect(await button(page, '出品する').isDisabled()).toBe(true)
  await page.getByRole('main').getByRole('button', { name: '戻る' }).click()
  await page.waitForURL('**/resale/create/resale-seats?skuId=sku1-x')

  const comeBack = await serviceAway(page)
  await page.goto('/resale/application/resale-no-fees')
  await page.getByRole('alert').waitFor()
  expect(
    await page
      .getByRole('main')
      .getByText(/0枚|応募手続き/)
      .count(),
  ).toBe(0)
  await comeBack()
  await button(page, '応募手続きを行う').waitFor()
})

test('a completion opened by its address claims only what the entry bears out', async () => {
  const unpaid = '/resale/resale-won/raffle/entry-win'
  const page = await openAs('fan', '/resale/application/resale-applied/completion/entry-applied')
  await see(page, '応募が完了しました')

  const comeBack = await serviceAway(page)
  await page.goto(`${unpaid}/payment/completion`)
  await page.getByRole('alert').waitFor()
  expect(await page.getByRole('main').getByText('完了').count()).toBe(0)
  await comeBack()
  await page.waitForURL(`**${unpaid}`)

  await page.goto('/resale/application/resale-won/completion/entry-win')
  await page.waitForURL(`**${unpaid}`)
  await page.goto('/resale/resale-won/raffle/nobody/payment/completion')
  await see(page, '404')
})

test('a win is paid once, after a declined card and through a lost answer', async () => {
  const entry = '/resale/resale-won/raffle/entry-win'
  const { owned } = await itemAs('fan', 'resale-won')
  const page = await openAs('fan', entry)
  await button(page, '再決済の手続きに進む').click()
  await button(page, '再決済をする').waitFor()
  expect(await amounts(page)).toEqual(['￥10,000', '¥200', '¥10,200'])
  await control('graphql/fail', { field: 'purchaseResaleItem', errorCode: 'STRIPE_CARD_ERROR' })
  await button(page, '再決済をする').click()
  await page.getByRole('link', { name: '支払い方法を変更する' }).waitFor()
  await inDialog(page, '閉じる').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  const sent = await pressAndLose(page, button(page, '再決済をする'), 'purchaseResaleItem')
  await see(page, '再決済が完了しました')
  expect(sent()).toHaveLength(1)
  expect((await itemAs('fan', 'resale-won')).owned).toBe(owned + 2)
  await page.goBack()
  await see(page, 'リセール購入が完了しました')
  await page.goto(`${entry}/payment/confirmation`)
  await page.waitForURL(`**${entry}`)
  await page.goto(`${entry}/payment/completion`)
  await see(page, '再決済が完了しました')
})

test('a listing is cancelled once, after a refusal and through a lost answer', async () => {
  const page = await openAs('fan', '/resale/listing-open')
  await press(page, '出品をキャンセルする')
  await control('graphql/fail', { field: 'cancelResaleItem', userMessage: '混み合っています' })
  await inDialog(page, '出品をキャンセルする').click()
  await see(page, '混み合っています')
  const sent = await pressAndLose(page, inDialog(page, '出品をキャンセルする'), 'cancelResaleItem')
  await see(page, '出品がキャンセルされました')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(sent()).toHaveLength(1)
  const ticket = await page.getByRole('link', { name: 'チケット詳細を見る' }).getAttribute('href')
  expect(ticket).toBe('/ownedItems/resale-listed?skuId=sku2-resale-listed')
})

test('an entry is cancelled once through a lost answer, and going back tells so', async () => {
  const page = await openAs('fan', '/resale/resale-applied/raffle/entry-applied')
  await press(page, '抽選をキャンセルする')
  const sent = await pressAndLose(page, inDialog(page, '抽選をキャンセルする'), 'cancelResaleItemRaffle')
  await see(page, '抽選をキャンセルしました。')
  await page.goBack()
  await see(page, '応募はキャンセル済みです。')
  expect(sent()).toHaveLength(1)
})

test('each tab and filter of the management is a list of its own', async () => {
  const page = await openAs('fan', '/manage/resales')
  const rows = page.getByRole('tabpanel').getByRole('link')
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  await press(page, 'すべて')
  await page.getByRole('menuitemradio', { name: '売却不成立' }).click()
  await expect.poll(() => rows.allTextContents()).toEqual([expect.stringContaining('冬の原画展')])

  await tab('抽選')
  await see(page, '落選')
  const slow = await slowAnswer(page, 'ItemResaleRaffleUsers')
  await tab('購入した')
  await slow.asked
  expect(await rows.count()).toBe(0)
  slow.release()
  await see(page, '購入日時')
  expect(pathOf(page)).toBe('/manage/resales/purchased')

  await tab('出品した')
  await see(page, '振込完了')
  await button(page, 'すべて').waitFor()
})
