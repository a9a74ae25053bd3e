import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCard, press } from '../browser'
import { follow } from './page'

/** From a page with the bottom bar to the artist's own. */
export async function findArtist(page: Page, name: string) {
  await follow(page.getByRole('navigation').last(), '検索')
  await follow(page.getByRole('banner'), /検索/)
  await page.getByPlaceholder('アーティスト名で検索').fill(name)
  // All artists are listed before, and the link moves as they leave.
  await expect.poll(() => page.locator('main a[href^="/artists/"]').count()).toBe(1)
  await follow(page, name)
  await page.waitForURL('**/artists/*/home')
}

/** On a step that pays by card, while there is none. */
export async function registerCard(page: Page) {
  await page.getByText('登録', { exact: true }).click()
  await enterCard(page, '4242424242424242')
  await page.getByLabel('カード番号').waitFor({ state: 'detached' })
}

export async function agreeToResale(page: Page, next: string) {
  await page.getByLabel('上記の注意事項に同意する').check()
  await press(page, next)
}
