import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser, press } from '../browser'
import { slowAnswer } from '../service'
import { button, see } from '../steps/page'

const { openAs } = openBrowser()

const refuse = (field: string, userMessage: string) => control('graphql/fail', { field, userMessage })

/** Found as a screen reader finds it. */
const hear = (page: Page, text: string) => page.getByRole('alert').getByText(text).waitFor()

test('a refusal is heard over an open sheet, and outlasts the press that led to it', async () => {
  const page = await openAs('fan', '/artists/mizuki0000000000000000000000/store/items/store-fees')
  await press(page, '今すぐ購入')
  await refuse('purchaseItemImmediately', '在庫がありません')
  await button(page, '長押しで注文を確定する').hover()
  await page.mouse.down()
  await hear(page, '在庫がありません')
  await page.mouse.up()
  await hear(page, '在庫がありません')
})

test('a refusal leaves the main button free, and goes with its next press', async () => {
  const page = await openAs('fan', '/setting/deactivationConfirm')
  const leave = button(page, '退会する')
  await refuse('deactivateUser', '配送中の商品があります')
  await leave.click()
  await hear(page, '配送中の商品があります')
  await slowAnswer(page, 'DeactivateUser')
  await leave.click()
  await page.getByRole('alert').waitFor({ state: 'detached' })
})

test('what a step has undone is no longer said', async () => {
  const page = await openAs('fan', '/ownedItems/owned-avatar-voice')
  const choose = async (entry: string) => {
    await press(page, 'メニュー')
    await page.getByRole('dialog').getByText(entry).click()
  }
  await choose('プロテクトに設定')
  await press(page, 'OK')
  await hear(page, 'プロテクトに設定しました')
  const answer = await slowAnswer(page, 'ProtectUserItem')
  await choose('プロテクトを解除')
  await page.getByRole('alert').waitFor({ state: 'detached' })
  answer.release()
  await hear(page, 'プロテクトを解除しました')
})

test('at the door, what came of a ticket is turned towards the staff and hides nothing of it', async () => {
  const page = await openAs('fan', '/ownedItems/ticket-pair')
  await press(page, 'チケットを表示する')
  await button(page, '担当者操作ボタン').press('Enter')
  await refuse('useTickets', 'まだ使用できません')
  await press(page, 'OK')
  await hear(page, 'まだ使用できません')
  const message = page.getByRole('alert')
  expect(await message.evaluate((bar) => getComputedStyle(bar).rotate)).toBe('180deg')
  const [bar, title] = [
    await message.boundingBox(),
    await page.getByText('ワンマンライブ 入場券').last().boundingBox(),
  ]
  expect(bar!.y + bar!.height).toBeLessThan(title!.y)
  await see(page, 'チケット情報')
})
