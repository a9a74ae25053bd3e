import { expect, test } from 'vitest'
import { control, openBrowser } from '../browser'
import { serviceAway, slowAnswer, watchOperations } from '../service'
import { scrollTowards } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()
const home = `/artists/${'kanzaki'.padEnd(28, '0')}/home`

test('a visitor who follows is asked to log in, and nothing is sent', async () => {
  const page = await openPage()
  const sent = watchOperations(page)
  await page.goto(home)
  await page.getByRole('button', { name: 'フォロー', exact: true }).click()
  await page.getByRole('dialog').waitFor()
  expect(sent.names()).toContain('ArtistTopForGuest')
  expect(sent.names()).not.toContain('follow')
  expect(sent.names()).not.toContain('ArtistTop')
})

test('a follow shows before the service has answered, outlives a reload, and goes back when refused', async () => {
  const page = await openAs('fan', '/')
  const [slowFollow, slowUnfollow] = [await slowAnswer(page, 'follow'), await slowAnswer(page, 'unfollow')]
  const follow = page.getByRole('button', { name: 'フォロー', exact: true })
  const following = page.getByRole('button', { name: 'フォロー中', exact: true })
  await page.goto(home)

  await follow.click()
  await following.waitFor()
  const answered = page.waitForResponse(
    (response) => response.request().postData()?.includes('mutation follow') ?? false,
  )
  slowFollow.release()
  await answered
  await page.reload()
  await following.waitFor()

  await control('graphql/fail', { field: 'unfollow', userMessage: '今は変更できません' })
  await following.click()
  await follow.waitFor()
  slowUnfollow.release()
  await page.getByText('今は変更できません').waitFor()
  await following.waitFor()
})

test('a like counts at once and goes back when refused', async () => {
  const page = await openAs('fan', '/')
  const slow = await slowAnswer(page, 'LikePost')
  await page.goto(home)
  const posts = page.getByRole('region', { name: '新着ポスト' })
  await posts.scrollIntoViewIfNeeded()
  const like = posts.getByRole('button', { name: 'いいね', disabled: false }).first()
  const likes = async () => Number(await like.locator('xpath=following-sibling::*[1]').innerText())
  const before = await likes()

  await control('graphql/fail', { field: 'likePost', userMessage: '今は押せません' })
  await like.click()
  await expect.poll(likes).toBe(before + 1)
  slow.release()
  await page.getByText('今は押せません').waitFor()
  expect(await likes()).toBe(before)
})

test('the way back from another page leads to the old place, with everything there', async () => {
  const page = await openAs('fan', home)
  const gachas = page.getByRole('region', { name: 'ガチャ' })
  await scrollTowards(page, gachas)
  await gachas.scrollIntoViewIfNeeded()
  const place = await page.evaluate(() => scrollY)
  expect(place).toBeGreaterThan(500)
  await gachas.getByRole('link', { name: '一覧へ' }).click()
  await gachas.waitFor({ state: 'detached' })
  await page.route('**/local/**', (route) => route.abort())
  expectFault('ERR_FAILED')
  await page.goBack()
  await gachas.waitFor()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(place)
})

test('without the service the page keeps its frame, says why, and fills afterwards', async () => {
  const page = await openPage('/404')
  const comeBack = await serviceAway(page)
  await page.goto(home)
  await page.getByRole('alert').getByText('エラーが発生しました').waitFor()
  await page.getByRole('button', { name: 'メニュー' }).waitFor()

  await comeBack()
  await page.getByRole('button', { name: 'フォロー', exact: true }).waitFor()
  expect(await page.getByRole('alert').count()).toBe(0)

  await page.goto('/artists/nobody/home')
  await page.getByText('404').waitFor()
})
