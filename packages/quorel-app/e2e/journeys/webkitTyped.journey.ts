import { expect, test } from 'vitest'
import { endSessionsOf, signedIn } from '../signedIn'
import { openWebkit, type WebkitPage } from '../webkit'

const { openAs } = openWebkit()

const thread = '/threads/hinata-thread-1'
const textIn = (page: WebkitPage, name: string) =>
  page.run((field) => document.querySelector<HTMLInputElement>(`[name="${field}"]`)?.value, name)

test('in Safari, what somebody had typed as they were signed out is theirs alone', async () => {
  const page = await openAs('collector', thread)
  const login = async (name: string) => {
    await page.arrive('/login')
    await page.fill('メールアドレス', `${name}@example.com`)
    await page.fill('パスワード', 'password1')
    await page.press('ログイン')
    await page.arrive(thread)
    await page.until(() => document.querySelector('[name=content]'))
  }
  await page.fill('コメントを入力', '打ちかけのコメント')
  await endSessionsOf('collector')
  await page.press('送信')
  await login('trader')
  expect(await textIn(page, 'content')).toBe('')
})

test('in Safari, what X sends back is for the account that asked', async () => {
  const page = await openAs('fan', '/setting/integrations', 'iPad')
  const { session } = await signedIn('trader')
  await page.press('twitter')
  await page.until(() => location.pathname.endsWith('/handler'))
  await page.run(({ key, user }) => localStorage.setItem(key, user), session)
  await page.run(() =>
    [...document.querySelectorAll('button')].find((one) => one.textContent.includes('@'))?.click(),
  )
  await page.see('別のアカウントで始めた手続き')
})

test('in Safari, a step back and forth brings a form back as it was left', async () => {
  const page = await openAs('fan', '/setting/account')
  await page.until(() => {
    const link = document.querySelector<HTMLElement>('a[href="/setting/deliveryInfo"]')
    link?.click()
    return link
  })
  await page.until(() => document.querySelector<HTMLInputElement>('[name=line1]')?.value)
  await page.fill('建物名', 'ひまわり荘')
  await page.run(() => history.back())
  await page.until(() => !document.querySelector('[name=line1]'))
  await page.run(() => history.forward())
  await page.until(() => document.querySelector<HTMLInputElement>('[name=line2]')?.value === 'ひまわり荘')
})

test('in Safari, the next comment can be composed while the last one arrives', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  await page.until(() => document.querySelector('[name=content]'))
  await page.run(() => {
    const send = window.fetch
    window.fetch = async (...request) => {
      if (String(request[1]?.body).includes('CreateItemComment'))
        await new Promise((release) => {
          addEventListener('release', release, { once: true })
          document.body.dataset.isHeld = 'true'
        })
      return send(...request)
    }
  })
  await page.fill('コメントを入力', 'はじめの声')
  await page.press('送信')
  await page.until(() => document.body.dataset.isHeld)
  await page.run(() => {
    const field = document.querySelector<HTMLTextAreaElement>('[name=content]')!
    field.focus()
    field.setSelectionRange(99, 99)
    for (const type of ['compositionstart', 'compositionupdate'])
      field.dispatchEvent(new CompositionEvent(type, { bubbles: true }))
    document.execCommand('insertText', false, 'つぎ')
    dispatchEvent(new Event('release'))
  })
  await page.until(() => document.querySelector('article')?.textContent.includes('はじめの声'))
  expect(await textIn(page, 'content')).toBe('はじめの声つぎ')
  await page.run(() => {
    const field = document.querySelector('[name=content]')!
    field.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }))
  })
  expect(await textIn(page, 'content')).toBe('つぎ')
})
