import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { login, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import { addPhoneBridge } from '../phoneBridge'
import { arrive, box, button, closed, group } from '../steps/page'

const { openAs, openPage } = openBrowser()

const settings = '/console/setting/account'
const profile = '/console/myProfile/edit'

const openLinkPage = async (page: Page) => {
  await button(group(page, 'テキストリンク'), '追加する').click()
  await box(page, 'リンク先URL').waitFor()
}
const linkPageGone = (page: Page) => box(page, 'リンク先URL').waitFor({ state: 'detached' })

async function typeIntoProfile(page: Page) {
  await moveTo(page, profile)
  await box(page, 'アーティスト名').fill('打ちかけ')
}

test('a step back closes a page over a form alone, and leaves nothing behind', async () => {
  const page = await openAs('artist', settings)
  await typeIntoProfile(page)
  await openLinkPage(page)
  await page.goBack()
  await linkPageGone(page)
  expect(await box(page, 'アーティスト名').inputValue()).toBe('打ちかけ')

  await openLinkPage(page)
  await press(page, '戻る')
  await linkPageGone(page)
  await openLinkPage(page)
  await page.reload()
  await box(page, 'アーティスト名').waitFor()
  await page.goBack()
  await arrive(page, settings)
})

test("the phone's own back button does the same", async () => {
  const page = await openPage('about:blank')
  await addPhoneBridge(page, { platform: 'android', permission: 'denied' })
  await page.goto('/login')
  await login(page, 'artist@example.com')
  await page.waitForURL('**/console/dashboard')
  const back = () => page.evaluate('phone.emit("backButton", { canGoBack: true })')
  const menu = page.getByRole('dialog', { name: 'メニュー' })
  await press(page, 'メニュー')
  await menu.waitFor()
  await back()
  await menu.waitFor({ state: 'detached' })
  await typeIntoProfile(page)
  await openLinkPage(page)
  await back()
  await linkPageGone(page)
  expect(await box(page, 'アーティスト名').inputValue()).toBe('打ちかけ')
  await back()
  await arrive(page, '/console/dashboard')
})

test('of several pages over each other the upper one goes first, and a link takes the place of the last', async () => {
  const gacha = `/artists/${'artist'.padEnd(28, '0')}/gachas/hinata-gacha-2`
  const page = await openAs('fan', '/home', { ...phone, reducedMotion: 'reduce' })
  await moveTo(page, gacha)
  await page.getByRole('button', { name: /^10回引く/ }).click()
  await press(page, '引く')
  await button(page, 'もう一度回す').waitFor()
  const result = pathOf(page)
  const covers = () => expect.poll(() => page.locator('.MuiModal-root:visible').count())
  const prize = page.getByRole('main').locator('button:has(img)').first()

  await prize.click()
  await press(page, '全画面で表示')
  await covers().toBe(2)
  await page.goBack()
  await covers().toBe(1)
  await page.goBack()
  await covers().toBe(0)
  expect(pathOf(page)).toBe(result)

  await prize.click()
  await press(page, '全画面で表示')
  await covers().toBe(2)
  await button(page, '閉じる').last().click()
  await covers().toBe(1)
  await page.goBack()
  await covers().toBe(0)
  expect(pathOf(page)).toBe(result)

  await prize.click()
  const comments = page.locator('a[href$="/comments"]')
  const path = (await comments.getAttribute('href'))!
  await comments.click()
  await arrive(page, path)
  await covers().toBe(0)
  await page.goBack()
  await arrive(page, result)
  await covers().toBe(0)
  await page.goBack()
  await arrive(page, gacha)
})

test('after a page over a page was closed by its cross, and its tab pressed, a step back leads to the page before', async () => {
  const threads = `/artists/${'kuma'.padEnd(28, '0')}/threads`
  const page = await openPage('/home')
  await moveTo(page, threads)
  await press(page, 'ヘルプ')
  await press(page, '閉じる')
  await closed(page)
  await page.getByRole('navigation').locator('[aria-current=page]').click()
  await page.goBack()
  await arrive(page, '/home')
})

test('a step back closes a page over the first one also after its tab was pressed', async () => {
  const page = await openPage(`/artists/${'kuma'.padEnd(28, '0')}/threads`)
  await page.getByRole('navigation').locator('[aria-current=page]').click()
  await press(page, 'ヘルプ')
  const key = await page.evaluate(() => history.state.key)
  await page.goBack()
  await closed(page)
  expect(await page.evaluate(() => history.state.key)).toBe(key)
  await button(page, 'ヘルプ').click({ trial: true })
})

test('what was closed over the first page of a tab holds up neither the page nor whoever leaves', async () => {
  const opener = await openPage('/home')
  const openTab = async () => {
    const [page] = await Promise.all([
      opener.context().waitForEvent('page'),
      opener.evaluate(
        (path) => void open(path, '_blank', 'noopener'),
        `/artists/${'kuma'.padEnd(28, '0')}/threads`,
      ),
    ])
    return page
  }
  const closeHelp = async (page: Page) => {
    await press(page, 'ヘルプ')
    await press(page, '閉じる')
    await expect.poll(() => page.evaluate(() => history.state?.covers)).toBe(1)
  }
  const page = await openTab()
  await closeHelp(page)
  await page.goBack()
  expect(await page.evaluate(() => [history.state?.covers, document.body.inert])).toEqual([undefined, false])

  // Also where a reload has forgotten how the tab began.
  const reloaded = await openTab()
  await closeHelp(reloaded)
  await reloaded.reload()
  await button(reloaded, 'ヘルプ').waitFor()
  await reloaded.goBack()
  expect(await reloaded.evaluate(() => [history.state?.covers, document.body.inert])).toEqual([
    undefined,
    false,
  ])

  const application = await openTab()
  const phone = await addPhoneBridge(application, { platform: 'android', permission: 'denied' })
  await application.reload()
  await closeHelp(application)
  await application.evaluate('phone.emit("backButton", { canGoBack: true })')
  await expect.poll(phone.calls).toContain('App.exitApp')
})
