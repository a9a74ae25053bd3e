/*
 * Checks what becomes of typed text when a login, another window, a step in the history or a new
 * release comes between typing and sending. The tests type first, then cause the interruption
 * through the service, a second page of the same browser context or the file server, and finally
 * read the field again. Pages of one context share localStorage, which is how a sign-in in one
 * reaches the other. Expected faults are announced with expectFault before the step that causes
 * them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { expectFault, login, moveTo, openBrowser, phone, press } from '../browser'
import { buildApplication } from '../build'
import { failFile, release } from '../server'
import { askService, watchOperations } from '../service'
import { type AccountName, endSessionsOf, signedIn } from '../signedIn'
import { arrive, button, giveFile, inDialog, see } from '../steps/page'
import { leaveToCreateWallet } from '../wallets'

const { openAs, openPage } = openBrowser()

const thread = '/threads/hinata-thread-1'
const storeItem = '/artists/mizuki0000000000000000000000/store/items/store-variants'
/**
 * Runs inside the page through page.evaluate, so it can use nothing from this module but its
 * argument. The browser's resource timings tell whether a file has already been loaded.
 */
const hasFetched = (file: string) =>
  performance.getEntriesByType('resource').some(({ name }) => name.includes(file))
const comment = (page: Page) => page.getByPlaceholder('コメントを入力')

/** Somebody else signs in in another window of the same browser. */
async function signInElsewhere(page: Page, account: AccountName) {
  const { session } = await signedIn(account)
  const other = await page.context().newPage()
  // A plain file of the same origin gives access to the shared localStorage, so the session is in
  // place before the app starts on the next address.
  await other.goto('/robots.txt')
  await other.evaluate(({ key, user }) => localStorage.setItem(key, user), session)
  await other.goto('/setting')
  // The logout button shows that the app has taken up the session. Closing the window earlier
  // could leave the change half made.
  await see(other, 'ログアウト')
  await other.close()
}

test.each([
  ['trader', ''],
  ['collector', '打ちかけのコメント'],
] as const)(
  'whom the service has signed out while they wrote: what %s finds after the login',
  async (next, found) => {
    expectFault('400')
    const page = await openAs('collector', thread)
    await comment(page).fill('打ちかけのコメント')
    // The session ends after the typing and without the page's knowledge, so it is the press on
    // send that runs into the refusal.
    await endSessionsOf('collector')
    await button(page, '送信').click()
    await page.waitForURL('**/login?redirectUri=*')
    await login(page, `${next}@example.com`)
    await arrive(page, thread)
    // inputValue reads once and does not wait for a value, so the thread has to be on the page
    // first.
    await see(page, 'コメント')
    expect(await comment(page).inputValue()).toBe(found)
  },
)

test.each([
  ['artist', '/console/posts/create/text', 'content', '投稿する'],
  ['fan', '/setting/deliveryInfo', 'line2', '登録'],
] as const)(
  'signed out by the service, %s is led to the login by %s, and goes on where they were',
  async (account, path, field, send) => {
    expectFault('400')
    const page = await openAs(account, path)
    const text = page.locator(`[name=${field}]`)
    // The address is there once its record has come.
    if (account === 'fan') await expect.poll(() => page.locator('[name=line1]').inputValue()).toBeTruthy()
    await text.fill('打ちかけ')
    await endSessionsOf(account)
    await press(page, send)
    // The artist's form asks back in a dialog whose button has the same name, so a second click is
    // needed before the request goes out.
    if (account === 'artist') await inDialog(page, send).click()
    await page.waitForURL('**/login?redirectUri=*')
    await login(page, `${account}@example.com`)
    await arrive(page, path)
    await expect.poll(() => text.inputValue()).toBe('打ちかけ')
  },
)

