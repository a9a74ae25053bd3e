import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, openBrowser, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { amounts } from '../steps/console'
import { box, fromSideMenu } from '../steps/page'

const { openAs } = openBrowser()

const apply = (page: Page) => page.getByRole('tabpanel').getByRole('button', { name: '振込申請を行う' })
const agree = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '振込申請を行う' })
const register = (page: Page) => page.getByRole('button', { name: '登録する', exact: true })

test("a fan's purchase comes first in the orders, and raises the revenue by its profit", async () => {
  const page = await openAs('artist', '/console/revenue', desktop)
  const [total] = await amounts(page, '今までの収益合計')
  const [, balance] = await amounts(page, '振込可能額')
  await fromSideMenu(page, '注文履歴')
  const orders = page.getByRole('link').filter({ hasText: '注文内容' })
  await orders.first().waitFor()

  const shipping = 600
  const itemId = 'hinata-collection-2-item-8'
  const { item } = await askService<{ item: { skuSettings: { units: { id: string; price: number }[] } } }>(
    'fan',
    `{ item(id: "${itemId}") { skuSettings { units { id price } } } }`,
  )
  const { id, price } = item.skuSettings.units.at(-1)!
  const sales = price + shipping
  const inputs = `itemId: "${itemId}", skuId: "${id}", count: 1, price: ${sales}`
  const { order } = await askService<{ order: { id: string } }>(
    'fan',
    `mutation { order: purchaseItemImmediately(inputs: { ${inputs} }) { id } }`,
  )
  const profit = sales - price / 10

  await page.goBack()
  await expect.poll(async () => (await amounts(page, '振込可能額'))[1]).toBe(balance + profit)
  expect((await amounts(page, '今までの収益合計'))[0]).toBe(total + sales)
  await page.getByRole('tab', { name: '収益履歴' }).click()
  expect(await page.getByRole('row').nth(1).innerText()).toContain(`¥${profit.toLocaleString('en')}`)

  await page.goForward()
  await expect.poll(() => orders.first().getAttribute('href')).toContain(order.id)
  await orders.first().click()
  await page
    .getByRole('region', { name: '販売利益' })
    .getByText(`¥${profit.toLocaleString('en')}`)
    .waitFor()
  await page.getByRole('region', { name: '注文内容' }).getByText(price.toLocaleString('en')).waitFor()
})

test('the orders are sorted by date either way', async () => {
  const page = await openAs('artist', '/console/orders')
  const dates = async () => (await page.locator('main').innerText()).match(/\d{4}\/\d\d\/\d\d/g) ?? []
  await page.getByText('注文内容').first().waitFor()
  const newest = await dates()
  expect(newest).toEqual(newest.toSorted().reverse())

  await press(page, '注文日の新しい順')
  await page.getByRole('menuitemradio', { name: '注文日の古い順' }).click()
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 5000)
      return (await dates()).at(-1)
    })
    .toBe(newest[0])
  const oldest = await dates()
  expect(oldest).toEqual(oldest.toSorted())
  expect(oldest.length).toBeGreaterThan(newest.length)
})

test('the history pages on, and a year is saved or said to be empty', async () => {
  const page = await openAs('artist', '/console/revenue')
  await page.getByRole('tab', { name: '収益履歴' }).click()
  await page.getByRole('row').nth(20).scrollIntoViewIfNeeded()
  await page.getByRole('row').nth(40).waitFor()

  await press(page, 'CSVエクスポート')
  const saving = page.waitForEvent('download')
  await page.getByRole('menuitem').nth(1).click()
  expect(await readFile(await (await saving).path(), 'utf8')).toContain('"deposit"')
  await page.getByText('CSVエクスポートが完了しました。').waitFor()
  await press(page, 'CSVエクスポート')
  await page.getByRole('menuitem').last().click()
  await page.getByText(/^\d{4}の収益はありません。/).waitFor()
})

test('a refused payout is told; a double press with a lost answer makes one payout', async () => {
  const page = await openAs('artist', '/console/revenue')
  const [transferable, , inPayout] = await amounts(page, '振込可能額')
  await control('graphql/fail', { field: 'openPayout', userMessage: 'ただいま申請できません' })
  await apply(page).click()
  await agree(page).click()
  await page.getByText('ただいま申請できません').waitFor()
  await agree(page).waitFor({ state: 'detached' })

  const sent = watchOperations(page)
  await loseAnswer('openPayout')
  await apply(page).click()
  await doublePress(agree(page))
  await page.getByText('振り込み申請が完了しました').waitFor()
  await agree(page).waitFor({ state: 'detached' })
  expect(await amounts(page, '振込可能額')).toEqual([0, 0, inPayout + transferable])
  expect(await apply(page).isDisabled()).toBe(true)
  expect(sent.count('OpenPayout')).toBe(1)
})

