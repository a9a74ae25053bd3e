import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, login, moveTo, openBrowser, pathOf, phone, press } from '../browser'
import { slowAnswer, watchOperations } from '../service'
import { signedInWithX } from '../signedIn'
import { codeFor, enterCode, newAddress, signOut } from '../steps/accounts'
import { button, follow, giveFile } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

const stored = (page: Page, key: string) =>
  page.evaluate((key) => [localStorage[`CapacitorStorage.${key}`], sessionStorage[`secure.${key}`]], key)

async function signUpByKeyboard(page: Page, ...texts: string[]) {
  await page.getByLabel('表示名').focus()
  for (const [index, text] of texts.entries()) {
    if (index) await page.keyboard.press('Tab')
    await page.keyboard.type(text)
  }
  await page.keyboard.press('Enter')
}

async function confirmAs(name: string, popup: Promise<Page>) {
  const person = (await popup).getByRole('button', { name })
  await person.evaluate((button: HTMLElement) => void setTimeout(() => button.click()))
}

test('an artist signs up by keyboard and stands in the console without a reload', async () => {
  const email = 'band@example.com'
  const page = await openPage('/artist/signUp?code=12345678')
  await page.evaluate(() => Object.assign(window, { sameRun: true }))
  const code = page.getByPlaceholder('認証コード')

  expect(await page.getByLabel('招待コード').inputValue()).toBe('12345678')
  await signUpByKeyboard(page, 'The Band', 'the_band', email, 'long password')
  await code.fill('000000')
  await press(page, '認証')
  await page.getByText('認証に失敗しました。').waitFor()
  expect(await stored(page, 'inputSignUpArtist')).not.toEqual([
    expect.stringContaining('long'),
    expect.anything(),
  ])

  // The account is there, only its sign-in failed: the same code goes on.
  expectFault('400')
  await control('identity/refuseNext', { message: 'TOO_MANY_ATTEMPTS_TRY_LATER' })
  await code.fill(await codeFor(email))
  await press(page, '認証')
  await page.getByText('リクエスト回数が多すぎます').waitFor()
  await press(page, '認証')

  await page.getByRole('heading', { name: '基本情報の入力' }).waitFor()
  expect(await stored(page, 'inputSignUpArtist')).toEqual([
    expect.stringContaining('the_band'),
    '{"password":""}',
  ])
  await giveFile(button(page, 'プロフィール画像を変更'))
  await page.locator('main img[src*="tmp"]').waitFor()
  await press(page, '登録する')
  await page.waitForURL('**/console/dashboard')
  expect(await page.evaluate(() => 'sameRun' in window)).toBe(true)
  expect(await stored(page, 'inputSignUpArtist')).toEqual([undefined, undefined])
})

test('an address that is taken is told before a code is sent', async () => {
  const page = await openPage('/artist/signUp')
  await signUpByKeyboard(page, 'Fan', 'fan_2', 'fan@example.com', 'long password')
  await page.getByText('このメールアドレスは既に使われています。').waitFor()
  expect(await control('graphql/code', { to: 'fan@example.com' })).toEqual({ code: null })
  expect(await page.getByLabel('アカウントID').inputValue()).toBe('fan_2')
})

test('who signs out instead of giving an address starts anew', async () => {
  const page = await openPage('/mailRegister', { ...phone, ...(await signedInWithX('x-umi')) })
  await press(page, 'ログアウト')
  await page.waitForURL('**/top')
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('Cap')))).toEqual(
    [],
  )
})

test('an account of X gets its address; a refused address loses nothing, refused tokens hold nobody up', async () => {
  const page = await openPage('/mailRegister', { ...phone, ...(await signedInWithX('x-umi')) })
  await page.evaluate(() => {
    localStorage['CapacitorStorage.credential'] = '{}'
    sessionStorage['secure.credential'] = '{"providerId":"twitter","oauthToken":"a","oauthTokenSecret":"b"}'
  })
  const register = async (email: string, meanwhile?: () => Promise<unknown>) => {
    await page.getByLabel('メールアドレス').fill(email)
    await press(page, '登録')
    await page.waitForURL('**/mailAuth')
    await meanwhile?.()
    await page.getByPlaceholder('認証コード').fill(await codeFor(email))
    await press(page, '認証')
  }

  expectFault('400')
  // Somebody else takes the address while the mail is on its way.
  await register('late@example.com', async () => {
    const sent = watchOperations(page)
    await doublePress(page.getByRole('button', { name: '認証メールを再送する' }))
    await page.getByText('認証メールを再送しました').waitFor()
    expect(sent.mutations()).toHaveLength(1)
    await control('identity/refuseNext', { message: 'EMAIL_EXISTS' })
  })
  await page.getByText('このメールアドレスは既に使われています。').waitFor()
  expect(pathOf(page)).toBe('/mailAuth')
  expect(await stored(page, 'mailInput')).toEqual(['late@example.com', undefined])
  expect((await stored(page, 'credential'))[1]).toContain('oauthToken')

  await control('graphql/fail', { field: 'saveOauthToken', userMessage: 'Xとの連携に失敗しました' })
  await press(page, '戻る')
  // By now the sign-in is too old, and X confirms it anew.
  const popup = page.waitForEvent('popup')
  await register('umi@example.com', () =>
    control('identity/refuseNext', { message: 'CREDENTIAL_TOO_OLD_LOGIN_AGAIN' }),
  )
  await confirmAs('Umi', popup)
  await page.getByText('Xとの連携に失敗しました').waitFor()
  await page.waitForURL('**/home')
  expect(await stored(page, 'mailInput')).toEqual([undefined, undefined])
  expect(await stored(page, 'credential')).toEqual([undefined, undefined])
  await page.goto('/mailRegister')
  await page.waitForURL('**/home')
})

