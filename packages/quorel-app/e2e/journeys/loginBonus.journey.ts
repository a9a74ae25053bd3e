import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, press } from '../browser'
import { balanceOf, loseAnswer, watchOperations } from '../service'

const { openAs } = openBrowser()

const chargePath = '/wallet/prepaidPoint/charge'
const modal = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })

async function pressWithKeyboard(page: Page, name: string) {
  await page.getByRole('button', { name }).waitFor()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
}

test('the first start of the day gives the daily bonus, then the calendar; a reload gives neither', async () => {
  await control('graphql/bonusDays', { daily: 2, consecutive: 8 })
  const before = await balanceOf('fan')
  const page = await openAs('fan', chargePath)
  await modal(page, 'ログインボーナス').getByText('x20').waitFor()
  await page.keyboard.press('Escape')
  expect(await page.getByRole('dialog').count()).toBe(1)
  await pressWithKeyboard(page, 'GETする')

  await modal(page, '連続ログインボーナス').waitFor()
  expect(await page.locator('[aria-current=date]').innerText()).toContain('8日目')
  await pressWithKeyboard(page, 'GETする')
  await page.getByText('ポイントをGETしました').waitFor()
  await pressWithKeyboard(page, '閉じる')
  await page.getByText(String(before + 70), { exact: true }).waitFor()
  expect(await balanceOf('fan')).toBe(before + 70)

  const answered = page.waitForResponse((response) =>
    /LoginBonusModal/.test(response.request().postData() ?? ''),
  )
  await page.reload()
  await (await answered).finished()
  await page.getByText('¥550', { exact: true }).click()
  await modal(page, '確認').waitFor()
  expect(await page.getByText('ログインボーナス').count()).toBe(0)
})

test('a day without a bonus can be tried again after a failure, and shows the next one', async () => {
  await control('graphql/bonusDays', { daily: null, consecutive: 4 })
  await control('graphql/fail', { field: 'obtainLoginBonus', userMessage: '混み合っています' })
  const page = await openAs('fan', chargePath)
  const sent = watchOperations(page)
  await press(page, '次へ')
  await page.getByText('混み合っています').waitFor()
  await doublePress(page.getByRole('button', { name: '次へ' }))
  await modal(page, 'NEXTボーナス').getByText('あと3日連続ログインして').waitFor()
  expect(sent.count('obtainLoginBonus')).toBe(2)
})

test('a daily bonus that fails closes, and the calendar waits for the next start', async () => {
  await control('graphql/bonusDays', { daily: 3, consecutive: 3 })
  await control('graphql/fail', { field: 'obtainLoginBonus', userMessage: '混み合っています' })
  const page = await openAs('new', chargePath)
  await press(page, 'GETする')
  await page.getByText('混み合っています').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await page.reload()
  await modal(page, 'ログインボーナス').getByText('ガチャチケットをプレゼント').waitFor()
})

test('a bonus whose answer was lost counts as received, with the balance it gave', async () => {
  await control('graphql/bonusDays', { daily: 2, consecutive: 8 })
  const before = await balanceOf('collector')
  await loseAnswer('obtainLoginBonus')
  const page = await openAs('collector', chargePath)
  await press(page, 'GETする')
  await modal(page, '連続ログインボーナス').waitFor()
  await page.getByText(String(before + 20), { exact: true }).waitFor()
  expect(await page.getByRole('alert').count()).toBe(0)

  await loseAnswer('obtainLoginBonus')
  await press(page, 'GETする')
  await page.getByText('ポイントをGETしました').waitFor()
  await page.getByText(String(before + 70), { exact: true }).waitFor()
  expect(await balanceOf('collector')).toBe(before + 70)
})
