import { describe, test } from 'vitest'
import { guises, openWebkit } from '../webkit'

const { openPage } = openWebkit()

describe.each(guises)('in Safari on an %s', (guise) => {
  test('a visitor signs in, and stays so after a reload', async () => {
    const page = await openPage('/setting', guise)
    await page.fill('メールアドレス', 'fan@example.com')
    await page.fill('パスワード', 'password1')
    await page.press('ログイン')
    await page.see('ログアウト')
    await page.reload()
    await page.see('ログアウト')
  })
})