test('a payout is told after going back', async () => {
  const page = await openAs('mizuki', '/console/orders')
  await fromSideMenu(page, '収益管理')
  await press(page, '閉じる')
  const payout = await slowAnswer(page, 'OpenPayout')
  await loseAnswer('openPayout')
  await apply(page).click()
  await agree(page).click()
  await payout.asked
  await page.goBack()
  payout.release()
  await page.getByText('振り込み申請が完了しました').waitFor()
  await page.goForward()
  expect((await amounts(page, '振込可能額'))[1]).toBe(0)
})

test('when nobody knows what became of a payout, the old balance and its button go', async () => {
  const page = await openAs('neon_parade', '/console/revenue')
  await press(page, '閉じる')
  await apply(page).click()
  const reconnect = await serviceAway(page)
  await agree(page).click()
  await page.getByText('結果を確認できませんでした。').waitFor()
  await page.locator('section[aria-label=振込可能額][aria-busy=true]').waitFor()
  await reconnect()
  expect((await amounts(page, '振込可能額'))[1]).toBeGreaterThan(0)
})

test('a new artist is prompted, and registers bank and business', async () => {
  const page = await openAs('newcomer', '/console/revenue', desktop)
  const sent = watchOperations(page)
  await page.getByRole('link', { name: '銀行口座を登録する' }).click()
  await box(page, '銀行コード(4桁)').fill('999')
  await page.getByText('銀行コードは 4 文字です。').waitFor()
  await box(page, '銀行コード(4桁)').fill('9999')
  await box(page, '支店コード(3桁)').fill('123')
  await box(page, '口座番号(7桁)').fill('1234567')
  await register(page).click()
  await page.locator('form').getByText('この銀行コードは登録できません').waitFor()
  await box(page, '銀行コード(4桁)').fill('0001')
  await register(page).click()
  await page.getByText('123 ***4567').waitFor()
  expect(await box(page, '口座番号(7桁)').inputValue()).toBe('')

  await page.goBack()
  await page.getByText('ビジネス情報がまだ登録されていません', { exact: true }).waitFor()
  await page.getByRole('link', { name: 'ビジネス情報を登録する' }).click()
  await box(page, '電話番号').fill('031234567')
  await page.getByText('電話番号は 10 文字以上です。').waitFor()
  const typed = {
    姓: '新井',
    名: '花',
    '姓(フリガナ)': 'アライ',
    '名(フリガナ)': 'ハナ',
    誕生日: '1990/01/02',
    電話番号: '0312345678',
    郵便番号: '1500001',
    町名: '千駄ヶ谷',
    '都道府県(フリガナ)': 'トウキョウト',
    '市区町村(フリガナ)': 'シブヤク',
    番地: '1-2-3',
    '番地(フリガナ)': '1-2-3',
  }
  // The town is typed while the code's address is on its way.
  let answer = () => {}
  const held = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route('**/postalCodes/**', (route) => held.then(() => route.fallback()))
  for (const [name, value] of Object.entries(typed)) await box(page, name).fill(value)
  await page.getByRole('radio', { name: '女性' }).check()
  answer()
  await expect.poll(() => box(page, '市区町村').inputValue()).toBe('渋谷区')

  await page.reload()
  await expect.poll(() => box(page, '姓').inputValue()).toBe('新井')
  await register(page).click({ force: true })
  await page.getByText('町名(フリガナ)は空白にできません').first().waitFor()
  await box(page, '町名(フリガナ)').fill('センダガヤ')
  await register(page).click()
  await page.getByText('東京都渋谷区千駄ヶ谷1-2-3').waitFor()
  expect(sent.variablesOf('BusinessEdit')).toMatchObject([
    {
      updateBusinessInputs: {
        phone: '0312345678',
        birthday: '1990-01-02',
        addressKana: { postalCode: '1500001', town: 'センダガヤ', line2: '' },
      },
    },
  ])
  await page.getByText('ビジネス情報を登録しました').waitFor()
  await page.reload()
  await page.getByText('新井花 女性 1990/01/02 0312345678').waitFor()
  expect(await box(page, '姓').inputValue()).toBe('')

  await page.goto('/console/revenue')
  await apply(page).waitFor()
  expect(await page.getByRole('dialog').count()).toBe(0)
})
