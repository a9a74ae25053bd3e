import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { openBrowser } from './browser'
import { address } from './server'

const { openPage } = openBrowser()

test('a visitor reaches the first page', async () => {
  const page = await openPage('/')
  await page.getByText('ログイン').first().waitFor()
  expect(await page.title()).not.toBe('')
})

test('a preview of a link has its title and picture without running the page', async () => {
  const html = await (await fetch(address)).text()
  expect(html).toMatch(/<meta property="og:title" content="Quorel Demo"/)
  expect(html).toMatch(/<meta property="og:image" content="[^"%]+og.png"/)
})

test('the first load stays small, without the rules of forms', async () => {
  const html = await (await fetch(address)).text()
  const scripts = [...html.matchAll(/(?:src|href)="(\/assets\/[^"]*\.js)"/g)].map(([, path]) => path)
  const codes = await Promise.all(scripts.map(async (path) => (await fetch(address + path)).text()))
  const sizes = codes.map((code) => gzipSync(code).length)
  expect(sizes.reduce((sum, size) => sum + size, 0)).toBeLessThan(330_000)
  expect(codes.some((code) => code.includes('any.required'))).toBe(false)
})
