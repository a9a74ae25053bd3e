import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { control, desktop, openBrowser, pathOf, press } from '../browser'
import { artistInvitation, signUpAsArtist, signUpAsFan } from '../steps/accounts'
import {
  fillEvent,
  fillItem,
  fillPreSale,
  issueItem,
  priceInYen,
  timeInDays,
  uploadWinners,
} from '../steps/console'
import { agreeToResale, findArtist, registerCard } from '../steps/fan'
import { answer, backToSideMenu, box, button, follow, fromMenu, fromSideMenu, see } from '../steps/page'

const { openPage } = openBrowser()

// The times that the artist types are counted from this machine's clock.
const here = { ...desktop, timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone }
const ticket = '最前列チケット'

async function makeOnlyTicket(artist: Page) {
  await fromSideMenu(artist, 'アイテム')
  await press(artist, '追加')
  await follow(artist.getByRole('dialog'), 'チケット')
  await fillItem(artist, 'ticket', ticket)
  await priceInYen(artist, 5000)
  const stock = artist.getByRole('group', { name: '在庫数' }).first()
  await button(stock, '制限あり').click()
  await stock.getByRole('textbox').fill('1')
  await artist.getByRole('switch', { name: 'リセールの許可' }).click()
  await box(artist, '開始日時').fill(timeInDays(-1))
  await box(artist, '終了日時').fill(timeInDays(9))
  await issueItem(artist, ticket)
}

async function makeEvent(artist: Page) {
  await backToSideMenu(artist)
  await fromSideMenu(artist, 'イベント')
  await follow(artist, '追加')
  await fillEvent(artist, '港の夜会')
  await box(artist, '開始日').fill(timeInDays(10))
  await box(artist, '終了日').fill(timeInDays(11))
  await press(artist, '作成する')
  await answer(artist, '作成する')
  await follow(artist, '港の夜会')
  await artist.getByRole('tab', { name: '先行販売' }).waitFor()
  await fromMenu(artist.getByRole('banner'), '公開する')
  await answer(artist, '公開する')
}

/** From the event's page to that of a published sale of the ticket. */
async function makeSale(artist: Page, type: string, title: string, days: number[]) {
  await press(artist, '追加')
  await follow(artist.getByRole('dialog'), type)
  await fillPreSale(artist, title, days)
  await artist.getByRole('switch').check()
  await press(artist, 'この内容で登録する')
  await follow(artist, title)
  await see(artist, '登録されたチケットはありません')
  await press(artist, '追加')
  await artist.getByRole('dialog').getByRole('checkbox').filter({ hasText: ticket }).click()
  await press(artist, '選択したチケットを追加 (1)')
  await artist.getByRole('dialog').waitFor({ state: 'detached' })
}

async function openEvent(artist: Page) {
  await backToSideMenu(artist)
  await fromSideMenu(artist, 'イベント')
  await follow(artist, '港の夜会')
}

async function announceWinner(artist: Page) {
  await fromMenu(artist.getByRole('banner'), '抽選応募者一覧を見る')
  await follow(artist, '当選者の一括登録')
  const download = artist.waitForEvent('download')
  await press(artist, 'ダウンロード')
  const list = await readFile(await (await download).path(), 'utf8')
  // The applicant gave no name; the column after it takes the wish that wins.
  await uploadWinners(artist, list.replace('",,,', '",,1,'))
  await press(artist, '確定する')
  await answer(artist, '確定する')
  await press(artist, '登録')
  await artist.getByLabel('当落発表日時').fill(timeInDays(0))
  await press(artist, '登録する')
  await see(artist, 'メールが送信されました。')
}

async function openSale(fan: Page, title: string) {
  await findArtist(fan, '港ブラス')
  await follow(fan, '港の夜会')
  await follow(fan, title)
}

test("a new artist's ticket is won, resold, shown at the door and counted as used", {
  timeout: 240_000,
}, async () => {
  const [artist, winner, buyer] = await Promise.all([
    openPage(artistInvitation, here),
    openPage(),
    openPage(),
  ])
  await Promise.all([
    signUpAsArtist(artist, '港ブラス', 'harbour_brass'),
    signUpAsFan(winner, 'あおい'),
    signUpAsFan(buyer, 'みどり'),
  ])
  await makeOnlyTicket(artist)
  await makeEvent(artist)
  await makeSale(artist, '抽選チケット', '最速抽選', [-1, 2, 3, 3, 6, -1, 9])

  await openSale(winner, '最速抽選')
  await press(winner, 'チケットを選択する')
  await winner.getByRole('button', { name: ticket }).click()
  await press(winner, '次へ')
  await registerCard(winner)
  await winner.getByRole('checkbox').check()
  await press(winner, '応募内容の確認に進む')
  await press(winner, '応募する')
  await see(winner, '応募が完了しました')

  await announceWinner(artist)
  await follow(winner, '抽選応募管理へ')
  await follow(winner, '最速抽選')
  await see(winner, '当選しました')
  await button(winner, 'チケットを確認する').first().click()
  await winner.waitForURL('**/ownedItems/*')
  const itemId = pathOf(winner).split('/').pop()
  await press(winner, 'メニュー')
  await winner.getByText('リセール出品する').click()
  await winner.getByRole('checkbox').check()
  await press(winner, '注意事項に進む')
  await agreeToResale(winner, '出品内容の確認に進む')
  await press(winner, '出品する')
  await see(winner, '出品が完了しました。')

  // Fans find a resale where a general sale is sold out.
  await openEvent(artist)
  await makeSale(artist, '先着チケット', '一般発売', [-1, 9, -1, 9])
  await openSale(buyer, '一般発売')
  await press(buyer, 'チケットを選択する')
  await follow(buyer, 'リセール情報に移動する')
  await press(buyer, '応募手続きを行う')
  await agreeToResale(buyer, '応募内容の確認に進む')
  await registerCard(buyer)
  await press(buyer, '確認する')
  await press(buyer, '応募する')
  await see(buyer, /^合計金額¥5,200$/)

  // The day's draw is the service's own work.
  await control('graphql/raffle', { itemId })
  await follow(buyer, 'リセール管理画面へ')
  await buyer.getByRole('tab', { name: '購入した' }).click()
  await follow(buyer, ticket)
  await see(buyer, 'リセール購入が完了しました')
  await buyer.getByText('チケット詳細を見る').first().click()
  await press(buyer, 'チケットを表示する')
  await button(buyer, '担当者操作ボタン').press('Enter')
  await press(buyer, 'OK')
  await see(buyer, 'チケットを使用済みにしました')

  await follow(winner, 'リセール管理画面へ')
  await follow(winner, ticket)
  await see(winner, '売却済')

  await openEvent(artist)
  await artist.getByRole('row', { name: `${ticket} 1 1 1(-) 1` }).waitFor()
})
