import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import { askService, loseAnswer, watchOperations } from '../service'
import { button, see } from '../steps/page'

const { openPage, openAs } = openBrowser()

const artist = `/artists/${'mizuki'.padEnd(28, '0')}`
const northOfGarden = (metres: number) => ({ latitude: 35.6702 + metres / 111_000, longitude: 139.7027 })
const standing = (metres: number) => ({
  ...phone,
  permissions: ['geolocation'],
  geolocation: northOfGarden(metres),
})

const answerField = (page: Page) => page.getByPlaceholder('答えを50文字以内で入力')

async function tickets() {
  const query = `{ gachaTicketOrders(pageInput: { limit: 1000 }) { edges { node { ... on GachaTicketOrder { id } } } } }`
  return (await askService<{ gachaTicketOrders: { edges: unknown[] } }>('fan', query)).gachaTicketOrders.edges
    .length
}

test('without a position a mission says that, for as long as its page is open', async () => {
  const page = await openAs('fan', '/home', standing(120))
  await page.addInitScript(() => {
    const fail = (_: unknown, onError?: (error: { code: number; message: string }) => void) => {
      onError?.({ code: 2, message: 'Position unavailable' })
      return 1
    }
    Object.assign(navigator.geolocation, { getCurrentPosition: fail, watchPosition: fail })
  })
  await page.goto(`${artist}/missions/mission-area-quiz`)
  await see(page, '現在地を取得できませんでした。')
  await moveTo(page, '/setting')
  await page.getByText('現在地を取得できませんでした。').waitFor({ state: 'detached' })
  await see(page, 'ログアウト')
})

test('an area quiz is won inside its area alone, and once', async () => {
  const page = await openAs('fan', `${artist}/missions/mission-area-quiz`, standing(120))
  const sent = watchOperations(page)
  await see(page, '特定エリアにいません')
  await answerField(page).fill('星')
  await answerField(page).press('Enter')
  expect(await button(page, '回答').isDisabled()).toBe(true)

  await page.context().setGeolocation(northOfGarden(80))
  await see(page, '特定エリアにいます')
  await answerField(page).fill('あ'.repeat(51))
  await press(page, '回答')
  await page.locator('[aria-invalid="true"]').waitFor()
  expect(sent.count('AnswerQuizMission')).toBe(0)

  await answerField(page).fill('月')
  await press(page, '回答')
  await see(page, '不正解')
  await page.getByRole('dialog').getByRole('button', { name: '閉じる' }).click()

  await answerField(page).fill('星')
  await doublePress(button(page, '回答'))
  await see(page, 'ミッション達成！')
  expect(pathOf(page)).toBe(`${artist}/missions/mission-area-quiz/completed`)
  expect(sent.count('AnswerQuizMission')).toBe(2)

  await page.getByRole('link', { name: 'アイテムを確認する' }).click()
  await page.waitForURL('**/ownedItems/mizuki-collection-4-item-1')
  const owned = '{ portfolio(id: "mizuki-collection-4-item-1") { number } }'
  expect(await askService('fan', owned)).toEqual({ portfolio: { number: 1 } })

  await page.goBack()
  await see(page, 'ミッション達成！')
  await page.goBack()
  await see(page, 'CLEAR')
  expect(await button(page, '回答').isDisabled()).toBe(true)
  expect(await answerField(page).count()).toBe(0)
})

test.each([
  ['mission-no-question', 'answerQuizMission', '報酬を獲得する'],
  ['mission-area-items', 'answerItemCollectMission', '獲得する'],
])('a lost answer of %s still shows the one reward', async (id, field, name) => {
  const before = await tickets()
  const page = await openAs('fan', `/missions/${id}`, standing(0))
  await loseAnswer(field)
  await doublePress(button(page, name))
  await see(page, 'ガチャチケットをゲットしました。')
  expect(pathOf(page)).toBe(`/missions/${id}/completed`)
  await page.goBack()
  await see(page, 'CLEAR')
  expect(await button(page, name).isDisabled()).toBe(true)
  expect(await page.getByRole('alert').count()).toBe(0)
  expect(await tickets()).toBe(before + 1)
})

test('an item mission tells of a failure, and of how many items are lacking', async () => {
  const page = await openAs('fan', '/missions/mission-lacking-items')
  await control('graphql/fail', { field: 'answerItemCollectMission', userMessage: '混み合っています' })
  await press(page, '獲得する')
  await see(page, '混み合っています')
  await press(page, '獲得する')
  await see(page, 'ミッション達成まで5枚のアイテムが不足しています。')
})

test('the address of a win leads to the mission for somebody who has not won it', async () => {
  const page = await openAs('fan', `${artist}/missions/mission-endless/completed`)
  await answerField(page).waitFor()
  expect(pathOf(page)).toBe(`${artist}/missions/mission-endless`)
})

test('a visitor is asked to log in, and sends nothing', async () => {
  const page = await openPage('/missions/mission-endless')
  const sent = watchOperations(page)
  await answerField(page).fill('星')
  expect(await page.getByText('期間', { exact: true }).count()).toBe(0)
  await answerField(page).press('Enter')
  await page.getByRole('dialog').waitFor()

  await page.goto('/missions/mission-lacking-items')
  await press(page, '獲得する')
  await page.getByRole('dialog').waitFor()
  expect(sent.names().filter((name) => name.startsWith('Answer'))).toEqual([])

  await page.goto('/missions/mission-draft')
  await see(page, '404')
})

test('a fan comments on a mission, answers, likes and deletes', async () => {
  const page = await openAs('fan', '/missions/mission-comments')
  const count = (number: number) => page.getByText(String(number), { exact: true }).waitFor()
  async function send(text: string) {
    await page.keyboard.insertText(text)
    await press(page, '送信')
    await page.locator('article', { hasText: text }).waitFor()
  }
  await count(75)
  await page.getByRole('button', { name: /^コメント/ }).click()
  await send('海かな')
  await count(76)

  const own = page.locator('article', { hasText: '海かな' })
  await own.getByRole('button', { name: 'いいね' }).click()
  await own.getByRole('button', { name: 'いいね', pressed: true }).waitFor()
  await own.getByRole('button', { name: '返信する' }).click()
  await send('やっぱり空')
  await own.getByRole('link', { name: '返信を開く' }).click({ position: { x: 8, y: 8 } })
  await page.getByRole('heading', { name: '返信' }).waitFor()
  await page.goBack()

  await count(76)
  await own.getByRole('button', { name: 'メニュー' }).click()
  await page.getByText('削除する', { exact: true }).click()
  await count(75)
})
