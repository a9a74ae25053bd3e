import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser, phone } from '../browser'
import { serveTestPage } from '../serveTestPage'

const { openPage } = openBrowser()
const served = serveTestPage('FormPage.tsx')

const texts = {
  ja: { note: '注意事項', other: 'チケット内容', submit: '作成する', failed: '入力内容に誤りがあります。' },
  en: { note: 'Notes', other: 'Ticket content', submit: 'Create', failed: 'Please check the inputs.' },
}

const errorOf = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).evaluate((input) => ({
    invalid: input.getAttribute('aria-invalid'),
    text: document.getElementById(input.getAttribute('aria-describedby') ?? '')?.textContent,
  }))

test.each(['ja', 'en'] as const)('a form with groups tells what is wrong (%s)', async (language) => {
  const { note, other, submit, failed } = texts[language]
  const page = await openPage(`${served.address}/login`, phone)
  if (language === 'en') await page.getByRole('button', { name: 'English' }).click()
  const send = page.getByRole('button', { name: submit, exact: true })
  const messages = page.locator('.MuiSnackbar-root')

  await control('graphql/fail', {
    field: 'publishItem',
    details: [{ path: ['metadata', 'ticket', 'note'], type: 'any.invalid', message: 'Too rude' }],
  })
  await send.waitFor()
  const inputs = await page.locator('form').first().getByRole('textbox').all()
  for (const input of inputs) await input.fill('x')
  await send.click()
  await page.getByText('Too rude').waitFor()
  expect(await errorOf(page, note)).toEqual({ invalid: 'true', text: 'Too rude' })
  expect((await errorOf(page, other)).invalid).toBe('false')
  expect(await messages.count()).toBe(0)

  await page.getByLabel(note, { exact: true }).fill('y')
  await page.getByText('Too rude').waitFor({ state: 'detached' })

  for (const input of inputs) await input.fill('')
  await send.click()
  await messages.getByText(failed).waitFor()
  expect(await messages.count()).toBe(1)
})

test('files are chosen, taken back and sent with a form', async () => {
  const page = await openPage(`${served.address}/login`, phone)
  const form = page.locator('form').nth(1)
  const send = form.getByRole('button', { name: 'Send files' })
  const picture = form.getByRole('group', { name: 'サムネイル画像を追加' })
  const buffer = Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  )
  const choose = async (button: Locator, name: string) => {
    const choosing = page.waitForEvent('filechooser')
    await button.click()
    await (await choosing).setFiles({ name, mimeType: '', buffer })
  }

  // The screen shows no title over this field.
  await form.getByRole('textbox', { name: '価格' }).fill('1200')
  await choose(picture.getByRole('button'), 'notes.txt')
  await page.getByText('PNG, JPEG, HEICのみ').waitFor()
  await choose(picture.getByRole('button'), 'first.png')
  await picture.getByRole('button', { name: '閉じる' }).click()
  await send.click()
  await picture.getByText('アップロードエラー').waitFor()
  await choose(picture.getByRole('button'), 'second.png')
  await picture.getByRole('img').waitFor()
  await choose(form.getByRole('button', { name: '画像を追加', exact: true }), 'third.jpg')
  await form.getByRole('img').nth(1).waitFor()

  let carryOn = () => {}
  const halted = new Promise<void>((resolve) => {
    carryOn = resolve
  })
  await page.route(/name=[^&]*\.mp4/, (route) => halted.then(() => route.continue()))
  await choose(form.getByRole('button', { name: 'ファイルを選択' }), 'film.mp4')
  await expect.poll(() => send.isDisabled()).toBe(true)
  carryOn()
  await form.getByText(/mp4$/).waitFor()
  await send.click()
  const sent = form.getByLabel('Sent')
  await expect.poll(() => sent.textContent()).toContain('1200')
  expect(JSON.parse((await sent.textContent())!)).toEqual({
    price: 1200,
    thumbnail: expect.stringMatching(/^tmp\/\d+\.png$/),
    avatar: '',
    images: expect.stringMatching(/^tmp\/\d+\.jpg$/),
    video: expect.stringMatching(/^tmp\/\d+\.mp4$/),
  })
})
