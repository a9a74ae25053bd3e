import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, press } from '../browser'
import { askService, changeAnswer, loseAnswer, serviceAway, watchOperations } from '../service'
import { identityOf } from '../signedIn'
import { follow } from '../steps/page'

const { openAs } = openBrowser()

type Orders = { artistUserCartTransactionOrders: { edges: { node: { itemOrders: null } }[] } }

const fanPath = async (rest = '') => `/console/user/${(await identityOf('fan')).localId}${rest}`
const heading = (page: Page, counts: string) =>
  page.getByText(`所有チケット（未使用：${counts}枚）`).waitFor()
const fact = (page: Page, label: string) => page.locator(`dt:text-is("${label}") + dd`).innerText()

async function search(page: Page, term: string) {
  await page.getByRole('search').getByRole('textbox').fill(term)
  await page.keyboard.press('Enter')
}

/** Turns the ticks of these serials, up to the question. */
async function turn(page: Page, ...serials: string[]) {
  await press(page, '使用状況を編集する')
  for (const name of serials) await page.getByRole('checkbox', { name }).click()
  await press(page, '使用状況を変更する')
}

test('the table pages, exports everybody, and searches when asked to', async () => {
  const page = await openAs('artist', '/console/users')
  const rows = page.locator('tbody a')
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 3000)
      return rows.count()
    })
    .toBeGreaterThan(40)
  const saved = page.waitForEvent('download')
  await press(page, 'CSVエクスポート')
  const file = await readFile(await (await saved).path(), 'utf8')
  expect(file).toContain('"山田 あかり","fan@example.com","09012345678"')
  expect(file.trim().split('\n').length).toBeGreaterThan(41)

  const sent = watchOperations(page)
  await search(page, 'いない人')
  await page.getByText('顧客情報はありません。').waitFor()
  expect(await page.getByRole('button', { name: 'CSVエクスポート' }).count()).toBe(0)
  await press(page, '注文日の新しい順')
  await page.getByRole('menuitemradio', { name: '注文日の古い順' }).click()
  await press(page, 'キャンセル')
  await rows.first().waitFor()
  expect(sent.variablesOf('ConsoleUsers').slice(0, 3)).toMatchObject([
    { searchTerm: 'いない人', orderBy: 'desc' },
    { searchTerm: 'いない人', orderBy: 'asc' },
    { searchTerm: '', orderBy: 'asc' },
  ])

  const comeBack = await serviceAway(page)
  await search(page, 'た')
  await page.getByRole('table').getByRole('alert').waitFor()
  expect(await page.getByText('顧客情報はありません。').count()).toBe(0)
  await comeBack()
  await follow(page, /タカハシ ユイ/)
  await page.waitForURL('**/console/user/*')
  // While the next page's code is late, the list is only hidden: a step back would not be a return.
  await page.locator('[role=search]').waitFor({ state: 'detached' })
  const { localId: artistId } = await identityOf('artist')
  await askService('trader', `mutation { follow(artistId: "${artistId}") { id } }`)
  await page.goBack()
  await expect.poll(() => page.getByRole('search').locator('input').inputValue()).toBe('た')
  await page.getByRole('link', { name: /たくみ/ }).waitFor()
  expect(await rows.count()).toBe(10)
})