test.each(['a login that the service asks for', 'steps back and forward'])(
  'after %s, a form asks before it replaces what another device has stored',
  async (way) => {
    // The length of the title sets the two runs apart, "打ちかけ 33" and "打ちかけ 22", so neither finds
    // its own line already stored by the other.
    const typed = `打ちかけ ${way.length}`
    const page = await openAs('fan', '/setting/account')
    const line = page.locator('[name=line1]')
    // Changes the address directly at the service, as another device would, so the open form has
    // an outdated record behind it.
    const moveElsewhere = () =>
      askService('fan', 'mutation ($to: UserDeliveryInput!) { updateUserDeliveryInfo(inputs: $to) { id } }', {
        to: { address: { postalCode: '5300001', prefecture: '大阪府', city: '大阪市', line1: '新居 1-1' } },
      })
    const stored = async () =>
      (await askService<{ user: { address: object } }>('fan', '{ user { address { line1 } } }')).user.address

    // The form is reached by its link and not by its address, so the history holds a page to step
    // back to.
    await page.locator('a[href="/setting/deliveryInfo"]').click()
    await expect.poll(() => line.inputValue()).toBeTruthy()
    await line.fill(typed)
    if (way.startsWith('a login')) {
      expectFault('400')
      await endSessionsOf('fan')
      await moveElsewhere()
      await press(page, '登録')
      await page.waitForURL('**/login?redirectUri=*')
      await login(page)
    }
    // The first time the new address comes behind the form, the second time it is known already.
    else
      for (const _ of [1, 2]) {
        await page.goBack()
        await line.waitFor({ state: 'detached' })
        await moveElsewhere()
        // Set up before the step forward, or the answer with the new address could arrive unseen.
        // Waiting for it makes sure that the form had the chance to overwrite the typed line.
        const news = page.waitForResponse(async (answer) => (await answer.text()).includes('新居 1-1'))
        await page.goForward()
        await news
      }
    await expect.poll(() => line.inputValue()).toBe(typed)
    await press(page, '登録')
    // The first press asks and stores nothing, which the service confirms with the other device's
    // line. Pressing again is the consent, and then the typed line replaces it.
    await see(page, 'ほかの画面で変更された項目があります')
    expect(await stored()).toMatchObject({ line1: '新居 1-1' })
    await press(page, '登録')
    await expect.poll(stored).toMatchObject({ line1: typed })
  },
)

test.each(['a window', 'one that hears too late of the others'])(
  'a sign-in that ends in another takes no text from %s',
  async (which) => {
    expectFault('400')
    const page = await openAs('artist', '/robots.txt')
    if (which !== 'a window')
      await page.addInitScript(() => Reflect.deleteProperty(BroadcastChannel.prototype, 'onmessage'))
    await page.goto(notice)
    await titleOf(page).fill('書きかけのお知らせ')
    const other = await page.context().newPage()
    await other.goto('/console/dashboard')
    await endSessionsOf('artist')
    // The reload lets the other window find out that the session is over. The writing page does
    // nothing itself and is still led to the login.
    await other.reload()
    await page.waitForURL('**/login?redirectUri=*')
    await login(page, 'artist@example.com')
    await expect.poll(() => titleOf(page).inputValue()).toBe('書きかけのお知らせ')
  },
)

test('a step back keeps the hours of a pickup, which are no fields of their form', async () => {
  const event = '/console/events/hinata-event-2'
  const page = await openAs('artist', event)
  await moveTo(page, `${event}/collections/hinata-collection-3/receiveTime/edit`)
  const capacity = page.getByPlaceholder('200').first()
  await capacity.fill('77')
  await page.goBack()
  // The field must be gone before the step forward, otherwise the 77 could come from a form that
  // was never taken down.
  await capacity.waitFor({ state: 'detached' })
  await page.goForward()
  await expect.poll(() => capacity.inputValue()).toBe('77')
})

test('what X sends back is for the account that asked', async () => {
  const page = await openAs('fan', '/setting/integrations')
  await page.getByRole('button', { name: /twitter/ }).click()
  const account = page.getByRole('button', { name: /@/ }).first()
  await account.waitFor()
  await signInElsewhere(page, 'trader')
  // Watching starts after the other account has signed in. The empty list of mutations then means
  // that nothing was linked, neither for the fan nor for the trader.
  const sent = watchOperations(page)
  await account.click()
  await see(page, '別のアカウントで始めた手続き')
  await expect.poll(() => page.getByRole('button', { name: /twitter/ }).isEnabled()).toBe(true)
  expect(sent.mutations()).toEqual([])
})

test('a wallet that is made while somebody else signs in is not theirs', async () => {
  const page = await openAs('new', '/wallet')
  await press(page, '連携する')
  await leaveToCreateWallet(page)
  await signInElsewhere(page, 'trader')
  await press(page, '続ける')
  await see(page, '別のアカウントで始めた手続き')
  // Neither the address nor the storage may keep anything of the wallet, or the account now signed
  // in could pick it up.
  expect(await page.evaluate(() => [location.hash, localStorage.getItem('auth_store')])).toEqual(['', null])
})

test('a late renewal for somebody who has gone leaves the login as it is', async () => {
  const page = await openPage('/robots.txt')
  const { session } = await signedIn('fan')
  // Within this test the name hides the imported release. The promise's executor runs at once, so
  // the empty function is replaced before anybody can call it.
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route('**/securetoken.googleapis.com/**', async (route) => {
    await released
    await route.fallback()
  })
  await page.evaluate(({ key, user }) => {
    const stored = JSON.parse(user)
    // The time is in milliseconds since 1970, so 1 is long past and the app has to renew the
    // token, a request that the route above holds back.
    stored.stsTokenManager.expirationTime = 1
    localStorage.setItem(key, JSON.stringify(stored))
  }, session)
  await page.goto('/setting')
  await press(page, 'ログアウト')
  await page.goto('/login')
  await page.getByLabel('メールアドレス').fill('hana@example.com')
  release()
  // There is no event for nothing happening, so the test gives the late answer time to do harm. A
  // reload or redirect would have emptied the field.
  await new Promise((resolve) => setTimeout(resolve, 1500))
  expect(await page.getByLabel('メールアドレス').inputValue()).toBe('hana@example.com')
})

