/*
 * Signs in to the application with a scripted phone bridge in place and checks what it does with
 * notification permission, device tokens, tapped notifications, an outdated version and a link
 * that starts it. The tests begin with signInOnPhone, which hands back the page, a handle on the
 * phone and a recorder of the operations sent. Through the handle a test taps a notification or
 * changes the phone's behaviour, then compares the plugin calls and the operations with what the
 * page shows.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, expectFault, login, openBrowser, pathOf, press } from '../browser'
import { addPhoneBridge, type PhoneScript } from '../phoneBridge'
import { watchOperations } from '../service'

const { openPage } = openBrowser()

const permissionScreen = (page: Page) => page.getByRole('dialog', { name: /通知を許可すると/ })
const tab = (page: Page, name: string) => page.locator('.bottomNavigation').getByText(name, { exact: true })

/**
 * The page stays blank until the bridge and the recorder are attached, so the application's first
 * load already runs with both. The wait accepts two landing pages because the helper signs in fans
 * and an artist.
 */
async function signInOnPhone(script: Partial<PhoneScript>, email = 'fan@example.com') {
  const page = await openPage('about:blank')
  const phone = await addPhoneBridge(page, script)
  const sent = watchOperations(page)
  await page.goto('/login')
  await login(page, email)
  await page.waitForURL(/\/(home|console\/dashboard)$/)
  return { page, phone, sent }
}

test('the permission screen leads to the question and the token; a tap navigates once, however often it registered', async () => {
  const { page, phone, sent } = await signInOnPhone({ permission: 'prompt' })
  await permissionScreen(page).waitFor()
  await tab(page, '通知').waitFor()
  // Being visible doesn't show that the dialog lies on top. This asks which element is topmost
  // near the upper and lower edge at x 195; a bar drawn above the screen at either point makes it
  // false.
  const coversBars = await permissionScreen(page).evaluate((screen) =>
    [20, 820].every((y) => screen.contains(document.elementFromPoint(195, y))),
  )
  expect(coversBars).toBe(true)
  expect(await phone.calls()).not.toContain('PushNotifications.requestPermissions')
  await press(page, '次へ')
  await expect.poll(() => sent.variablesOf('addRegistrationToken')).toEqual([{ token: 'device-token' }])

  // Odd rounds open 通知 and even ones イベント, and each change registers the token once more: the
  // count goes from 1 to 11 and the last page is イベント.
  for (let change = 1; change <= 10; change++) {
    await tab(page, change % 2 ? '通知' : 'イベント').click()
    await expect.poll(() => sent.count('addRegistrationToken')).toBe(1 + change)
  }
  expect(await permissionScreen(page).count()).toBe(0)
  // After eleven registrations one listener is left. A listener added per page would appear here
  // as a repeated name.
  expect((await phone.listeners()).filter((name) => /registration|push/.test(name))).toEqual([
    'pushNotificationActionPerformed',
  ])
  expect(await phone.calls()).toEqual(
    expect.arrayContaining(['Badge.clear', 'PushNotifications.removeAllDeliveredNotifications']),
  )

  // One step back must reach the events page. Had the tap navigated twice, that step would still
  // end on the notification.
  await phone.tap({ id: 'notification-3' })
  await page.getByRole('heading', { name: '商品を発送しました' }).waitFor()
  await page.goBack()
  await page.waitForURL('/campaign-events')

  // Eleven registrations so far, one for the page that the tap opened and one for the way back
  // make 13.
  await expect.poll(() => sent.count('addRegistrationToken')).toBe(13)
  await phone.tap({ type: 'official', link: 'https://example.com/news' })
  await expect.poll(phone.calls).toContain('Browser.open https://example.com/news')
  expect(pathOf(page)).toBe('/campaign-events')
  await phone.tap({ type: 'official', link: 'javascript:console.error("ran")' })
  await page.waitForURL('/home')
})

test('on Android a failed registration is reported once, and the next page registers again', async () => {
  expectFault('no play services')
  const { page, phone, sent } = await signInOnPhone({ platform: 'android', permission: 'granted' })
  await expect.poll(() => sent.count('addRegistrationToken')).toBeGreaterThan(0)
  expect(await phone.calls()).toContain('LocalNotifications.checkPermissions')

  let reports = 0
  page.on('console', (message) => void (message.text().includes('no play services') && reports++))
  await phone.change({ registrationError: 'no play services' })
  await tab(page, '通知').click()
  await expect.poll(() => reports).toBe(1)
  // Read after the failed attempt was reported, so a higher count can only come from the page
  // opened next.
  const before = sent.count('addRegistrationToken')
  await tab(page, 'イベント').click()
  await expect.poll(() => sent.count('addRegistrationToken')).toBeGreaterThan(before)
  expect(reports).toBe(1)
})

test('the permission screen keeps off the sign-in pages', async () => {
  const { page, phone } = await signInOnPhone({ permission: 'prompt' })
  await permissionScreen(page).waitFor()
  await page.goto('/tutorial')
  // A page that hasn't drawn yet also has no dialog, so an image must appear before the zero below
  // means anything.
  await page.locator('img').first().waitFor()
  await expect.poll(phone.calls).toContain('PushNotifications.checkPermissions')
  expect(await permissionScreen(page).count()).toBe(0)
})

test('a version that is too old shows a notice over everything, which nothing closes', async () => {
  const { page } = await signInOnPhone({})
  await control('graphql/bonusDays', { daily: 2 })
  await addPhoneBridge(page, { version: '0.9.12' })
  // The store opens in a page of its own, which a route on this page wouldn't cover; hence the
  // route on the context. The empty body keeps the test off the network.
  await page.context().route('https://apps.apple.com/**', (route) => route.fulfill({ body: '' }))
  await page.reload()
  const update = page.getByText('アップデートする')
  await update.waitFor()
  await page.getByText('GETする').waitFor()
  await page.keyboard.press('Escape')
  await page.mouse.click(10, 10)
  // The wait for the new page starts together with the click, or the event could be missed.
  // Playwright clicks only what receives the pointer, so this also shows that the bonus prompt
  // doesn't cover the notice.
  const [store] = await Promise.all([page.context().waitForEvent('page'), update.click()])
  await store.waitForURL(/apps\.apple\.com/)
  expect(await update.isVisible()).toBe(true)
})

test('a link that starts the application opens its page, for an artist too', async () => {
  const { page } = await signInOnPhone({}, 'artist@example.com')
  await addPhoneBridge(page, { openedLink: 'https://link.example/campaign-events?x=1' })
  // The start is at the root, so the path checked below has to come from the opened link.
  await page.goto('/')
  await tab(page, 'イベント').waitFor()
  expect(pathOf(page)).toBe('/campaign-events')
})
