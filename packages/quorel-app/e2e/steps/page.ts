import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { doublePress, pathOf } from '../browser'
import { fileOnDisk } from '../fileOnDisk'

// One point, but a real picture.
export const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

export const see = (within: Page | Locator, text: string | RegExp) => within.getByText(text).first().waitFor()
export const follow = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('link', { name }).first().click()
export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true })
export const box = (within: Page | Locator, name: string) =>
  within.getByRole('textbox', { name, exact: true })
export const group = (within: Page | Locator, name: string) => within.getByRole('group', { name }).first()
export const inDialog = (page: Page, name: string) => button(page.getByRole('dialog'), name)

/** The end of a long page is drawn once somebody comes near. */
export const scrollTowards = (page: Page, what: Locator) =>
  expect
    .poll(async () => {
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return what.count()
    })
    .toBeGreaterThan(0)

/** All that a page would still add piece by piece is there, as for a print. Only then can anything be missing. */
export const drawAll = (page: Page) => page.evaluate(() => void dispatchEvent(new Event('beforeprint')))

export const arrive = (page: Page, path: string) => expect.poll(() => pathOf(page)).toBe(path)
export const closed = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' })

/** Presses a button of the question on the page, twice. */
export const agree = (page: Page, name: string) => doublePress(inDialog(page, name))

/** Presses what opens the file dialog, and gives that. */
export async function fileDialog(opener: Locator) {
  const [dialog] = await Promise.all([opener.page().waitForEvent('filechooser'), opener.click()])
  return dialog
}

export async function giveFile(opener: Locator, name = 'picture.png', buffer: Buffer = picture) {
  await (await fileDialog(opener)).setFiles(fileOnDisk(name, buffer))
}

export const chooseFile = (within: Page | Locator, name?: string, buffer?: Buffer) =>
  giveFile(within.getByRole('button', { name: /ファイルを選択|画像を追加/ }), name, buffer)

/** Answers the question on the page with this button, and waits until it is gone. */
export async function answer(page: Page, name: string) {
  const choice = inDialog(page, name)
  await choice.click()
  await choice.waitFor({ state: 'detached' })
}

export async function fromMenu(within: Locator, entry: string) {
  await button(within, 'メニュー').first().click()
  await within.page().getByRole('menuitem', { name: entry, exact: true }).click()
}

export async function fromSideMenu(page: Page, name: string) {
  await button(page.getByRole('banner'), 'メニュー').click()
  await follow(page.getByRole('dialog'), name)
}

export const comment = (page: Page, text: string) => page.locator('article', { hasText: text })

export async function sendComment(page: Page, text: string) {
  await page.getByPlaceholder('コメントを入力').fill(text)
  await button(page, '送信').click()
  await comment(page, text).first().waitFor()
}

/** Goes back until the header has the side menu. */
export async function backToSideMenu(page: Page) {
  const header = page.getByRole('banner')
  const [menu, back] = [header.locator('[aria-haspopup=dialog]'), button(header, '戻る')]
  await menu.or(back).first().waitFor()
  if (await menu.count()) return
  const left = await back.elementHandle()
  await back.click()
  await left?.waitForElementState('hidden')
  await backToSideMenu(page)
}
