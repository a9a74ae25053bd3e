import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import { control, doublePress, enterCard, openBrowser, pathOf, press } from '../browser'
import { askService, changeAnswer, loseAnswer, watchOperations } from '../service'
import type { AccountName } from '../signedIn'
import { button, follow, inDialog, see } from '../steps/page'

const { openAs, openPage } = openBrowser()

const { mizuki, neon_parade: neon, kuma_bakery: kuma } = otherArtistUids
const hinata = demoUids.artist
const plansOf = (artistId: string) => `/artists/${artistId}/membership`
const card = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const pressOn = (page: Page, title: string, name: string) =>
  card(page, title).getByRole('button', { name }).click()

async function heldBy(account: AccountName, artistId: string) {
  type Held = { artistId: string; paymentMethod: string; subscription: { planId: string } }
  const query = '{ user { held: organizationPatrons { artistId paymentMethod subscription { planId } } } }'
  const { user } = await askService<{ user: { held: Held[] } }>(account, query)
  return user.held
    .filter((held) => held.artistId === artistId)
    .map(({ paymentMethod, subscription }) => `${subscription.planId} ${paymentMethod}`)
}

test('a visitor is asked to log in, and neither an unknown product nor a bare confirmation offers to pay', async () => {
  const visitor = await openPage(plansOf(neon))
  await pressOn(visitor, 'スタンダード', 'このプランを選択する')
  await visitor.getByRole('dialog').waitFor()
  expect(pathOf(visitor)).toBe(plansOf(neon))
  const asking = visitor.waitForRequest((request) => !!request.postData()?.includes('PurchaseProceed'))
  await visitor.goto(`${plansOf(neon)}/neon_parade-standard`)
  await see(visitor, '年額5,000円 (月額417円)')
  expect((await asking).postData()).not.toContain('credit')

  const page = await openAs('fan', `${plansOf(neon)}/neon_parade-standard/confirmation`)
  await page.waitForURL(`${plansOf(neon)}/neon_parade-standard`)
  await page.goto(`${plansOf(neon)}/unknown/confirmation`)
  await page.waitForURL(`${plansOf(neon)}/unknown`)
  await see(page, '404')
  expect(await heldBy('fan', neon)).toEqual([])
})

test('a new fan joins by card, registering it on the way, and the closed post opens', async () => {
  const page = await openAs('new', '/posts/neon_parade-post-16')
  const sent = watchOperations(page)
  const wayToJoin = page.locator(`a[href="${plansOf(neon)}"]`)
  await wayToJoin.click()
  await pressOn(page, 'スタンダード', 'このプランを選択する')
  await see(page, '年額5,000円 (月額417円)')
  expect(await button(page, '確認画面に進む').isDisabled()).toBe(true)
  await page.getByRole('radio', { name: '月額コース' }).check()
  await press(page, '登録')
  await enterCard(page, '4242424242424242')
  await press(page, '確認画面に進む')
  await see(page, '月額料金')

  await press(page, '戻る')
  await expect.poll(() => page.getByRole('radio', { name: '月額コース' }).isChecked()).toBe(true)
  await press(page, '確認画面に進む')
  await doublePress(button(page, '加入する'))
  await see(page, 'メンバーシップへの入会が完了しました。')
  expect(sent.variablesOf('startSubscription')).toEqual([
    { artistId: neon, planId: 'neon_parade-standard-month' },
  ])

  await page.goBack()
  await see(page, '月額コース入会中')
  expect(await button(page, 'このプランを選択する').count()).toBe(0)
  await page.goBack()
  await page.getByRole('textbox').waitFor()
  expect(await wayToJoin.count()).toBe(0)
})

