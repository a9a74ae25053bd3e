import { test } from 'vitest'
import { desktop, openBrowser, press } from '../browser'
import { artistInvitation, signUpAsArtist, signUpAsFan } from '../steps/accounts'
import { findArtist, registerCard } from '../steps/fan'
import { box, button, comment, follow, fromSideMenu, see, sendComment } from '../steps/page'

const { openPage } = openBrowser()

const secret = '新曲は来月の三日に出ます'

test("a new artist's post for members opens to a new fan who joins, and the two talk under it", async () => {
  const [artist, fan] = await Promise.all([openPage(artistInvitation, desktop), openPage()])
  await Promise.all([signUpAsArtist(artist, '白井ノア', 'noa'), signUpAsFan(fan, 'あおい')])

  await follow(artist, '詳しく見る')
  await follow(artist, 'メンバーシップを開設する')
  await box(artist, 'メンバーシップ名').fill('ノアの部屋')
  await box(artist, '説明').fill('制作の日記を届けます。')
  await press(artist, 'メンバーシップを開設する')
  await see(artist, 'メンバーはまだいません')

  await fromSideMenu(artist, 'ポスト')
  await press(artist, '追加')
  await follow(artist.getByRole('dialog'), 'テキストのみ')
  await box(artist, '本文').fill(secret)
  await artist.getByRole('combobox', { name: '公開範囲' }).click()
  await artist.getByRole('option', { name: 'ノアの部屋' }).click()
  await press(artist, '投稿する')
  await button(artist.getByRole('dialog'), '投稿する').click()
  await see(artist, '投稿が完了しました。')

  await findArtist(fan, '白井ノア')
  await fan.locator('a[href$="/posts"]').first().click()
  await fan.waitForURL('**/posts')
  await fan.getByRole('button', { name: 'ポストを開く' }).click()
  await see(fan, '「ノアの部屋」への加入が必要です')
  await fan.getByRole('dialog').locator('a[href$="/membership"]').click()
  await press(fan, 'このプランを選択する')
  await registerCard(fan)
  await press(fan, '確認画面に進む')
  await see(fan, /480/)
  await press(fan, '加入する')
  await see(fan, 'メンバーシップへの入会が完了しました。')

  await fan.getByText('TOPページへ').click()
  await fan.locator('a[href$="/posts"]').first().click()
  await see(fan, secret)
  await follow(fan, 'ポストを開く')
  await sendComment(fan, '楽しみにしています')

  await follow(artist, 'ポストを開く')
  await see(comment(artist, '楽しみにしています'), 'あおい')
  await sendComment(artist, 'ありがとう、待っていてね')

  await press(fan, '戻る')
  await follow(fan, 'ポストを開く')
  await see(comment(fan, 'ありがとう、待っていてね'), '白井ノア')
})
