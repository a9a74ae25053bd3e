import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, openBrowser, phone } from './browser'
import { signedIn } from './signedIn'

const { openPage, expectFault } = openBrowser()
const home = `/artists/${'kanzaki'.padEnd(28, '0')}/home`
const patience = { timeout: 10_000 }

/** Counts what the page asks of the service, by operation; a name in `slow` is answered late. */
async function watchService(page: Page, slow: string[] = []) {
  const asked: string[] = []
  await page.route('**/local/graphql', async (route) => {
    const name = String(route.request().postDataJSON().operationName)
    asked.push(name)
    if (slow.includes(name)) await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.continue()
  })
  return asked
}

test('a visitor who follows is asked to log in, and nothing is sent', async () => {
  const page = await openPage()
  const asked = await watchService(page)
  await page.goto(home)
  await page.getByRole('button', { name: 'フォロー', exact: true }).click()
  await page.getByRole('dialog').waitFor()
  expect(asked).toContain('ArtistTopForGuest')
  expect(asked).not.toContain('follow')
  expect(asked).not.toContain('ArtistTop')
})

test('a follow shows before the service has answered, outlives a reload, and goes back when refused', async () => {
  const page = await openPage('/', { ...phone, ...(await signedIn('fan')) })
  const asked = await watchService(page, ['follow', 'unfollow'])
  const follow = page.getByRole('button', { name: 'フォロー', exact: true })
  const following = page.getByRole('button', { name: 'フォロー中', exact: true })
  await page.goto(home)

  await follow.click()
  await following.waitFor({ timeout: 1000 })
  await expect.poll(() => asked, patience).toContain('follow')
  await page.waitForResponse(
    (response) => response.request().postData()?.includes('mutation follow') ?? false,
  )
  await page.reload()
  await following.waitFor()

  await control('graphql/fail', { field: 'unfollow', userMessage: '今は変更できません' })
  await following.click()
  await follow.waitFor({ timeout: 1000 })
  await page.getByText('今は変更できません').waitFor()
  await following.waitFor()
})

test('a like counts at once and goes back when refused', async () => {
  const page = await openPage('/', { ...phone, ...(await signedIn('fan')) })
  await watchService(page, ['LikePost'])
  await page.goto(home)
  const posts = page.getByRole('region', { name: '新着ポスト' })
  await posts.scrollIntoViewIfNeeded()
  const like = posts.getByRole('button', { name: 'いいね', disabled: false }).first()
  const likes = async () => Number(await like.locator('xpath=following-sibling::*[1]').innerText())
  const before = await likes()

  await control('graphql/fail', { field: 'likePost', userMessage: '今は押せません' })
  await like.click()
  await expect.poll(likes, { timeout: 1000 }).toBe(before + 1)
  await page.getByText('今は押せません').waitFor()
  expect(await likes()).toBe(before)
})

test('the way back from another page leads to the old place, with everything there', async () => {
  const page = await openPage(home, { ...phone, ...(await signedIn('fan')) })
  const gachas = page.getByRole('region', { name: 'ガチャ' })
  await gachas.scrollIntoViewIfNeeded()
  const place = await page.evaluate(() => scrollY)
  expect(place).toBeGreaterThan(500)
  await gachas.getByRole('link', { name: '一覧へ' }).click()
  await gachas.waitFor({ state: 'detached' })
  await page.route('**/local/**', (route) => route.abort())
  expectFault('ERR_FAILED')
  await page.goBack()
  await gachas.waitFor({ timeout: 1000 })
  expect(await page.evaluate(() => scrollY)).toBe(place)
})
