import { readdirSync } from 'node:fs'
import { expect, inject, onTestFinished, test } from 'vitest'
import { openBrowser } from '../browser'
import { buildApplication } from '../build'
import { failFile, release } from '../server'
import { follow, see } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

const noLine = 'ネットワークエラーが発生しました。'

test.each([
  ['says so', 404],
  ['sends a page', 200],
])(
  'a tap opens its page after a new release, where the host %s for a file that it lacks',
  async (_, missing) => {
    for (const fault of ['404', 'MIME type', 'Failed to fetch']) expectFault(fault)
    const page = await openAs('fan', '/setting')
    await see(page, 'ログアウト')
    release(await buildApplication({ QUOREL_BUILD_ID: 'next' }), missing)
    onTestFinished(() => release(inject('build')))
    // The browser has most of what the page needs, and hears of that first.
    const file = readdirSync(`${inject('build')}/assets`).find((name) =>
      name.startsWith('PrivacySettingsPage.'),
    )
    Object.assign(failFile(file!, missing), { delay: 500 })
    const opened = page.getByRole('banner').getByText('プライバシー設定')
    await follow(page, 'プライバシー設定')
    await opened.or(page.getByText(noLine)).first().waitFor()
    expect(await page.getByText(noLine).count()).toBe(0)
  },
)

test('a page opens once its file can be had, though the browser has kept another answer for it', async () => {
  for (const fault of ['MIME type', 'Failed to fetch']) expectFault(fault)
  const page = await openPage('/login')
  await page.getByLabel('メールアドレス').fill('typed@example.com')
  const fault = failFile('/PasswordResetSendPage.', 200, 1)
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, 'パスワード再発行')
  expect(fault.asked).toBe(1)
  await page.goBack()
  await expect.poll(() => page.getByLabel('メールアドレス').inputValue()).toBe('typed@example.com')
})