test('whoever leaves before the code has been sent is not taken to its form', async () => {
  const page = await openPage('/setting/account', { ...phone, ...(await signedInWithX('x-sora')) })
  const late = await slowAnswer(page, 'SendVerificationEmail')
  await follow(page, 'メールアドレス変更')
  await page.getByLabel('新しいメールアドレス').fill('sora@example.com')
  await press(page, '登録')
  await late.asked
  await page.goBack()
  await page.getByRole('link', { name: 'パスワード変更' }).waitFor()
  late.release()
  await expect.poll(() => stored(page, 'mailInput')).toEqual(['sora@example.com', undefined])
  await follow(page, 'パスワード変更')
  await page.waitForURL('**/setting/password')
})

test('a forgotten password is replaced through the mailed link, once', async () => {
  const page = await openPage('/resetPasswordSend')
  await page.getByLabel('メールアドレス').fill('new@example.com')
  await page.keyboard.press('Enter')
  await page.getByText('確認メールを送信しました').waitFor()
  await press(page, 'OK')

  const link = (await control<{ link: string }[]>('identity/mails')).at(-1)!.link
  await page.goto(link)
  await page.getByText('new@example.com').waitFor()
  await page.getByLabel('パスワード', { exact: true }).fill('1234567')
  await press(page, '変更')
  await page.getByRole('alert').waitFor()
  await page.getByLabel('パスワード', { exact: true }).fill('password1')
  await press(page, '変更')
  await page.getByText('新しいパスワードでログインできるようになりました').waitFor()

  expectFault('400')
  await page.goto(link)
  await page.getByText('このURLは無効か、すでに使用されています。').waitFor()
})

test('a password is changed only with the current one', async () => {
  const page = await openAs('new', '/setting/password')
  const current = page.getByLabel('現在のパスワード')
  const change = async (...passwords: string[]) => {
    await current.focus()
    for (const password of passwords) {
      await page.keyboard.press('ControlOrMeta+a')
      await page.keyboard.type(password)
      // Past the button that shows the password.
      await page.keyboard.press('Tab')
      await page.keyboard.press('Tab')
    }
    await page.keyboard.press('Enter')
  }

  expectFault('400')
  await change('password0', 'password2', 'password2')
  await page.getByText('パスワードが違います。').waitFor()

  await change('password1', 'password1', 'password1')
  await page.getByText('パスワードを登録しました。').waitFor()
  expect(await current.inputValue()).toBe('')
})

test("a first password names the browser that blocks X's window", async () => {
  const page = await openPage('/setting/password', { ...phone, ...(await signedInWithX('x-aoi')) })
  await page.getByLabel('パスワードを設定する').fill('secret')
  await page.evaluate(() => void Object.assign(window, { open: () => null }))
  await press(page, '登録')
  await page.getByText('Chrome のポップアップブロックを解除してください。').waitFor()
})

test('an account of X gets a first password after X has confirmed it', async () => {
  const page = await openPage('/setting/password', { ...phone, ...(await signedInWithX('x-aoi')) })
  await page.getByText('未登録').waitFor()
  await page.getByLabel('パスワードを設定する').fill('secret')
  const popup = page.waitForEvent('popup')
  await press(page, '登録')
  await confirmAs('Aoi', popup)
  await page.getByText('パスワードを登録しました。').waitFor()
  await page.waitForURL('**/setting/account')
})

test('an address that X does not know outlasts a login through X, and takes a first password', async () => {
  const email = newAddress()
  const page = await openPage('/mailRegister', { ...phone, ...(await signedInWithX('x-sora')) })
  await page.getByLabel('メールアドレス').fill(email)
  await press(page, '登録')
  await enterCode(page, email)
  await page.waitForURL('**/home')
  const pressAsSora = async (name: string) => {
    const popup = page.waitForEvent('popup')
    await press(page, name)
    await confirmAs('Sora', popup)
  }

  await signOut(page)
  await follow(page, 'ログイン')
  await pressAsSora('Xでログイン')
  await page.waitForURL('**/home')
  await moveTo(page, '/setting/password')
  await page.getByLabel('パスワードを設定する').fill('secret')
  await pressAsSora('登録')
  await page.getByText('パスワードを登録しました。').waitFor()

  await signOut(page)
  await follow(page, 'ログイン')
  await login(page, email, 'secret')
  await page.waitForURL('**/home')
})
