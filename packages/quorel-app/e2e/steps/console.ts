import dayjs from 'dayjs'
import type { Locator, Page } from 'playwright-core'
import { press } from '../browser'
import { askService } from '../service'
import { box, button, chooseFile, giveFile, see } from './page'

export const row = (page: Page, title: string) => page.getByRole('article').filter({ hasText: title })

export async function upload(within: Locator, name?: string, buffer?: Buffer) {
  await chooseFile(within, name, buffer)
  await button(within, '閉じる').waitFor()
}

/** What every type of item asks for. */
export async function fillItem(page: Page, type: string, title: string) {
  await upload(page.getByRole('group', { name: 'サムネイル画像を追加' }).first())
  await box(page, 'アイテム名').fill(title)
  await box(page, type === 'ticket' ? 'チケット内容' : 'アイテム説明').fill('説明')
}

export async function priceInYen(page: Page, price: number) {
  await press(page, '有料アイテム')
  await page.getByRole('radio', { name: '現金' }).check()
  await box(page, '価格').fill(`${price}`)
}

/** From the filled form to the list, where the item is shown to fans and put on sale. */
export async function issueItem(page: Page, title: string) {
  await press(page, '作成する')
  await button(page.getByRole('dialog'), '作成する').click()
  await see(page, 'アイテムが発行されました')
  for (const [entry, status] of [
    ['公開する', '公開中'],
    ['販売を開始する', '販売中'],
  ] as const) {
    await button(row(page, title), 'メニュー').click()
    await page.getByRole('menuitem', { name: entry }).click()
    await see(row(page, title), status)
  }
}

/** Goes on from the editor of the cover. */
export async function fillCollection(page: Page, title: string) {
  await press(page, '保存')
  await button(page, '回転').waitFor({ state: 'hidden' })
  await page.getByLabel('タイトルを入力').fill(title)
  await page.getByLabel('説明を入力').fill('説明')
}

/** Gives the artist further collections, past the application; gives their ids. */
export async function createCollections(count: number) {
  const create = (number: number) =>
    `c${number}: createCollection(inputs: { title: "ブース${number}", description: "説明", thumbnailPath: "tmp/1" }) { id }`
  const made = await askService<Record<string, { id: string }>>(
    'artist',
    `mutation { ${Array.from({ length: count }, (_, index) => create(index + 1)).join(' ')} }`,
  )
  return Object.values(made).map(({ id }) => id)
}

export async function fillEvent(page: Page, title: string) {
  await chooseFile(page.getByRole('main'))
  await box(page, 'タイトル').fill(title)
  await box(page, '説明文').fill('説明')
}

export const timeInDays = (days: number) => dayjs().add(days, 'day').format('YYYY/MM/DD HH:mm')

/** `days` are the form's times from the top, counted from now. */
export async function fillPreSale(page: Page, title: string, days: number[]) {
  await page.getByLabel('タイトル').fill(title)
  await page.getByLabel('先行販売詳細').fill('お早めにどうぞ')
  await page.getByLabel('注意事項').fill('お一人さま4枚まで')
  await page.getByLabel('応募枚数の上限').fill('4')
  for (const [index, day] of days.entries())
    await page.getByPlaceholder('1990/11/11 10:30').nth(index).fill(timeInDays(day))
}

export async function uploadWinners(page: Page, content: string) {
  await giveFile(button(page, 'CSVファイルを選択'), 'winners.csv', Buffer.from(content))
  await see(page, 'CSVファイルを正常に読み取りました')
}

/** The amounts of a card of the revenue page, from the top. */
export async function amounts(page: Page, card: string) {
  const text = await page.locator(`section[aria-label="${card}"][aria-busy=false]`).innerText()
  return text.match(/[\d,]+/g)!.map((amount) => Number(amount.replaceAll(',', ''))) as [
    number,
    number,
    number,
  ]
}
