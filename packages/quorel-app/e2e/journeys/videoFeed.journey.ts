import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, expectFault, moveTo, openBrowser, pathOf, press } from '../browser'
import { changeAnswer, slowAnswer, watchOperations } from '../service'
import { arrive } from '../steps/page'

const { openPage, openAs } = openBrowser()

const artistId = 'kanzaki'.padEnd(28, '0')
const feedPath = (number: number) => `/posts/feed-${number}/video`
const current = (page: Page) => page.locator('article[aria-current="true"]')

/** Each player by the number of its video: where it stands, and whether it is on the screen. */
const players = (page: Page) =>
  page.locator('video').evaluateAll((videos: HTMLVideoElement[]) =>
    videos.map((video) => {
      const number = video.parentElement?.textContent?.match(/その(\d+)/)?.[1]
      const state = !video.currentTime ? 'start' : video.paused ? 'paused' : 'playing'
      return `${number} ${state}${Math.abs(video.getBoundingClientRect().top) < 1 ? ' shown' : ''}`
    }),
  )
const expectPlayers = (page: Page, ...states: string[]) => expect.poll(() => players(page)).toEqual(states)

const swipe = (page: Page, by = 1) =>
  current(page).evaluate((entry, by) => entry.parentElement?.scrollBy(0, by * innerHeight), by)

test('a link to the 30th video plays it; a tap pauses, a swipe starts the next and rewinds the last', async () => {
  const page = await openPage(feedPath(30))
  await expectPlayers(page, '29 start', '30 playing shown', '31 start')
  await page.touchscreen.tap(195, 300)
  await expectPlayers(page, '29 start', '30 paused shown', '31 start')
  await swipe(page)
  await expectPlayers(page, '30 start', '31 playing shown', '32 start')
  await swipe(page, -1)
  await expectPlayers(page, '29 start', '30 playing shown', '31 start')

  await current(page).getByRole('button', { name: 'いいね' }).click()
  await page.getByRole('dialog').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(pathOf(page)).toBe(feedPath(30))
  await page.keyboard.press('Escape')
  await arrive(page, '/posts/feed-30')
})

test('a new video opens, plays with a press after a gap in the line, and goes on as the list learns of it', async () => {
  expectFault('ERR_FAILED')
  const page = await openPage('/nowhere')
  await page.route('**/film.webm', (route) => route.abort())
  let isPublished = false
  type Videos = { artist: { posts: { edges: object[] } } }
  await changeAnswer(page, 'ArtistPostVideosToCurrentVideo', ({ artist: { posts } }: Videos) => {
    if (isPublished) return
    posts.edges = posts.edges.slice(1, 4)
  })
  await moveTo(page, feedPath(2))
  await expectPlayers(page, '2 start shown', '3 start')
  await moveTo(page, '/nowhere')
  await expectPlayers(page)

  isPublished = true
  const news = await Promise.all(
    ['', 'FetchNew'].map((name) => slowAnswer(page, `${name}ArtistPostVideosToCurrentVideo`)),
  )
  await moveTo(page, feedPath(1))
  await current(page).getByRole('button', { name: '再生' }).waitFor()
  await page.unroute('**/film.webm')
  await current(page).getByRole('button', { name: '再生' }).click()
  await expectPlayers(page, '1 playing shown', '2 start')
  for (const { release } of news) release()
  await expect.poll(() => page.locator('article').count()).toBeGreaterThan(7)
  await expectPlayers(page, '1 playing shown', '2 start')
})

test('a locked video has no player and leads to the membership', async () => {
  const page = await openAs('fan', feedPath(4))
  await expectPlayers(page, '3 start', '4 playing shown')
  await swipe(page)
  await expectPlayers(page, '4 start', '6 start')
  await current(page).getByText('「神崎リョウ」のプレミアムメンバーへの加入').waitFor()
  await current(page).getByRole('link', { name: '詳しく見る' }).click()
  await expect.poll(() => pathOf(page)).toMatch(`/artists/${artistId}/membership`)
})

test('a refused sound mutes the feed until the button is pressed', async () => {
  const page = await openPage('/posts/hinata-post-8/video')
  await arrive(page, '/posts/hinata-post-8')
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    let wasTapped = false
    addEventListener('pointerdown', () => (wasTapped = true))
    HTMLMediaElement.prototype.play = function () {
      return this.muted || wasTapped
        ? play.call(this)
        : Promise.reject(new DOMException('', 'NotAllowedError'))
    }
  })
  await page.goto(feedPath(1))
  await expectPlayers(page, '1 playing shown', '2 start')
  await press(page, 'ミュートを解除する')
  await expect
    .poll(() =>
      current(page)
        .locator('video')
        .evaluate((video: HTMLVideoElement) => video.muted),
    )
    .toBe(false)
})

test('a fan likes, returns from the comments to the same video, and blocks the artist', async () => {
  const page = await openAs('fan', feedPath(9))
  await expectPlayers(page, '8 start', '9 playing shown', '10 start')
  const sent = watchOperations(page)
  await swipe(page)
  await expect.poll(() => page.locator('article').count()).toBe(22)
  expect(sent.variablesOf('ArtistPostVideosToCurrentVideo')).toMatchObject([{ pageInput: { limit: 10 } }])
  await current(page).getByRole('button', { name: 'いいね' }).click()
  await current(page).getByText('10', { exact: true }).waitFor()

  await current(page).getByRole('link', { name: 'コメント' }).click()
  await page.getByPlaceholder('コメントを入力').waitFor()
  await page.route('**/local/graphql', async (route) => {
    if (!route.request().postData()?.includes('FetchNewArtistPostVideos')) return route.fallback()
    const json = await (await route.fetch()).json()
    const { edges } = json.data.artist.posts
    edges.unshift({ ...edges[0], node: { ...edges[0].node, id: 'just-posted' } })
    await route.fulfill({ json })
  })
  const twin = await slowAnswer(page, 'FetchNewArtistPostVideosToCurrentVideo')
  await page.goBack()
  await expectPlayers(page, '9 start', '10 playing shown', '11 start')
  await swipe(page)
  await expectPlayers(page, '10 start', '11 playing shown', '12 start')
  twin.release()
  await expect.poll(() => page.locator('article').count()).toBe(23)
  await expectPlayers(page, '10 start', '11 playing shown', '12 start')

  await current(page).getByRole('button', { name: 'メニュー' }).click()
  await control('graphql/fail', { field: 'blockUser', userMessage: '混み合っています' })
  await page.getByText('ブロックする').click()
  await page.getByText('混み合っています').waitFor()
  // The message lies over the entry.
  await page.getByText('ブロックする').dispatchEvent('click')
  await arrive(page, `/artists/${artistId}/home`)
})
