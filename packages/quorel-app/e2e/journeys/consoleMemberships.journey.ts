/*
 * Drives the artist's membership console in a real browser, with a fan's view beside it where an
 * effect has to reach fans. Tests act through the page, then compare what productsOf reads from
 * the service or what the CSV export holds, so a success message alone is not enough. Faults such
 * as a lost answer, a refusal or an absent service are set up just before the step that meets
 * them. The tests for the newcomer account share that account's stored products, so their order
 * matters.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, watchOperations } from '../service'
import type { AccountName } from '../signedIn'
import { follow, see } from '../steps/page'

const { openAs } = openBrowser()

const overview = '/console/membership'
const friends = 'kaze_theater-friends-month:kaze_theater-friends-year'
/**
 * The label alone may also match elements that are not text fields, so the match is narrowed to
 * input and textarea. The exact name keeps a label such as 説明 from matching longer ones that
 * contain it.
 */
const field = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).and(page.locator('input, textarea'))
const openButton = (page: Page) => page.getByRole('button', { name: 'メンバーシップを開設する' })

async function choose(page: Page, name: string) {
  await page.locator('main [aria-haspopup=menu]').click()
  await page.getByRole('menuitem', { name }).click()
}

/**
 * Listening for the download starts together with the menu click. If the click were awaited first,
 * a quick download could pass unheard. The file's lines end in CRLF; trim drops the last line end,
 * so it adds no empty row, and slice(1) drops the heading row, leaving one line per record.
 */
async function exportedLines(page: Page) {
  const [download] = await Promise.all([page.waitForEvent('download'), choose(page, 'CSVエクスポート')])
  return (await readFile(await download.path(), 'utf8')).trim().split('\r\n').slice(1)
}

async function fillTexts(page: Page, title: string, content = '限定の日記を届けます。') {
  await field(page, 'メンバーシップ名').fill(title)
  await field(page, '説明').fill(content)
}

/**
 * Flattens each product to title, yearly benefit and then the plan fees in the order the service
 * gives them, so that one literal describes it: ['ふたばの部屋', '会員証', 980, 9800]. A product without
 * yearly billing has null in second place and a single fee.
 */
async function productsOf(account: AccountName) {
  type Product = { title: string; annualContent: string | null; plans: { amount: number }[] }
  const query = '{ artist { subscription { products { title annualContent plans { amount } } } } }'
  const { artist } = await askService<{ artist: { subscription: { products: Product[] } } }>(account, query)
  return artist.subscription.products.map(({ title, annualContent, plans }) => [
    title,
    annualContent,
    ...plans.map(({ amount }) => amount),
  ])
}

test('an artist opens a membership once, a fan joins it, and the table leads to the customer', async () => {
  const page = await openAs('newcomer', '/console/dashboard')
  const sent = watchOperations(page)
  await page.locator('a[href="/console/membershipExplain"]').click()
  await follow(page, 'メンバーシップを開設する')
  await fillTexts(page, 'ふたばの部屋')
  await press(page, '年払いあり')
  await page.getByRole('combobox', { name: '月額費' }).click()
  await page.getByRole('option', { name: '980', exact: true }).click()
  await field(page, '年額費').fill('9800')
  // The wheel scrolls the page, and leaves the fee under the mouse alone.
  await field(page, '年額費').hover()
  await page.mouse.wheel(0, 50)
  await field(page, '年額コース限定特典').fill('会員証')
  // Two quick presses must still send one registration, which the operation count and the single
  // stored product below confirm.
  await doublePress(openButton(page))
  await see(page, 'メンバーシップを開設しました。')
  await see(page, '980円/9,800円')
  expect(sent.count('ArtistRegisterSubscription')).toBe(1)
  expect(await productsOf('newcomer')).toEqual([['ふたばの部屋', '会員証', 980, 9800]])
  // Going back must lead to the explaining page and not to the form that was just sent. The page
  // stays there while the fan joins.
  await page.goBack()
  await page.waitForURL('/console/membershipExplain')

  const fan = await openAs('fan', `/artists/${otherArtistUids.newcomer}/membership`)
  await press(fan, 'このプランを選択する')
  await see(fan, /年額9,800円/)
  await see(fan, /月額980円/)
  await fan.getByRole('radio', { name: '月額コース' }).check()
  await press(fan, '確認画面に進む')
  await press(fan, '加入する')
  await see(fan, 'メンバーシップへの入会が完了しました。')

  // Returns to the overview through the history, so the count of one member shows that the page
  // does not keep the figure from before the fan joined.
  await page.goForward()
  await see(page, '1人')
  await follow(page, '詳細を確認')
  await page.getByRole('cell', { name: '月額クレカ' }).click()
  await page.waitForURL(`/console/user/${demoUids.fan}`)
})

