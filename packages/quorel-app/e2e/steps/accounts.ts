import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { control, login, press } from '../browser'
import { follow } from './page'

export const newAddress = () => `${crypto.randomUUID()}@example.com`

export async function signIn(page: Page, email: string) {
  await page.goto('/login')
  await login(page, email)
  await page.waitForURL('**/home')
}

export async function signOut(page: Page) {
  await page.goto('/setting')
  await press(page, 'ログアウト')
  await page.getByRole('link', { name: 'ログイン' }).waitFor()
}

/** The code for an address or a phone number, once it has been sent. */
export async function codeFor(to: string) {
  const sent = async () => (await control<{ code: string }>('graphql/code', { to })).code
  await expect.poll(sent).toBeTruthy()
  return sent()
}

export async function fillSignUp(page: Page, email: string, nickname = 'あおい') {
  await page.getByLabel('ニックネーム').fill(nickname)
  await page.getByLabel('メールアドレス').fill(email)
  await page.getByLabel('パスワード', { exact: true }).fill('password1')
  await press(page, '登録')
}

export async function enterCode(page: Page, to: string) {
  const field = page.getByPlaceholder('認証コード')
  await field.waitFor()
  await field.fill(await codeFor(to))
  await press(page, '認証')
}

export async function passTutorial(page: Page) {
  await page.waitForURL('**/tutorial')
  await press(page, '次へ')
  await press(page, '次へ')
  await press(page, 'はじめる')
}

/** From the first page to the home. */
export async function signUpAsFan(page: Page, nickname: string) {
  const email = newAddress()
  await follow(page, '新しくはじめる')
  await fillSignUp(page, email, nickname)
  await enterCode(page, email)
  await passTutorial(page)
  await page.waitForURL('**/home')
}

/** No link of this tenant leads there: an artist is given the address. */
export const artistInvitation = '/artist/signUp'

/** From the invitation to the console. */
export async function signUpAsArtist(page: Page, name: string, accountId: string) {
  const email = newAddress()
  await page.getByLabel('表示名').fill(name)
  await page.getByLabel('アカウントID').fill(accountId)
  await page.getByLabel('メールアドレス').fill(email)
  await page.getByLabel('パスワード', { exact: true }).fill('password1')
  await press(page, '登録')
  await enterCode(page, email)
  await press(page, 'スキップ')
  await page.waitForURL('**/console/dashboard')
}

/** The token has expired hours ago. */
export const ageToken = (page: Page) =>
  page.evaluate(() => {
    const key = Object.keys(localStorage).find((name) => name.startsWith('firebase:authUser'))!
    const user = JSON.parse(localStorage[key])
    user.stsTokenManager.expirationTime = Date.now() - 7_200_000
    localStorage[key] = JSON.stringify(user)
  })
