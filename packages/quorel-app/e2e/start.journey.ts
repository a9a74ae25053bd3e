import { expect, test } from 'vitest'
import { openBrowser } from './browser.ts'

const { openPage } = openBrowser()

test('a visitor reaches the first page', async () => {
  const page = await openPage('/')
  await page.getByRole('heading').first().waitFor()
  expect(await page.title()).not.toBe('')
})
