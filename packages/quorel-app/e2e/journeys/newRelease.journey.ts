import { readdirSync } from 'node:fs'
import { expect, inject, onTestFinished, test } from 'vitest'
import { openBrowser } from '../browser'
import { buildApplication } from '../build'
import { failFile, release } from '../server'
import { follow, see } from '../steps/page'

const { openPage, expectFault } = openBrowser()

const noLine = 'ネットワークエラーが発生しました。'
const typed = 'typed@example.com'

test.each([
  ['says so', 404],
  ['sends a page', 200],
])(
  'a tap opens its page after a new release, where the host %s for a file that it lacks',
  async (_, missing) => {
    for (const fault of ['404', 'MIME type', 'Failed to fetch']) expectFault(fault)
    const page = await openPage('/login')
    await page.getByLabel('メールアドレス').fill(typed)
    release(await buildApplication({ QUOREL_BUILD_ID: 'next' }), missing)
    // The browser has most of what the page needs: of that, too, the host says that it is gone, and sooner.
    const files = readdirSync(`${inject('build')}/assets`)
    const file = files.find((name) => name.startsWith('PasswordResetSendPage.'))!
    const fault = Object.assign(failFile(file, missing), { delay: 500 })
    onTestFinished(() => {
      release(inject('build'))
      fault.times = 0
    })
    await follow(page, 'パスワードをお忘れの方はこちら')
    await see(page, RegExp(`パスワード再発行|${noLine}`))
    expect(await page.getByText(noLine).count()).toBe(0)
    await page.goBack()
    await expect.poll(() => page.getByLabel('メールアドレス').inputValue()).toBe(typed)
  },
)

test('a page opens once its file can be had, though the browser has kept another answer for it', async () => {
  for (const fault of ['MIME type', 'Failed to fetch']) expectFault(fault)
  const page = await openPage('/login')
  await page.getByLabel('メールアドレス').fill(typed)
  const fault = failFile('/PasswordResetSendPage.', 200, 1)
  await follow(page, 'パスワードをお忘れの方はこちら')
  await see(page, 'パスワード再発行')
  expect(fault.asked).toBe(1)
  await page.goBack()
  await expect.poll(() => page.getByLabel('メールアドレス').inputValue()).toBe(typed)
})

test('a first load comes too, though the browser has kept a page for one of its scripts', async () => {
  expectFault('MIME type')
  const page = await openPage('/robots.txt')
  failFile('/assets/index.', 200, 1)
  await page.goto('/login')
  await see(page, 'パスワードをお忘れの方はこちら')
})
