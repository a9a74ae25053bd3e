import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, expectFault, openBrowser, pathOf, phone, press } from '../browser'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { signedInWithX } from '../signedIn'

const { openAs, openPage } = openBrowser()

const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true })

async function fill(page: Page, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values))
    await page.getByLabel(label, { exact: true }).fill(value)
}

test('switches wait for their values, flip at once, and a refused one goes back alone', async () => {
  const page = await openAs('artist', '/setting')
  const reading = await slowAnswer(page, 'EmailNotificationSettings')
  const saving = await slowAnswer(page, 'UpdateUserNotificationSettings')
  await page.getByRole('link', { name: 'メール通知' }).click()
  const switches = ['新着ポスト', '新着ミッション', 'ポストへのコメント'].map((name) => toggle(page, name))
  expect(await switches[0]!.isDisabled()).toBe(true)
  reading.release()

  await control('graphql/fail', { field: 'updateUserNotificationSettings', userMessage: '変更できません' })
  const sent = watchOperations(page)
  // Unlike `uncheck`, a click waits for the value.
  for (const each of switches) await each.click()
  // All have left before the first answer, so a reload undoes none.
  await expect.poll(() => sent.mutations().length).toBe(3)
  saving.release()
  await page.getByText('変更できません').waitFor()
  const shown = () => Promise.all(switches.map((each) => each.isChecked()))
  // Whichever arrives first is refused.
  await expect.poll(async () => (await shown()).filter(Boolean)).toEqual([true])

  const [post, mission, artists] = await shown()
  const query = `{ user { settings { notifications { post { newPost { email } replyPost { email } } mission { newMission { email push } } } } }
    artist { settings { notifications { post { replyPost { email } } } } } }`
  const stored = (notifications: object) => ({ settings: { notifications } })
  await expect
    .poll(() => askService('artist', query))
    .toEqual({
      user: stored({
        post: { newPost: { email: post }, replyPost: { email: true } },
        mission: { newMission: { email: mission, push: true } },
      }),
      artist: stored({ post: { replyPost: { email: artists } } }),
    })
})

test.each([
  [
    '/setting/privacySettings',
    '所有アイテムを非公開',
    'UpdateUserPrivacySettings',
    [
      { type: 'item', flag: true },
      { type: 'item', flag: false },
    ],
  ],
  [
    '/settings/autoFollowSettings',
    '自動フォローを許可',
    'UpdateUserFollowSettings',
    [{ autoFollow: false }, { autoFollow: true }],
  ],
])('two quick changes on %s are both sent, in their order', async (path, name, operation, inputs) => {
  const page = await openAs('fan', path)
  const sent = watchOperations(page)
  const saving = await slowAnswer(page, operation)
  await toggle(page, name).click()
  await toggle(page, name).click()
  saving.release()
  await expect.poll(() => sent.variablesOf(operation).map((variables) => variables.inputs)).toEqual(inputs)
})

test('English shows at once and survives a reload, and the sign-out too', async () => {
  const page = await openAs('fan', '/setting/languageSetting')
  await page.getByLabel('English (US)').check()
  await page.getByRole('heading', { name: /Language/ }).waitFor()
  await page.reload()
  await page.getByRole('heading', { name: /Language/ }).waitFor()
  expect(await page.getByLabel('English (US)').isChecked()).toBe(true)

  await page.goto('/setting')
  await press(page, 'Log Out')
  await page.waitForURL('/top')
  await page.reload()
  await page.getByRole('link', { name: 'Sign Up' }).waitFor()
})