test('an upgrade asks with the true difference and is paid once; a downgrade can be withdrawn', async () => {
  const page = await openAs('card', plansOf(hinata))
  const sent = watchOperations(page)
  const upgrade = 'このプランにアップグレードする'
  await control('graphql/fail', { field: 'previewSubscriptionUpdate', userMessage: '差額が分かりません' })
  await pressOn(page, 'プレミアム', upgrade)
  await see(page, '差額が分かりません')
  expect(await page.getByRole('dialog').count()).toBe(0)

  await pressOn(page, 'プレミアム', upgrade)
  await see(page, '差額の¥700を支払い')
  await loseAnswer('upgradeSubscriptionPlan')
  await doublePress(inDialog(page, upgrade))
  await see(page, 'プランをアップグレードしました。')
  expect(sent.count('upgradeSubscriptionPlan')).toBe(1)

  await pressOn(page, 'スタンダード', 'このプランにダウングレードする')
  await control('graphql/fail', { field: 'paymentSource' })
  await inDialog(page, 'このプランにダウングレードする').click()
  await see(page, 'プランをダウングレードしました。')
  await pressOn(page, 'スタンダード', 'プラン変更をキャンセルする')
  await inDialog(page, 'キャンセルする').click()
  await button(page, 'このプランにダウングレードする').waitFor()
})

test('a join whose answer is lost ends with one membership, and asks for what the artist must know', async () => {
  const page = await openAs('new', `${plansOf(hinata)}/hinata-premium`)
  const sent = watchOperations(page)
  await press(page, '確認画面に進む')
  await loseAnswer('startSubscription')
  await press(page, '加入する')
  await page.waitForURL((url) => !url.pathname.includes('membership'))
  await page.getByRole('dialog').waitFor()
  expect(sent.count('startSubscription')).toBe(1)
  expect(await heldBy('new', hinata)).toEqual(['hinata-premium-year credit_card'])
})

test('a join at a convenience store waits with its amount until the voucher is paid', async () => {
  const page = await openAs('new', plansOf(mizuki))
  await pressOn(page, 'プレミアム', 'このプランを選択する')
  await page.getByRole('radio', { name: 'コンビニ決済' }).check()
  await press(page, '確認画面に進む')
  await loseAnswer('startPendinggSubscription')
  await press(page, '加入する')
  await page.getByText(/支払い期限：\d{4}/).waitFor()
  await page.goBack()
  await button(page, '決済手順を確認する').waitFor()
  expect(await button(page, 'このプランを選択する').count()).toBe(0)

  await page.goForward()
  const completion = page.url()
  const opening = page.context().waitForEvent('page')
  await follow(page, '決済手順へすすむ')
  const voucher = await opening
  await follow(page, '決済状況を確認する')
  await page.getByRole('link', { name: /決済待ち.*プレミアム.*¥12,000/ }).click()
  await page.getByText('支払い金額').locator('../..').getByText('12,000').waitFor()
  expect(await heldBy('new', mizuki)).toEqual([])

  await press(voucher, '支払う')
  await see(voucher, 'お支払いが完了しました')
  // The browser's other tabs always count as visible here.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await see(page.getByRole('main'), '決済済み')
  await page.goBack()
  await follow(page, '決済済み')
  await follow(page, 'メンバーシップ管理を見る')
  await see(card(page, 'アトリエみずき'), '0ヶ月継続中')
  await page.goto(completion)
  await see(page, 'メンバーシップへの入会が完了しました。')
})

test('a join that was never paid asks for no money after its deadline', async () => {
  const page = await openAs('konbini', `${plansOf(kuma)}/kuma_bakery-standard/complete/pending-join-expired`)
  await page.waitForURL('/paymentStatus/pending-join-expired')
  await see(page, '期限切れ')
})

test('a member of a convenience store moves to a card; a declined one changes nothing', async () => {
  const page = await openAs('konbini', plansOf(hinata))
  await pressOn(page, 'プレミアム', 'このプランにアップグレードする')
  await follow(page, '支払い方法を変更する')
  await enterCard(page, '4000000000000341')
  const change = async () => {
    await press(page, '変更する')
    await see(page, '差額の¥7,000を支払い')
    await inDialog(page, 'このプランにアップグレードする').click()
  }
  await change()
  await page.getByRole('alert').getByText('決済に失敗しました。').waitFor()
  expect(await heldBy('konbini', hinata)).toEqual(['hinata-standard-year konbini'])

  await press(page, '削除')
  await press(page, 'OK')
  await enterCard(page, '4242424242424242')
  await change()
  await page.waitForURL(plansOf(hinata))
  expect(await heldBy('konbini', hinata)).toEqual(['hinata-premium-year credit_card'])
})