test('a visitor who becomes a guest in another tab goes on with their sign-up', async () => {
  const page = await openPage('/signUp')
  await page.getByLabel('ニックネーム').fill('あおい')
  const other = await page.context().newPage()
  await other.goto(storeItem)
  await press(other, 'カートに追加')
  await button(other.getByRole('dialog'), 'ミモザ').click()
  await inDialog(other, 'カートに追加').click()
  await see(other, 'カートを見る')
  // Filling a cart creates a guest account, and its entry in the shared storage is what the
  // sign-up tab notices. The pause after it leaves that tab time to react.
  await expect.poll(() => page.evaluate(() => localStorage['firebase:authUser:local:[DEFAULT]'])).toBeTruthy()
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(await page.getByLabel('ニックネーム').inputValue()).toBe('あおい')
})

const notice = '/console/officialInformations/create'
const titleOf = (page: Page) => page.locator('[name=title]')

test('a finished form is sent though its release is no longer there', async () => {
  for (const fault of ['404', 'Failed to fetch']) expectFault(fault)
  const page = await openAs('artist', notice)
  await titleOf(page).fill('新しいお知らせ')
  // The dialog's code must have been fetched ahead. Were the release exchanged earlier, the dialog
  // could not open and the test would meet another case.
  await expect.poll(() => page.evaluate(hasFetched, 'ConfirmDialog')).toBe(true)
  release(await buildApplication({ QUOREL_BUILD_ID: 'next' }))
  await press(page, '公開する')
  await inDialog(page, '公開する').click()
  await see(page, '新しいお知らせ')
  await arrive(page, '/console/officialInformations')
  // The list's code is gone too: what is said comes again after its reload.
  await see(page, '公開しました')
  // The navigation type proves that the page loaded itself anew, so the message seen above has
  // outlived a reload.
  expect(await page.evaluate(() => performance.getEntriesByType('navigation')[0]?.toJSON().type)).toBe(
    'reload',
  )
})

/** The plugins call all their files alike. */
async function hasFetchedSharing() {
  // The pattern finds names such as "/web-1a.js" and "/web.js". As several files may match, their
  // contents are searched for canShare.
  const files = performance.getEntriesByType('resource').filter(({ name }) => /\/web[.-]/.test(name))
  const codes = await Promise.all(files.map(async ({ name }) => (await fetch(name)).text()))
  return codes.some((code) => code.includes('canShare'))
}

test('a page is shared though its release is no longer there', async () => {
  for (const fault of ['404', 'Failed to fetch']) expectFault(fault)
  const permissions = ['clipboard-read', 'clipboard-write']
  const page = await openPage('/collections/hinata-collection-1', { ...phone, permissions })
  await expect.poll(() => page.evaluate(hasFetchedSharing)).toBe(true)
  const fault = failFile('/assets/', 404)
  await press(page, 'シェア')
  await see(page, 'リンクをコピーしました')
  // Ends the ordered failure, so that it does not reach into the next test.
  fault.times = 0
})

test('a page that lacks its code asks for the reload, and keeps what was typed', async () => {
  const fault = failFile('ConfirmDialog', 404)
  expectFault('404')
  const page = await openAs('artist', notice)
  await titleOf(page).fill('書きかけのお知らせ')
  await press(page, '公開する')
  await see(page, '新しいバージョンがあります')
  expect(await titleOf(page).inputValue()).toBe('書きかけのお知らせ')
  // The file is available again before the reload is pressed. The typed title has to survive that
  // reload, and the dialog opens this time.
  fault.times = 0
  await press(page, '再読み込み')
  await expect.poll(() => titleOf(page).inputValue()).toBe('書きかけのお知らせ')
  await press(page, '公開する')
  await inDialog(page, '公開する').waitFor()
})

test('a picture that cannot be drawn is refused where it is chosen', async () => {
  const page = await openAs('fan', '/myProfile/edit')
  const opener = page.getByRole('button', { name: /プロフィール画像/ }).first()
  const whole = await page.screenshot()
  // The first file has nothing but a HEIC type mark, the second is a real PNG that breaks off
  // after 3000 bytes. Its beginning is valid, so a look at the name or the header would not be
  // enough to refuse it.
  for (const [name, bytes] of [
    ['photo.heic', Buffer.from('....ftypheic....')],
    ['cut.png', whole.subarray(0, 3000)],
  ] as const) {
    await giveFile(opener, name, bytes)
    await see(page, 'このファイルは読み込めません')
  }
  await giveFile(opener, 'whole.png', whole)
  await page.getByText('このファイルは読み込めません').waitFor({ state: 'detached' })
})
