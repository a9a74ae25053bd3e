/*
 * Checks how the grid of owned items and the page of a single item keep in step with each other
 * and with the service. The tests open an item by its address or its tile, act on it, and read the
 * outcome from the screen, from recorded operations or from the service. Where timing or failure
 * matters, an answer is first delayed, lost or refused and the action follows, because the fault
 * has to be in place before the press that meets it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { button, drawAll } from '../steps/page'

const { openAs } = openBrowser()

const openItem = (id: string) => openAs('fan', `/ownedItems/${id}`)
const tiles = (page: Page) => page.locator('a[href^="/ownedItems/"]')
/**
 * Compares the whole address, unlike the prefix match of tiles, so a tile whose address carries a
 * skuId is not found by its bare id.
 */
const tile = (page: Page, id: string) => page.locator(`a[href="/ownedItems/${id}"]`)
const pressInDialog = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).last().click()
const copies = (page: Page) => page.getByText('所有数').locator('..')

async function chooseInMenu(page: Page, entry: string) {
  await press(page, 'メニュー')
  await page.getByText(entry, { exact: true }).click()
}

test('the grid filters by type and resale, and a closed item gives it back as it was left', async () => {
  const page = await openAs('fan', '/myOwnedItems')
  await press(page, 'チケット')
  await tile(page, 'owned-ticket').waitFor()
  await drawAll(page)
  // This item is no ticket. Once its tile has gone, the filter has taken effect, and the recording
  // that starts next is not met by a grid still in change.
  await tile(page, 'owned-wallpaper-print').waitFor({ state: 'detached' })
  const sent = watchOperations(page)
  // Pressing the type that is already chosen has to ask for it again. The recording begins after
  // the first press so that the earlier request cannot satisfy the check.
  await press(page, 'チケット')
  await expect
    .poll(() => sent.variablesOf('PortfolioItems'))
    .toContainEqual({ type: 'ticket', pageInput: { limit: 24 } })
  await page.getByLabel('リセール可').check()
  await tile(page, 'owned-ticket').waitFor({ state: 'detached' })
  await tile(page, 'owned-ticket-resalable').waitFor()
  await page.getByLabel('リセール可').uncheck()
  await tile(page, 'owned-ticket').click()
  await copies(page).waitFor()
  await press(page, '閉じる')
  await page.getByLabel('リセール可').waitFor()
  // Closing the item refreshes the grid through another operation. The type ticket in its
  // variables shows that the filter survived the visit to the item.
  await expect
    .poll(() => sent.variablesOf('FetchNewPortfolioItems'))
    .toContainEqual({ type: 'ticket', pageInput: { limit: 24 } })

  await press(page, 'すべて')
  await tile(page, 'owned-wallpaper-print').waitFor()
  // The thirty-first tile lies beyond a page of 24, so it appears after scrolling has brought in
  // more. The poll below keeps turning the wheel until the count goes from 0 to 1.
  const far = tiles(page).nth(30)
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 2000)
      return far.count()
    })
    .toBe(1)
  // A trial click scrolls the tile into view without pressing it. Otherwise the real click could
  // scroll after the position was read, and the comparison at the end would fail.
  await far.click({ trial: true })
  const top = await page.evaluate(() => scrollY)
  await far.click()
  await copies(page).waitFor()
  // This answer is held back and not released in the test, so the far tile and the scroll position
  // have to come from what the app kept.
  await slowAnswer(page, 'FetchNewPortfolioItems')
  await press(page, '閉じる')
  await far.waitFor()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(top)
})

