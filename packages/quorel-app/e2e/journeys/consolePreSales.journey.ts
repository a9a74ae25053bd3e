import { readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, openBrowser, press } from '../browser'
import { askService, loseAnswer, watchOperations } from '../service'
import { fillPreSale, timeInDays, uploadWinners } from '../steps/console'
import { arrive, button, see } from '../steps/page'

const { openAs } = openBrowser()

const here = { ...desktop, timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone }
const eventId = 'hinata-event-4'
const event = `/console/events/${eventId}`

async function salesCalled(title: string) {
  const query = `{ list: artistPreSales(eventId: "${eventId}") { edges { node { ... on PreSale { id title } } } } }`
  const { list } = await askService<{ list: { edges: { node: { id: string; title: string } }[] } }>(
    'artist',
    query,
  )
  return list.edges.flatMap(({ node }) => (node.title === title ? node.id : []))
}

test('a first-come sale is created once, gets its tickets, is published and counts its buyer', async () => {
  const page = await openAs('artist', `${event}/preSale/create/firstComeFirstServed`, here)
  const sent = watchOperations(page)
  const submit = button(page, 'この内容で登録する')
  await fillPreSale(page, 'あ'.repeat(31), [-1, 5, -1])
  await page.getByLabel('応募枚数の上限').fill('9')
  await see(page, /タイトル.*30/)
  await see(page, /応募枚数の上限.*8/)
  await fillPreSale(page, '春の先行', [])
  expect(await submit.isDisabled()).toBe(true)
  await page.getByLabel('公開終了日時').fill(timeInDays(5))
  await loseAnswer('artistCreatePreSale')
  await doublePress(submit)
  await page.getByRole('link', { name: '春の先行' }).click()
  const [id, twin] = await salesCalled('春の先行')
  expect([twin, sent.count('createPreSale')]).toEqual([undefined, 1])

  await see(page, '登録されたチケットはありません')
  await press(page, '追加')
  const rows = page.getByRole('dialog').getByRole('checkbox')
  for (const title of ['立見券', '配信視聴券']) {
    const row = rows.filter({ hasText: title })
    await expect
      .poll(
        async () => {
          await rows.last().scrollIntoViewIfNeeded()
          return row.count()
        },
        { timeout: 60_000 },
      )
      .toBe(1)
    await row.click()
  }
  await press(page, '選択したチケットを追加 (2)')
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await page.goto(`${event}/preSale/${id}/edit`)
  expect(await page.getByLabel('応募枚数の上限').isDisabled()).toBe(true)
  await page.getByLabel('タイトル').fill('夏の先行')
  await page.getByRole('switch').check()
  await submit.click()
  await page.getByRole('link', { name: '夏の先行' }).click()

  const fan = await openAs('fan', `/preSales/${id}/firstComeFirstServed?itemId=advance-standing&quantity=1`)
  await fan.getByRole('checkbox').check()
  await press(fan, '購入内容の確認に進む')
  await press(fan, '購入する')
  await see(fan, 'ご注文が完了しました。')

  const remove = button(page, '削除: 配信視聴券')
  await control('graphql/fail', { field: 'artistUpdatePreSale', userMessage: '混み合っています' })
  await remove.click()
  await see(page, '混み合っています')
  // Meanwhile another window saves.
  await askService(
    'artist',
    `mutation { artistUpdatePreSale(id: "${id}", inputs: { title: "秋の先行",
    itemIds: ["advance-standing", "advance-points", "advance-through"] }) { id } }`,
  )
  await remove.click()
  await page.getByRole('link', { name: '配信視聴券' }).waitFor({ state: 'detached' })
  expect(sent.variablesOf('ArtistUpdatePreSaleItems').at(-1)).toMatchObject({
    inputs: { title: '秋の先行', isPublished: true, itemIds: ['advance-standing', 'advance-through'] },
  })

  // As the pre-sale's menu leads there once its event is gone.
  await page.goto(`/console/events/%23/preSale/${id}/edit`)
  const title = page.getByLabel('タイトル')
  await expect.poll(() => title.inputValue()).toBe('秋の先行')
  await title.fill('冬の先行')
  await submit.click()
  await arrive(page, `/console/preSale/${id}`)
  await page.reload()
  await page.getByRole('region', { name: '購入状況' }).filter({ hasText: '購入者数1人' }).waitFor()
})

