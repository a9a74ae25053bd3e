import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { doublePress, openBrowser, pathOf, press } from '../browser'
import { serveTestPage } from '../serveTestPage'
import { balanceOf, loseAnswer, slowAnswer, watchOperations } from '../service'

const { openAs } = openBrowser()
const served = serveTestPage('ChargePage.tsx', {}, ['SettingPage'])

let before: number
beforeEach(async () => {
  before = await balanceOf('fan')
})
const bought = async () => (await balanceOf('fan')) - before

const shows = (page: Page, path: string) => page.getByRole('heading', { name: path }).waitFor()

async function openShop() {
  const page = await openAs('fan', `${served.address}/home`)
  await page.getByText(`${before}`).waitFor()
  await page.evaluate(() => window.router.push('/notifications'))
  await shows(page, '/notifications')
  return page
}

test('a double press sends one charge', async () => {
  const page = await openShop()
  const sent = watchOperations(page)
  await doublePress(page.getByRole('button', { name: 'Pay' }))
  await page.waitForURL('**/setting')
  expect([sent.count('ChargePrepaidPoint'), await bought()]).toEqual([1, 500])
})

test('a lost answer is told, and the next press gets it without paying again', async () => {
  const page = await openShop()
  await loseAnswer('chargePrepaidPoint')
  await press(page, 'Pay')
  await page.getByText('結果を確認できませんでした。').waitFor()
  await press(page, 'Pay')
  await page.waitForURL('**/setting')
  expect(await bought()).toBe(500)
})

test('a charge outlasts its page, and leaves the user where they have gone', async () => {
  const page = await openShop()
  const sent = watchOperations(page)
  const slow = await slowAnswer(page, 'ChargePrepaidPoint')
  await press(page, 'Pay')
  await page.goBack()
  await shows(page, '/home')
  await page.goForward()
  await page.locator('main[aria-busy=true]').waitFor()
  await press(page, 'Pay')
  await page.goBack()
  slow.release()
  await page.getByText(`${before + 500}`).waitFor()
  expect([pathOf(page), sent.count('ChargePrepaidPoint')]).toEqual(['/home', 1])
})

test("a page that waits for the next one's code takes no input", async () => {
  const page = await openShop()
  await page.route('**/SettingPage.*.js', () => {})
  await page.reload()
  const canBePressed = await page.getByRole('button', { name: 'Pay' }).evaluate((button) => {
    const { x, y } = button.getBoundingClientRect()
    const isHit = () => document.elementFromPoint(x + 5, y + 5) === button
    const atFirst = isHit()
    window.router.push('/setting')
    return [atFirst, button.isConnected && isHit()]
  })
  expect(canBePressed).toEqual([true, false])
})

test.each(['Ask', 'Log in'])('the dialog of "%s" goes with its page', async (button) => {
  const page = await openShop()
  await press(page, button)
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await bought()).toBe(0)
})