test('protecting asks first and marks page and tile; a refusal says why; unprotecting does not ask', async () => {
  const page = await openAs('fan', '/myOwnedItems')
  // Counts the icons on the tile. Compared with the count before protecting, other icons on the
  // tile do not matter.
  const marks = () => tile(page, 'owned-avatar-voice').locator('svg').count()
  await tile(page, 'owned-avatar-voice').waitFor()
  const unmarked = await marks()
  await tile(page, 'owned-avatar-voice').click()
  const sent = watchOperations(page)
  // With includeHidden the mark is found even while an open dialog hides the page behind it from
  // role queries, so the count of 0 after the refusal is meaningful.
  const mark = page.getByRole('img', { name: 'プロテクト', exact: true, includeHidden: true })

  await chooseInMenu(page, 'プロテクトに設定')
  // Set while the confirmation is open, so that the OK which follows meets the refusal.
  await control('graphql/fail', { field: 'protectUserItem', userMessage: 'ただいま変更できません' })
  await press(page, 'OK')
  await page.getByText('ただいま変更できません').waitFor()
  expect(await mark.count()).toBe(0)
  await doublePress(button(page, 'OK'))
  await mark.waitFor()
  // One send for the refused press and one for the double press. A double press that went out
  // twice would make three.
  expect(sent.count('ProtectUserItem')).toBe(2)

  // With the refresh held back, the additional mark on the tile has to come from the change made
  // on the item page.
  await slowAnswer(page, 'FetchNewPortfolioItems')
  await page.goBack()
  await expect.poll(marks).toBe(unmarked + 1)
  await page.goForward()
  // No OK follows, since unprotecting has to act straight from the menu. It also leaves the item
  // unprotected again.
  await chooseInMenu(page, 'プロテクトを解除')
  await mark.waitFor({ state: 'detached' })
})

test('avatar and background are kept, and only a refusal speaks of a trade', async () => {
  const page = await openItem('owned-avatar-silent')
  await press(page, 'アバターに設定')
  // Reads the stored avatar from the service and polls, because the press may return before the
  // change is stored.
  await expect
    .poll(() => askService('fan', '{ user { customProfile { avatarItem { id } } } }'))
    .toEqual({ user: { customProfile: { avatarItem: { id: 'owned-avatar-silent' } } } })

  await page.goto('/ownedItems/owned-wallpaper-sound')
  await press(page, '背景に設定する')
  await page.getByText('背景に設定しました').waitFor()
  // The reload drops what the page held in memory, so the button for removing has to come from the
  // stored setting.
  await page.reload()
  await press(page, '背景の設定を解除する')
  await page.getByText('背景の設定を解除しました').waitFor()

  await page.goto('/ownedItems/owned-wallpaper-traded')
  await press(page, '背景に設定する')
  await page.getByText('トレード取引中のアイテムは、設定できません。').waitFor()
  await press(page, 'OK')
  // The same press now fails for another reason. It has to end in an alert, and the dialog about a
  // trade must stay away.
  await serviceAway(page)
  await press(page, '背景に設定する')
  await page.getByRole('alert').waitFor()
  expect(await page.getByRole('dialog').count()).toBe(0)
})

/**
 * Stops at the confirmation. The OK that makes the code is left to the caller, who can arm a fault
 * or open another window first.
 */
async function askForCode(id: string) {
  const page = await openItem(id)
  await press(page, 'コンビニプリント')
  await button(page, 'QRコードを取得する').first().click()
  return page
}

/**
 * Accepts a code whose timer still shows six days and 23:50 or more, that is, up to ten minutes
 * after a start at seven days. 06日 23:59:30 matches and 06日 23:49:59 does not.
 */
async function expectFreshCode(page: Page) {
  await page
    .getByRole('timer')
    .getByText(/06日 23:5\d:\d\d/)
    .waitFor()
  expect(await page.getByRole('alert', { includeHidden: true }).count()).toBe(0)
}

test('a double press whose answer is lost makes one print code, beside a running and an expired one', async () => {
  const page = await askForCode('owned-wallpaper-print')
  const sent = watchOperations(page)
  await loseAnswer('generateWallpaperPrintQrcode')
  await doublePress(button(page, 'OK'))
  await press(page, '印刷をあとにする')
  await expectFreshCode(page)
  // The second press sends nothing, and after the lost answer the finished code is found without
  // another request to make one.
  expect(sent.count('GenerateWallpaperPrintQrcode')).toBe(1)
  // The two images belong to the running code and the new one. The expired code stands last and
  // carries its notice.
  expect(await page.getByRole('article').getByRole('img', { name: 'プリント用のQRコード' }).count()).toBe(2)
  await page.getByRole('article').last().getByText('※有効期限が切れています').waitFor()
})