test('a lottery runs from its form over the file of winners to the announcement', async () => {
  const page = await openAs('artist', `${event}/preSale/create/lottery`, here)
  const sent = watchOperations(page)
  await fillPreSale(page, '秋の抽選', [-1, 2, 3, 3, 6, -1, 6])
  await page.getByRole('switch').check()
  await press(page, 'この内容で登録する')
  await see(page, '先行販売を作成しました。')
  const [id] = await salesCalled('秋の抽選')
  await askService(
    'artist',
    `mutation { artistUpdatePreSale(id: "${id}", inputs: { itemIds: ["advance-through"] }) { id } }`,
  )
  for (const account of ['fan', 'card'] as const)
    await askService(
      account,
      `mutation { applyPreSaleLottery(inputs: { preSaleId: "${id}", choices: ["advance-through"],
      purchaseCountChoices: [1], paymentMethod: credit_card }) { id } }`,
    )

  await page.goto(`/console/preSales/${id}/lotteryManagements`)
  await see(page, 'STEP1')
  await page.getByRole('link', { name: '当選者の一括登録' }).click()
  const download = page.waitForEvent('download')
  await press(page, 'ダウンロード')
  const list = await readFile(await (await download).path(), 'utf8')

  await uploadWinners(page, 'date,amount\n2030/01/02,500')
  expect(await button(page, '確定する').count()).toBe(0)
  await page.getByRole('group').getByRole('button').click()
  await press(page, '削除する')
  await uploadWinners(page, list.replace('"山田 あかり",,', '"山田 あかり",1,'))
  await page.getByRole('row', { name: /山田 あかり 第1 全日程 通し券 1 クレジットカード/ }).waitFor()
  await press(page, '確定する')
  await loseAnswer('updatePreSaleLotteryResultFromCsv')
  await doublePress(page.getByRole('dialog').getByRole('button', { name: '確定する' }))
  await press(page, '登録')
  expect(sent.count('updatePreSaleLotteryResultFromCsv')).toBe(1)

  await page.getByLabel('当落発表日時').fill(timeInDays(1))
  expect(await page.getByText('すぐに発表').count()).toBe(0)
  await page.getByLabel('当落発表日時').fill(timeInDays(0))
  await see(page, 'すぐに発表されます')
  await press(page, '登録する')
  await see(page, 'メールが送信されました。')
  await button(page, '登録').waitFor({ state: 'detached' })
  await see(await openAs('card', `/lotteryApplications/${id}`), '落選しました')
  const held = await askService('fan', '{ item(id: "advance-through") { ownedCount } }')
  expect(held).toEqual({ item: { ownedCount: 1 } })
})

test('applicants keep their place over a step back, are filtered, and one shows the price of her variant', async () => {
  const page = await openAs('artist', '/console/preSales/console-lottery-open/lotteryManagements')
  const rows = page.locator('tbody tr')
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 3000)
      return rows.count()
    })
    .toBe(24)
  await rows.last().getByRole('link').first().click()
  await see(page, '応募情報')
  const sent = watchOperations(page)
  await page.goBack()
  await expect.poll(() => sent.count('ConsoleLotteryManagements')).toBe(1)
  await page.waitForLoadState('networkidle')
  expect([await rows.count(), sent.count('ConsoleLotteryManagements')]).toEqual([24, 1])

  await press(page, 'チケット/SKU')
  await page.getByLabel('ホール指定席/SS席').check()
  await press(page, '完了')
  await expect.poll(() => page.locator('tbody tr').count(), { timeout: 30_000 }).toBe(8)
  expect(sent.variablesOf('ConsoleLotteryManagements').at(-1)?.filters).toEqual({
    choices: ['advance-seats:sku1:advance-seats'],
  })
  await page.getByRole('link', { name: '森 葵' }).click()
  await page.getByRole('region', { name: 'お支払い総額' }).filter({ hasText: '9,800' }).waitFor()
})
