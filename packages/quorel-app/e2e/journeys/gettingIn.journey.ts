/*
 * Drives a browser through signing up, logging in and signing out, by mail, Apple or X, and checks
 * where each path ends. The tests find things by their visible Japanese labels and mostly take an
 * awaited URL or text as proof. Order matters in them: a fault is prepared on the service before
 * the press that shall meet it, and operations are watched from before the action that sends them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, login, openBrowser, phone, press } from '../browser'
import { loseAnswer, watchOperations } from '../service'
import { linkApple, signedInWithX } from '../signedIn'
import { artistInvitation, codeFor, fillSignUp, newAddress, passTutorial } from '../steps/accounts'
import { button, see } from '../steps/page'

const { openPage, expectFault } = openBrowser()

/**
 * The wait for the popup starts before the press, since a window that opens during the press would
 * otherwise be missed. The click inside the popup is put off with setTimeout, so evaluate has
 * returned by the time the window goes away.
 */
async function choosePerson(page: Page, button: string, person: string) {
  const [popup] = await Promise.all([page.waitForEvent('popup'), press(page, button)])
  // The window closes at once, maybe before a click of the usual kind has ended.
  await popup
    .getByRole('button', { name: person })
    .evaluate((button: HTMLElement) => void setTimeout(() => button.click()))
}

test('a visitor signs up by mail, sees the tutorial and comes back with the password', async () => {
  const email = newAddress()
  const page = await openPage('/')
  await page.getByRole('link', { name: '新しくはじめる' }).click()
  await fillSignUp(page, email)

  await page.getByPlaceholder('認証コード').fill('wrong!')
  await press(page, '認証')
  await page.getByText('認証に失敗しました。').waitFor()

  // The code is used up and the account made, but the sign-in fails: the next try goes on from there.
  await page.getByPlaceholder('認証コード').fill(await codeFor(email))
  // The refusal is prepared after the wrong code was tried, so it meets the sign-in that follows
  // the right one. The second press sends the same code again without a new mail, and must still
  // reach the tutorial.
  await control('identity/refuseNext', { message: 'TOO_MANY_ATTEMPTS_TRY_LATER' })
  expectFault('signInWithPassword')
  await press(page, '認証')
  await page.getByText('リクエスト回数が多すぎます').waitFor()
  await press(page, '認証')

  await passTutorial(page)
  await page.waitForURL('**/home')
  // A step back from home must not show the finished tutorial again, so the address has to be
  // /home once more.
  await page.goBack()
  await page.waitForURL('**/home')

  const later = await openPage('/login?redirectUri=%2Fwallet')
  await login(later, email)
  await later.waitForURL('**/wallet')
})

test('an account that was made opens, even if the answer was lost', async () => {
  const email = newAddress()
  const page = await openPage('/signUp')
  await fillSignUp(page, email)
  await page.getByPlaceholder('認証コード').fill(await codeFor(email))
  // Prepared before the press, so the sign-up itself is stored while the page never hears of it.
  // The page has to find its way to the tutorial all the same.
  await loseAnswer('signupAsUser')
  await press(page, '認証')
  await page.waitForURL('**/tutorial')
})

/** A phone ends the page of a tab that nobody looks at without a word to it. */
async function dropTab(page: Page) {
  // The page is told that it is hidden, which is its last chance to put anything away. What
  // sessionStorage holds right after that event is all that outlives the tab.
  const kept = await page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: true })
    document.dispatchEvent(new Event('visibilitychange'))
    return JSON.stringify(sessionStorage)
  })
  // The script runs before the page's own scripts on the reload, so the app starts with the kept
  // entries in place. It is disposed of afterwards, or each later load would write the old entries
  // over newer ones.
  const restored = await page.addInitScript(
    (entries) => void Object.assign(sessionStorage, JSON.parse(entries)),
    kept,
  )
  await page.reload()
  await restored.dispose()
}

