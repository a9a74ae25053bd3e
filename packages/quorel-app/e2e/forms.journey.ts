import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser, phone } from './browser.ts'
import { serveTestPage } from './serveTestPage.ts'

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

  await control(
    'graphql/fail',
    {
      field: 'publishItem',
      details: [{ path: ['metadata', 'ticket', 'note'], type: 'any.invalid', message: 'Too rude' }],
    },
    served.address,
  )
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
