import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, login, openBrowser, press } from '../browser'
import { balanceOf, watchOperations } from '../service'
import { endSessionsOf } from '../signedIn'
import { ageToken } from '../steps/accounts'

const { openAs, openPage, expectFault } = openBrowser()

const onDevice = (page: Page) => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))
const ofTheFan = /User:fan0|fan@example|the fan's draft/

/** The fan on the home, with a stored copy, a draft and a chosen language on the device. */
async function openAsFan() {
  const page = await openAs('fan', '/home')
  await page.waitForFunction(() => localStorage['CapacitorStorage.dataCache']?.includes('User:fan0'))
  await page.evaluate(() => {
    localStorage['CapacitorStorage.inputBusiness'] = JSON.stringify({ line1: "the fan's draft" })
    localStorage['CapacitorStorage.lang'] = 'ja-JP'
  })
  return page
}

async function expectNothingOfTheFan(page: Page) {
  const stored = await onDevice(page)
  expect(stored).not.toMatch(ofTheFan)
  expect(stored).toContain('ja-JP')
}

test('a fan stays signed in after a reload', async () => {
  const page = await openAs('fan', '/login')
  await page.waitForURL('**/home')
  await page.goto('/login')
  await page.waitForURL('**/home')
})

test('an artist reaches the console, which a fan has not', async () => {
  const artist = await openAs('artist', '/home')
  await artist.waitForURL('**/console/dashboard')
  await artist.reload()
  await artist.getByRole('heading').first().waitFor()

  const fan = await openAs('fan', '/console/dashboard')
  await fan.getByText('404 Not Found').waitFor()
})

test('when the service ends a session, the next one finds nothing of its user', async () => {
  const page = await openAsFan()
  expectFault('accounts:lookup')
  // The home would still ask, and take the refusal with it.
  await page.goto('/robots.txt')
  await control('identity/refuseNext', { message: 'USER_DISABLED' })
  await page.goto('/setting')
  await page.getByText('無効').waitFor()
  await page.waitForURL('**/login?redirectUri=%2Fsetting')
  await expectNothingOfTheFan(page)

  await login(page, 'new@example.com')
  await page.waitForURL('**/setting')
  await page.waitForFunction(() => localStorage['CapacitorStorage.dataCache']?.includes('User:newFan0'))
  await expectNothingOfTheFan(page)
})

test('who signs up anew while signed in finds nothing of the former account', async () => {
  const email = `${crypto.randomUUID()}@example.com`
  const page = await openAsFan()
  await page.goto('/signUp')
  await page.getByLabel('ニックネーム').fill('あおい')
  await login(page, 'new@example.com')
  await page.getByText('このメールアドレスは既に使われています。').waitFor()
  await login(page, email)
  await page.getByPlaceholder('認証コード').waitFor()
  const { code } = await control<{ code: string }>('graphql/code', { to: email })
  await page.getByPlaceholder('認証コード').fill(code)
  await page.keyboard.press('Enter')
  await page.waitForURL('**/tutorial')
  await page.waitForFunction(() => localStorage['CapacitorStorage.dataCache']?.includes('User:'))
  await expectNothingOfTheFan(page)
})

test("a visitor's tab follows a sign-in in another", async () => {
  const first = await openPage('/top')
  await first.getByRole('link', { name: '新しくはじめる' }).waitFor()
  const second = await first.context().newPage()
  await second.goto('/login')
  await login(second, 'fan@example.com')
  await first.waitForURL('**/home')
})

test('a window that hears nothing of the others sells nothing in the name of somebody who has gone', async () => {
  const before = [await balanceOf('fan'), await balanceOf('trader')]
  const page = await openAs('fan', '/robots.txt')
  const operations = watchOperations(page)
  await page.addInitScript(() => {
    Reflect.deleteProperty(BroadcastChannel.prototype, 'onmessage')
    addEventListener('storage', (event) => event.stopImmediatePropagation(), { capture: true })
  })
  await page.goto('/wallet/prepaidPoint/charge')
  await page.getByText('¥550', { exact: true }).click()
  const question = page.getByRole('button', { name: '購入する' })
  await question.waitFor()
  // With the last thing that it asks by itself, the page would find out before the press.
  await expect.poll(() => operations.count('LoginBonusModal')).toBe(1)

  const other = await page.context().newPage()
  await other.goto('/setting')
  await other.getByText('ログアウト').click()
  await other.getByRole('link', { name: 'ログイン' }).click()
  await login(other, 'trader@example.com')
  await other.waitForURL('**/home')

  await question.click()
  await question.waitFor({ state: 'detached' })
  await page.getByRole('status').getByText(String(before[1])).waitFor()
  expect([await balanceOf('fan'), await balanceOf('trader')]).toEqual(before)
})

test('in the oldest browsers a visitor signs in and returns to the page they came from', async () => {
  const page = await openPage('/top')
  await page.addInitScript(() => {
    for (const newer of ['canParse', 'parse']) Reflect.deleteProperty(URL, newer)
  })
  await page.goto('/setting')
  await login(page, 'fan@example.com')
  await page.waitForURL('**/setting')
  await page.getByText('ログアウト').waitFor()
})

test('a fan whose device is full is still asked for in their name once their token has ended', async () => {
  const page = await openAs('fan', '/robots.txt')
  await ageToken(page)
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError')
    }
  })
  expectFault('QuotaExceededError')
  await page.goto('/wallet')
  await page.getByText((await balanceOf('fan')).toLocaleString('en'), { exact: true }).waitFor()
})

test('whose sign-in has ended elsewhere reads of nothing else as they fill their cart', async () => {
  const page = await openAs('fan', '/artists/mizuki0000000000000000000000/store/items/store-fees')
  const addToCart = page.getByRole('button', { name: 'カートに追加' })
  await addToCart.click({ trial: true })
  expectFault('400')
  await endSessionsOf('fan')
  await addToCart.click()
  await page.waitForURL('**/login?redirectUri=*')
  // Messages wait for each other: the first one counts.
  expect(await page.getByRole('alert').first().textContent()).toContain('認証の有効期限が切れました')
})

test.each([
  { status: 401 },
  { status: 400, json: { errors: [{ message: 'Expired', extensions: { code: 'UNAUTHENTICATED' } }] } },
])('a token that is refused with status $status is renewed', async (refusal) => {
  const page = await openAs('fan', '/robots.txt')
  let isRenewed = false
  await page.route('**/securetoken*/**', (route) => {
    isRenewed = true
    return route.fallback()
  })
  await page.route('**/local/graphql', (route) =>
    isRenewed || !route.request().headers().authorization ? route.fallback() : route.fulfill(refusal),
  )
  expectFault(String(refusal.status))
  await page.goto('/wallet')
  await page.getByText((await balanceOf('fan')).toLocaleString('en'), { exact: true }).waitFor()
})

test('a browser that refuses its storage keeps a sign-in for the visit, and sells', async () => {
  const page = await openPage('/top')
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Denied', 'SecurityError')
    }
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB'])
      Object.defineProperty(window, name, { get: refuse })
  })
  await page.goto('/login?redirectUri=/wallet')
  await login(page)
  await page.locator('a[href="/wallet/prepaidPoint/charge"]').click()
  await page.getByText('¥550', { exact: true }).click()
  await press(page, '購入する')
  await page.getByText('500ポイントの購入が完了しました。').waitFor()
})