test('a buyer is found, and a ticket marked as used shows so everywhere, and can be freed again', async () => {
  const page = await openAs('artist', await fanPath())
  const [orders, tickets] = [Number(await fact(page, '購入回数')), Number(await fact(page, '未使用チケット'))]
  const { item } = await askService<{ item: { price: number } }>(
    'fan',
    '{ item(id: "console-door") { price } }',
  )
  const inputs = `itemId: "console-door", count: 2, price: ${item.price * 2}`
  await askService('fan', `mutation { purchaseItemImmediately(inputs: { ${inputs} }) { id } }`)

  await page.goto('/console/users')
  await search(page, '090-1234-5678')
  await expect.poll(() => page.locator('tbody a').count()).toBe(1)
  await follow(page, /山田 あかり/)
  await expect.poll(() => fact(page, '未使用チケット')).toBe(`${tickets + 2}`)
  expect(await fact(page, '購入回数')).toBe(`${orders + 1}`)
  await changeAnswer<Orders>(page, 'ConsoleOrders', ({ artistUserCartTransactionOrders: list }) => {
    for (const { node } of list.edges) node.itemOrders = null
  })
  await follow(page, '注文一覧')
  await follow(page, /ワンマンライブ 入場チケット/)
  await page.getByText('お客様情報').waitFor()
  await page.goBack()
  await page.goBack()
  await follow(page, '所有アイテム一覧')
  const card = page.getByRole('article').filter({ hasText: 'ワンマンライブ 入場チケット' })
  await card.getByRole('link').click()
  await heading(page, '2/2')

  const sent = watchOperations(page)
  await turn(page, '#1071')
  await doublePress(page.getByRole('button', { name: 'OK' }))
  await page.getByText('チケット使用状況を変更しました').waitFor()
  await heading(page, '1/2')
  expect([sent.count('artistUseTickets'), sent.count('artistUnuseTickets')]).toEqual([1, 0])
  await page.goBack()
  await card.getByText('未使用: 1/2枚').waitFor()
  await page.goBack()
  await expect.poll(() => fact(page, '未使用チケット')).toBe(`${tickets + 1}`)

  const usedByFan = async () => {
    const query = '{ portfolio(id: "console-door") { serials { isUsed } } }'
    const { portfolio } = await askService<{ portfolio: { serials: { isUsed: boolean }[] } }>('fan', query)
    return portfolio.serials.map(({ isUsed }) => isUsed)
  }
  expect(await usedByFan()).toEqual([true, false])
  await page.goto(await fanPath('/ownedItems/console-door'))
  await heading(page, '1/2')
  await turn(page, '#1071')
  await press(page, 'OK')
  await heading(page, '2/2')
  expect(await usedByFan()).toEqual([false, false])
})

test('one day is changed alone, and the table is true after a lost answer and after half a change', async () => {
  const page = await openAs('artist', await fanPath('/ownedItems'))
  const sent = watchOperations(page)
  await follow(page, '星まつり 3DAYS パス 2日目')
  await turn(page, '#0001')
  expect(await fact(page, '使用済み')).toBe('F列 11番')
  await page.goBack()
  await follow(page, '星まつり 3DAYS パス 2日目')
  expect(sent.count('artistUseTickets')).toBe(0)

  await loseAnswer('artistUseTickets')
  await turn(page, '#0001')
  await press(page, 'OK')
  await page.getByText('結果を確認できませんでした。').waitFor()
  await heading(page, '1/2')
  expect(sent.variablesOf('artistUseTickets')).toMatchObject([
    { inputs: { items: [{ serialIds: ['customer-pass-serial-1'], throughTicketName: '2日目' }] } },
  ])

  await page.reload()
  await heading(page, '1/2')
  await control('graphql/fail', { field: 'artistUnuseTickets', userMessage: '今はできません' })
  await turn(page, '#0001', '#0002')
  await doublePress(page.getByRole('button', { name: 'OK' }))
  await page.getByText('今はできません').waitFor()
  await heading(page, '0/2')
  expect([sent.count('artistUseTickets'), sent.count('artistUnuseTickets')]).toEqual([2, 1])
  expect(await page.getByText('チケット使用状況を変更しました').count()).toBe(0)
})

test("a variant's card leads to its serials, and two customers' holdings stay apart", async () => {
  const page = await openAs('artist', await fanPath('/ownedItems'))
  await follow(page, 'プラネタリウム朗読会 前方席')
  await heading(page, '2/2')
  await follow(page, 'プラネタリウム朗読会')
  await page.waitForURL('/console/items/customer-seats')

  await page.goto('/console/users')
  await search(page, 'アオキ サクラ')
  await follow(page, /アオキ サクラ/)
  await follow(page, '所有アイテム一覧')
  await follow(page, 'プラネタリウム朗読会 前方席')
  await heading(page, '1/1')
  await page.getByText('#0004').waitFor()
})

test('an address that names no person, variant or day offers no change', async () => {
  const page = await openAs('artist', '/console/user/nobody')
  await page.getByText('404').waitFor()
  await page.goto('/console/user/nobody/ownedItems/customer-seats')
  await page.getByText('404').waitFor()
  for (const rest of ['customer-seats?skuId=none', 'customer-pass?throughTicketIndex=9']) {
    await page.goto(await fanPath(`/ownedItems/${rest}`))
    await page.getByRole('table').waitFor()
    expect(await page.locator('body').innerText()).not.toMatch(/使用済|使用状況を編集する/)
  }
})

test('a picture has numbers, and is never used', async () => {
  const page = await openAs('artist', await fanPath('/ownedItems/hinata-collection-1-item-1'))
  await page.getByText('#0100').waitFor()
  expect(await page.getByText(/使用|チケット/).count()).toBe(0)
})