test('a bank account is refused with a short branch code, and then registered', async () => {
  const page = await openAs('fan', '/setting/bank')
  await page.getByText('登録済みの振込先口座がありません。').waitFor()
  await fill(page, {
    銀行名: 'みどり銀行',
    支店名: '渋谷',
    支店コード: '01',
    口座番号: '0123456',
    '口座名義（全角カナ）': 'ヤマダアカリ',
  })
  await press(page, '登録')
  await page
    .getByRole('alert')
    .getByText(/支店コード.*3/)
    .waitFor()
  await fill(page, { 支店コード: '011' })
  await press(page, '登録')
  await page.getByText('振込先口座情報を登録しました。').waitFor()
  await page.getByText(/^みどり銀行\s渋谷支店（011）\s普通 0123456/).waitFor()
})

test('a wrong password keeps the new address in the form; the right one changes it', async () => {
  expectFault('400')
  const page = await openAs('kuma_bakery', '/setting/email')
  await fill(page, { 新しいメールアドレス: 'bear@example.com', パスワード: 'password2' })
  await press(page, '登録')
  await page
    .getByRole('alert')
    .getByText(/パスワード/)
    .waitFor()
  await fill(page, { パスワード: 'password1' })
  await press(page, '登録')
  await page.getByText('メールアドレスを変更しました。').waitFor()
  expect(await page.getByLabel('新しいメールアドレス').inputValue()).toBe('')
  await page.goto('/setting/personalInfo')
  await page.getByText('bear@example.com').waitFor()
})

test('an account of X alone keeps its link, and changes its address by a code', async () => {
  const page = await openPage('/setting/integrations', { ...phone, ...(await signedInWithX('x-umi')) })
  expect(await page.getByRole('button', { name: /twitter/ }).isDisabled()).toBe(true)
  await page.goto('/setting/email')
  await fill(page, { 新しいメールアドレス: 'umi@example.com' })
  await press(page, '登録')
  await page.waitForURL(/mailAuth/i)
  const { code } = await control<{ code: string }>('graphql/code', { to: 'umi@example.com' })
  await page.getByLabel('認証コード').fill(code)
  await page.keyboard.press('Enter')
  await page.waitForURL('/home')
})

test('X is linked on its own page, and a second try finishes an unlink that failed halfway', async () => {
  const page = await openAs('fan', '/setting/integrations')
  const sent = watchOperations(page)
  const row = page.getByRole('button', { name: /twitter/ })
  await row.click()
  await page.getByRole('button', { name: /@/ }).first().click()
  await page.getByText('Twitter連携に成功しました。').waitFor()
  expect(sent.count('saveOauthToken')).toBe(1)

  await control('graphql/fail', { field: 'removeOauthToken', userMessage: '解除できません' })
  await row.click()
  await press(page, 'OK')
  await page.getByText('解除できません').waitFor()
  await row.click()
  await press(page, 'OK')
  await page.getByText('Twitter連携を解除しました。').waitFor()
  await expect.poll(() => row.textContent()).toBe('twitter')
})

test.each([
  ['a double press', 'new', async () => {}],
  [
    'a lost answer',
    'fan',
    async () => {
      expectFault('400')
      await loseAnswer('deactivateUser')
    },
  ],
] as const)('leaving with %s ends once, and leaves nothing on the device', async (_, account, arrange) => {
  const page = await openAs(account, '/setting/deactivation')
  await page.getByRole('link', { name: '退会手続きに進む' }).click()
  const submit = page.getByRole('button', { name: '退会する' })
  await page.getByLabel('その他', { exact: true }).check()
  await expect.poll(() => submit.isDisabled()).toBe(true)
  await page.getByLabel('ほしいアイテムがない').check()
  const sent = watchOperations(page)
  const visited: string[] = []
  page.on('framenavigated', () => visited.push(pathOf(page)))
  await arrange()
  await doublePress(submit)

  await page.getByText('退会手続きが完了しました').waitFor()
  expect(visited).toEqual(['/setting/deactivationCompletion'])
  expect(sent.variablesOf('DeactivateUser')).toEqual([{ input: { reasonNumber: 3, opinion: '' } }])
  expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))).not.toMatch(
    /fan0|example\.com/i,
  )
  await page.goBack()
  await page.waitForURL(/\/login/)
})