test('a lost answer ends with one product, without the yearly plan that was switched off', async () => {
  const page = await openAs('newcomer', '/console/membershipCreate')
  await fillTexts(page, 'ふたばの庭')
  await press(page, '年払いあり')
  await field(page, '年額コース限定特典').fill('会員証')
  // A yearly fee of 0 is not accepted while yearly billing is on. Switching it off must drop both
  // the fee and the benefit typed here, otherwise the form would stay blocked or store 会員証.
  await field(page, '年額費').fill('0')
  await press(page, '年払いなし')
  await loseAnswer('artistRegisterSubscriptions')
  await openButton(page).click()
  await see(page, 'メンバーシップを開設しました。')
  await page.waitForURL(overview)
  // slice(1) skips the product that the test above opened for the same account, so this test has
  // to run after it. The fee was not touched in the form, hence 480 is its preset value, and null
  // shows that the typed benefit was not sent.
  expect((await productsOf('newcomer')).slice(1)).toEqual([['ふたばの庭', null, 480]])
})

test('wrong values show their messages, and a fourth product the reason of the service', async () => {
  const page = await openAs('ryo_kanzaki', '/console/membershipCreate')
  // 51 characters is one more than the 50 that the message names. The emptied description and the
  // fee of 0 break two further rules, so three messages have to stand together.
  await fillTexts(page, 'あ'.repeat(51))
  await field(page, '説明').fill('')
  await press(page, '年払いあり')
  await field(page, '年額費').fill('0')
  for (const message of [/^メンバーシップ名.*50/, /^説明.+/, /^年額費.*1/]) await see(page, message)
  expect(await openButton(page).isDisabled()).toBe(true)

  // Valid values clear the form's own checks, so the button works again and the refusal that
  // follows comes from the service.
  await fillTexts(page, '四つめ')
  await field(page, '年額費').fill('5000')
  await openButton(page).click()
  await see(page, 'メンバーシップは3つまで開設できます。')
  expect(pathOf(page)).toBe('/console/membershipCreate')
})

test('with both kinds, an edit reaches the fans and keeps fees, yearly benefits and other products', async () => {
  // Read before the edit: kept holds the first product's yearly benefit and fees without its
  // title, and other is the second product whole. Comparing with them afterwards shows that the
  // title alone changed in these fields and that the order stayed.
  const [[, ...kept] = [], other] = await productsOf('kaze_theater')
  const page = await openAs('kaze_theater', overview)
  await follow(page, '詳細を確認')
  await follow(page, '編集')
  await see(page, '480円/5,760円')
  await fillTexts(page, 'かぜまち友の会', '稽古場から毎週お届けします。')
  await press(page, '変更する')
  await see(page, 'メンバーシップを変更しました。')
  await page.getByRole('heading', { name: 'かぜまち友の会', level: 2 }).waitFor()
  expect(await productsOf('kaze_theater')).toEqual([['かぜまち友の会', ...kept], other])

  const fan = await openAs('fan', `/artists/${otherArtistUids.kaze_theater}/membership`)
  await see(fan, 'かぜまち友の会')
  await see(fan, '稽古場から毎週お届けします。')

  for (const path of ['/console/membershipEdit/unknown', '/console/membershipPlan/unknown']) {
    await page.goto(path)
    await see(page, '404')
  }
})

test('the members come page by page in a table that scrolls by itself, and are exported', async () => {
  const page = await openAs('kaze_theater', `/console/membershipPlan/${friends}`)
  await see(page, '32人')
  // Scrolling repeats inside the poll because the document grows with each page of members, which
  // moves its end further down. One jump to the bottom would not reach 32 rows if they come in
  // several pages.
  await expect
    .poll(async () => {
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return page.locator('tbody a').count()
    })
    .toBe(32)
  // The document must stay 390 pixels wide. A table that did not scroll within its own box would
  // push this value up.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  expect(await exportedLines(page)).toHaveLength(32)
})

test('the overview of older plans: a failed load, a refused switch and the export', async () => {
  const page = await openAs('yoru_radio', '/console/membershipExplain')
  await page.getByRole('link', { name: 'メンバーシップを開設する' }).waitFor()
  // The wait above makes sure the first page has loaded before the service goes away, so the
  // failure falls on the overview.
  const reconnect = await serviceAway(page)
  await page.goto(overview)
  await page.locator('main').getByRole('alert').waitFor()
  expect(await page.getByText('個人情報：').count()).toBe(0)
  expect(await page.getByText('メンバーシップを追加する').getAttribute('aria-disabled')).toBe('true')
  await reconnect()
  await see(page, '追加したプラン：2')

  // Hides the field helper within this test; here it is the property name that control expects.
  const field = 'updateSubscriptionRequirePersonalInformation'
  // The prepared failure covers one call: the first choice is refused and the shown state stays,
  // while the same choice made again goes through.
  await control('graphql/fail', { field, userMessage: 'いまは変更できません。' })
  await choose(page, '個人情報を取得する')
  await see(page, 'いまは変更できません。')
  await see(page, '個人情報：取得しない')
  await choose(page, '個人情報を取得する')
  await see(page, '個人情報：取得する')
  expect(await exportedLines(page)).toHaveLength(4)
})