test('whose phone drops the tab while they read the mail only enters the password again', async () => {
  const email = newAddress()
  const page = await openPage('/signUp')
  await fillSignUp(page, email)
  const code = await codeFor(email)
  await page.getByPlaceholder('認証コード').waitFor()
  await dropTab(page)

  await page.getByPlaceholder('認証コード').fill(code)
  // Only the code and the password are typed here. The other fields of the sign-up have to come
  // from what the page kept, and the later login proves that the account got this password and
  // address.
  await page.getByLabel('パスワード', { exact: true }).fill('password1')
  await press(page, '認証')
  await passTutorial(page)

  const later = await openPage('/login')
  await login(later, email)
  await later.waitForURL('**/home')
})

test('a step back from the code brings the sign-up again, but for its password', async () => {
  const page = await openPage(artistInvitation)
  // The locators look their fields up anew at each use, so the same four serve before the step to
  // the code and after the way back. The match is exact because a label is otherwise also found as
  // part of a longer one.
  const fields = ['表示名', 'アカウントID', 'メールアドレス', 'パスワード'].map((name) =>
    page.getByLabel(name, { exact: true }),
  )
  const entered = ['新しい人', 'new_one', newAddress(), 'password1']
  for (const [index, field] of fields.entries()) await field.fill(entered[index]!)
  await press(page, '登録')
  await page.getByPlaceholder('認証コード').waitFor()
  await page.goBack()
  // Polled because the form may be filled a moment after it is drawn. The first three values must
  // return, while the password must be empty.
  await expect
    .poll(() => Promise.all(fields.map((field) => field.inputValue())))
    .toEqual([...entered.slice(0, 3), ''])
})

test('a tab never goes on as somebody who has signed out in another', async () => {
  const first = await openPage('/mailRegister', { ...phone, ...(await signedInWithX('x-sora')) })
  // A page of the same context shares cookies and localStorage with the first, as two tabs of one
  // browser do. The first tab is not touched again: it must notice the sign-out by itself and keep
  // its own address as the place to return to.
  const second = await first.context().newPage()
  await second.goto('/mailRegister')
  await press(second, 'ログアウト')
  await second.waitForURL('**/top')
  await first.waitForURL('**/login?redirectUri=%2FmailRegister')
})

test('a sign-up that an item page asked for ends at that item', async () => {
  const email = newAddress()
  // The address decodes to /artists/1/collections and has to survive both the code step and the
  // tutorial.
  const page = await openPage('/signUp?redirectUri=%2Fartists%2F1%2Fcollections')
  await fillSignUp(page, email)
  await page.getByPlaceholder('認証コード').fill(await codeFor(email))
  await press(page, '認証')
  await passTutorial(page)
  await page.waitForURL('**/artists/1/collections')
})

test('a login never leads off the site, and a wrong password is told', async () => {
  // The value decodes to //evil.example, which starts with a slash like a path but is read by
  // browsers as another host. The login must therefore end at /home. The wrong password comes
  // first, so the second try also shows that the form can be used again.
  const page = await openPage('/login?redirectUri=%2F%2Fevil.example')
  expectFault('signInWithPassword')
  await login(page, 'fan@example.com', 'wrong-password')
  await page.getByText('メールアドレスまたはパスワードが違います').waitFor()
  await login(page)
  await page.waitForURL('**/home')
})

test('Apple and X open an account; the tokens of X wait for an address', async () => {
  const apple = await openPage('/signUp')
  await choosePerson(apple, 'Appleで登録', 'Rin')
  await passTutorial(apple)
  await apple.waitForURL('**/home')

  const withAddress = await openPage('/signUp')
  const sent = watchOperations(withAddress)
  await choosePerson(withAddress, 'Xで登録', 'Aoi')
  await withAddress.waitForURL('**/tutorial')
  // The operation may be sent after the address has changed, hence the poll.
  await expect.poll(sent.names).toContain('saveOauthToken')

  const without = await openPage('/login')
  const sentWithout = watchOperations(without)
  await choosePerson(without, 'Xでログイン', 'Sora')
  await without.waitForURL('**/home')
  // Both stores are joined into one string, so it does not matter which of them holds the tokens.
  // Waiting for the secret to appear also gives the check below its meaning: by then the tokens
  // are kept, and still nothing was sent.
  const stored = () => without.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))
  await expect.poll(stored).toContain('x-sora-secret')
  expect(sentWithout.names()).not.toContain('saveOauthToken')
})