test('a print code that is on its way is waited for after going back and in again', async () => {
  const page = await openAs('fan', '/myOwnedItems')
  await tile(page, 'owned-wallpaper-traded').click()
  const code = await slowAnswer(page, 'GenerateWallpaperPrintQrcode')
  for (const name of ['コンビニプリント', 'QRコードを取得する', 'OK']) await press(page, name)
  // Going back before the request was sent would leave nothing to wait for on the second visit.
  await code.asked
  await page.goBack()
  await tile(page, 'owned-wallpaper-traded').click()
  await press(page, 'コンビニプリント')
  // The disabled button shows that the new visit knows of the request made in the earlier one.
  await page.getByRole('button', { name: 'QRコードを取得する', disabled: true }).waitFor()
  code.release()
  await expectFreshCode(page)
})

test('a print code that another window has made is shown instead of the refusal', async () => {
  const id = 'hinata-collection-2-item-6'
  // Both windows stand at their confirmation before either makes a code. The loop then lets the
  // other window go first, so this page meets a code it had not known of.
  const [page, other] = [await askForCode(id), await askForCode(id)]
  for (const window of [other, page]) {
    await press(window, 'OK')
    await pressInDialog(window, '印刷をあとにする')
    await expectFreshCode(window)
  }
})

test('an item shows at once from its tile, and can be used once its files are known', async () => {
  const page = await openAs('fan', '/myOwnedItems')
  const answer = await slowAnswer(page, 'portfolio')
  await tile(page, 'owned-wallpaper-print').click()
  // While the answer is held back, the count of 3 is already shown, inside an inert part that
  // takes no input.
  await page.locator('main [inert]', { hasText: '所有数3' }).waitFor()
  answer.release()
  // The wait for the download begins before the press, so that a quick one is not missed.
  await Promise.all([page.waitForEvent('download'), press(page, 'ダウンロード')])
})

test('a wallpaper is saved as a file', async () => {
  const page = await openItem('owned-wallpaper-print')
  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'ダウンロード')])
  expect(await download.failure()).toBeNull()
})

test('a unit narrows the page, and only an answer without the holding is "not found"', async () => {
  const shirt = 'hinata-collection-1-item-24'
  const page = await openItem(`${shirt}?skuId=sku1-${shirt}`)
  await expect.poll(() => copies(page).textContent()).toBe('所有数2')
  await page.goto(`/ownedItems/${shirt}?skuId=none`)
  // An unknown unit does not make the item unknown: the page stays and counts 0 copies.
  await expect.poll(() => copies(page).textContent()).toBe('所有数0')
  await press(page, '配送')
  await expect.poll(() => pathOf(page)).not.toContain('ownedItems')

  const comeBack = await serviceAway(page)
  await page.goto('/ownedItems/hinata-collection-4-item-3')
  await page.getByRole('alert').waitFor()
  expect(await page.getByText('404').count()).toBe(0)
  // Only now can the service answer, and the alert gives way to 404 without a reload.
  await comeBack()
  await page.getByText('404').waitFor()
})

test('a magazine opens its reader from the back of its card, and again where it was left open', async () => {
  const itemId = 'hinata-collection-2-item-4'
  const page = await openItem(itemId)
  const sent = watchOperations(page)
  await press(page, 'カードを裏返す')
  await press(page, '再生')
  // The count leaves the page when the reader takes its place.
  await copies(page).waitFor({ state: 'detached' })
  await expect.poll(() => sent.count('ViewCollectionItem')).toBe(1)

  // Writes the record of a reader that was left open, which the app reads after the reload. It is
  // passed as an argument because the function runs in the browser and cannot see itemId.
  await page.evaluate(
    (record) => localStorage.setItem('CapacitorStorage.magazineHistory', record),
    JSON.stringify({ itemId, open: true }),
  )
  await page.reload()
  await page.locator('canvas').first().waitFor()
  // The header leaves with the guide; the keyboard brings it back.
  await page.keyboard.press('Tab')
  await press(page, '閉じる')
  await copies(page).waitFor()
})