type Plan = { planId: string; amount: number }
type Prices = { artist: { subscription: { products: { plans: Plan[] }[] } } }

test('where no difference is known, who moves to a card agrees to the price of the plan, and pays once', async () => {
  const planId = 'neon_parade-premium-year'
  const { join } = await askService<{ join: { id: string } }>(
    'fan',
    `mutation { join: startPendinggSubscription(artistId: "${neon}", planId: "neon_parade-standard-year") {
      ... on Node { id }
    } }`,
  )
  await control('graphql/pay', join)
  const page = await openAs('fan', `${plansOf(neon)}/neon_parade-premium/edit`)
  const sent = watchOperations(page)
  await changeAnswer<object>(page, 'PreviewSubscriptionUpdate', (_, answer) => {
    answer.errors = [{ message: 'No such subscription' }]
  })
  await press(page, '変更する')
  await see(page.getByRole('dialog'), '年額12,000円')
  await changeAnswer<Prices>(page, 'PlanPrices', ({ artist }) => {
    const plans = artist.subscription.products.flatMap((product) => product.plans)
    plans.find((plan) => plan.planId === planId)!.amount = 12500
  })
  await inDialog(page, 'このプランにアップグレードする').click()
  await see(page, '価格が変わりました。')
  expect(sent.count('upgradeSubscriptionPlan')).toBe(0)

  await press(page, '変更する')
  await see(page.getByRole('dialog'), '年額12,500円')
  await loseAnswer('upgradeSubscriptionPlan')
  await doublePress(inDialog(page, 'このプランにアップグレードする'))
  await see(page, '支払い方法の変更が完了しました')
  expect(sent.count('upgradeSubscriptionPlan')).toBe(1)
  expect(await heldBy('fan', neon)).toEqual([`${planId} credit_card`])
})

type Preview = { previewSubscriptionUpdate: { diffAmount: number } }

test('from the hub a member changes the course, stops and resumes', async () => {
  const page = await openAs('card', '/manage')
  await follow(page, 'メンバーシップ管理')
  await pressOn(page, 'アトリエみずき', '月額コースへ変更する')
  await inDialog(page, '変更する').click()
  await see(page, '月額コース（500円/月）に切り替わります。')
  await card(page, 'NEON PARADE').getByText('メンバーシップ（スタンダード）').waitFor()
  expect(await card(page, '神崎リョウ').getByRole('button').count()).toBe(0)

  await pressOn(page, 'こぐまベーカリー', 'プランを再開する')
  await inDialog(page, '再開する').click()
  await pressOn(page, 'こぐまベーカリー', '年額コースへ変更する')
  await see(page, '差額の¥4,500を支払い')
  await changeAnswer<Preview>(page, 'PreviewSubscriptionUpdate', ({ previewSubscriptionUpdate: now }) => {
    now.diffAmount = 4499
  })
  await inDialog(page, '変更する').click()
  await see(page, '価格が変わりました。')
  await pressOn(page, 'こぐまベーカリー', '年額コースへ変更する')
  await see(page, '差額の¥4,499を支払い')
  await inDialog(page, '変更する').click()
  await card(page, 'こぐまベーカリー').getByText('5,000円').waitFor()
  await pressOn(page, 'こぐまベーカリー', '更新を停止する')
  await inDialog(page, '更新を停止する').click()
  await see(page, 'サブスクリプションを解約しました。')
  expect(await heldBy('card', kuma)).toEqual(['kuma_bakery-standard-year credit_card'])
})