test('an artist comes to the console with the password, and home through Apple', async () => {
  await linkApple('yoru_radio', 'apple-hidden')
  const apple = await openPage('/login')
  await choosePerson(apple, 'Appleでログイン', 'hidden@example.com')
  await apple.waitForURL('**/home')

  const mail = await openPage('/login')
  await login(mail, 'yoru_radio@example.com')
  await mail.waitForURL('**/console/dashboard')
})

test("a guest's belongings move once to the account that signs in", async () => {
  const guest = { name: 'CapacitorStorage.anonymousUser', value: '{"uid":"guest1","displayName":"Guest"}' }
  const page = await openPage('/login')
  // localStorage belongs to an origin, so the guest can be written only once a page of the app is
  // open, and before the login that has to find it.
  await page.evaluate(({ name, value }) => localStorage.setItem(name, value), guest)
  const sent = watchOperations(page)
  await login(page)
  await page.waitForURL('**/home')
  // The guest's entry must be gone after the move, or a later login could move it again. The count
  // then shows that one request was enough.
  await expect.poll(() => page.evaluate((name) => localStorage.getItem(name), guest.name)).toBeNull()
  expect(sent.count('linkAnonymousAccount')).toBe(1)
})

test('a guest who logs in is asked for what their membership still needs', async () => {
  const page = await openPage('/artists/mizuki0000000000000000000000/store/items/store-fees')
  await press(page, 'カートに追加')
  await see(page, 'カートを見る')
  await page.goto('/login')
  await login(page, 'member@example.com')
  await button(page, '入力する').waitFor()
})

test('a visitor whose guest account is gone reads of no error, and fills a cart with the first press', async () => {
  for (const fault of ['400', '401']) expectFault(fault)
  const item = '/artists/mizuki0000000000000000000000/store/items/store-fees'
  const page = await openPage(item)
  // Waits for success or error, whichever comes, so a failure shows at once instead of as a
  // timeout. The count then tells which of the two it was.
  const addToCart = async () => {
    await press(page, 'カートに追加')
    await see(page, /カートを見る|原因不明なエラー/)
    expect(await page.getByText('カートを見る').count()).toBe(1)
  }
  await addToCart()
  // Deletes the guest's account with the token that Firebase keeps in localStorage. The browser
  // still holds its session and learns of the loss only when it next uses it.
  await page.evaluate(async () => {
    const { stsTokenManager } = JSON.parse(localStorage['firebase:authUser:local:[DEFAULT]'])
    const body = JSON.stringify({ idToken: stsTokenManager.accessToken })
    await fetch('/identitytoolkit.googleapis.com/v1/accounts:delete', { method: 'POST', body })
  })

  let release = () => {}
  // A promise runs its function at once, so release is already the real one when the route below
  // is set.
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  // GraphQL requests are held back, so the page stays in the state between the refused session and
  // its first data.
  await page.route('**/local/graphql', (route) => released.then(() => route.fallback()))
  const refused = page.waitForResponse((response) => response.status() === 400)
  await page.goto('/home')
  await refused
  // A count does not wait, so an error gets a second to appear before its absence is checked.
  await new Promise((resolve) => setTimeout(resolve, 1000))
  expect(await page.getByText('エラー').count()).toBe(0)
  release()
  await see(page, 'イベント情報')
  await page.goto(item)
  await addToCart()
})
