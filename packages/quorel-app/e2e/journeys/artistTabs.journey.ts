import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { dateOf } from '../../../local-services/graphql/calendar.ts'
import { doublePress, moveTo, openBrowser, pathOf, press } from '../browser'
import { askService, balanceOf, loseAnswer, serviceAway, watchOperations } from '../service'

const { openAs, openPage } = openBrowser()

const kumaId = 'kuma'.padEnd(28, '0')
const kuma = `/artists/${kumaId}`
const hinata = `/artists/${'artist'.padEnd(28, '0')}`
const newcomer = `/artists/${'newcomer'.padEnd(28, '0')}`

/** Moves within the application, which keeps what it has stored. */
async function go(page: Page, path: string) {
  const left = await page.locator('main').elementHandle()
  await moveTo(page, path)
  // While the next page's code is late, the old page is only hidden: a step back would not be a return.
  await page.waitForFunction((main) => !main?.isConnected, left)
}

const linksTo = (page: Page, part: string) => page.locator(`main a[href*="${part}"]`)
const addressesOf = (links: Locator) =>
  links.evaluateAll((all) => all.map((link) => link.getAttribute('href')))
const rowsOf = (page: Page) => page.locator('#scrollWrapper > :has(a, button)')

const scrollUntil = (page: Page, rows: Locator, count: number) =>
  expect
    .poll(async () => {
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return rows.count()
    })
    .toBe(count)

test('every list pages to its end', async () => {
  const page = await openAs('fan', `${kuma}/home`)
  const lists = {
    gachas: 11,
    postVideos: 15,
    gallery: 31,
    missions: 14,
    threads: 14,
    officialInformation: 13,
  }
  for (const [tab, count] of Object.entries(lists)) {
    await go(page, `${kuma}/${tab}`)
    await scrollUntil(page, rowsOf(page), count)
  }
})

test('an artist without anything says so on each tab, but not while the service is away', async () => {
  const emptyTexts = {
    gachas: 'ガチャはありません',
    gallery: '現在、投稿はありません',
    posts: '該当のポストはありません。',
    postVideos: '現在、投稿はありません。',
    events: 'イベントがありません',
    missions: 'ミッションはありません',
    ranking: 'データがありません',
    officialInformation: '通知はありません。',
    threads: '投稿はありません',
    trade: 'トレードはありません',
  }
  const page = await openAs('fan', '/home')
  for (const [tab, text] of Object.entries(emptyTexts)) {
    const comeBack = await serviceAway(page)
    await go(page, `${newcomer}/${tab}`)
    await page.locator('main').getByRole('alert').waitFor()
    expect(await page.getByText(text).count(), tab).toBe(0)
    await comeBack()
    await page.getByText(text).first().waitFor()
  }
})

test('videos stay out of the timeline, and a filter pages by three', async () => {
  const page = await openPage(`${kuma}/posts`)
  const sent = watchOperations(page)
  const posts = linksTo(page, '/posts/')
  await expect.poll(() => rowsOf(page).count()).toBe(10)
  const timeline = await addressesOf(posts)

  const refreshed = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('FetchNewArtistPostVideos'),
  )
  for (const tab of ['postVideos', 'ranking']) {
    await go(page, `${kuma}/${tab}`)
    await page.locator('#scrollWrapper').waitFor()
  }
  await page.goBack()
  await (await refreshed).finished()
  await page.goBack()
  await expect.poll(() => sent.count('FetchNewArtistPosts')).toBe(1)
  await expect.poll(() => addressesOf(posts)).toEqual(timeline)

  await press(page, '動画')
  await expect.poll(() => addressesOf(posts)).toContain('/posts/kuma_bakery-old-post-1')
  await scrollUntil(page, rowsOf(page), 16)
  const asked = sent.variablesOf('artistPosts').filter(({ resourceType }) => resourceType === 'video')
  expect(asked.map(({ pageInput }) => (pageInput as { limit: number }).limit)).toEqual([10, 3, 3])
})

test('a return shows a new thread first and no thread twice', async () => {
  const page = await openAs('fan', `${kuma}/threads`, {
    viewport: { width: 390, height: 500 },
    locale: 'ja-JP',
  })
  await rowsOf(page).nth(9).waitFor()
  await go(page, `${kuma}/ranking`)
  await askService(
    'kuma_bakery',
    `mutation { createArtistThreadChannel(inputs: { artistId: "${kumaId}", name: "新作パンの感想" }) { id } }`,
  )
  const sent = watchOperations(page)
  await page.goBack()
  await rowsOf(page).first().getByText('新作パンの感想').waitFor()
  await scrollUntil(page, page.locator('#scrollWrapper > *'), 15)
  // The second page may have come ahead of the user before.
  expect(sent.count('ArtistThreads')).toBeLessThanOrEqual(1)

  await press(page, '質問')
  await expect.poll(() => rowsOf(page).count()).toBe(2)
  await press(page, '新着順')
  await page.getByRole('menuitemradio', { name: 'いいね順' }).click()
  await rowsOf(page).first().getByText('よくある質問まとめ その2').waitFor()
})

test('a reward is credited once, through a lost answer, a double press and a step back', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', `${kuma}/missions`)
  const sent = watchOperations(page)
  const card = page.getByRole('article').filter({ hasText: '★を5個集めよう' })
  const openSteps = () => page.getByRole('tab', { name: '達成型' }).click()
  await openSteps()

  await loseAnswer('getStepMissionReward')
  await doublePress(card.getByRole('button', { name: 'Get' }))
  await page.getByRole('dialog', { name: 'ミッション達成' }).getByText('×100').waitFor()
  await press(page, '閉じる')
  await card.getByRole('button', { name: '獲得済み', disabled: true }).waitFor()

  // Another device claims the next one meanwhile.
  await go(page, `${kuma}/ranking`)
  await askService(
    'fan',
    'mutation { getStepMissionReward(stepMissionId: "kuma_bakery-step-sum_comments-1") { id } }',
  )
  await page.goBack()
  await openSteps()
  await scrollUntil(page, page.getByRole('article'), 18)
  const other = page.getByRole('article').filter({ hasText: 'コメントを5件' })
  await other.scrollIntoViewIfNeeded()
  await other.getByRole('button', { name: '獲得済み' }).waitFor()
  await card.getByRole('button', { name: '獲得済み' }).waitFor()
  expect(sent.count('GetStepMissionReward')).toBe(1)
  expect(await balanceOf('fan')).toBe(before + 100)
})

test('the calendar and the list of days follow each other, and the month survives a visit to an event', async () => {
  const page = await openPage(`${kuma}/events`)
  const { month } = dateOf(Date.now())
  const nextMonth = `${(month % 12) + 1}月`
  await page.locator('.eventCard').first().waitFor()
  await press(page, '次の月')
  await page.getByText('常設カフェ').first().waitFor()
  await press(page, nextMonth)
  // The arrows wait for the first positioning.
  await page.getByRole('button', { name: '次の月', disabled: false }).waitFor()

  const day = (date: number) => page.getByRole('gridcell', { name: String(date), exact: true })
  const row = (date: number) => page.locator('.eventCard').filter({ hasText: new RegExp(`^${date}\\(`) })
  const marked = () => page.getByRole('gridcell', { selected: true }).textContent()
  await day(24).click()
  await expect.poll(async () => (await row(24).boundingBox())?.y).toBeCloseTo(56 + 320 - 16, -1)
  await expect.poll(marked).toBe('24')
  await expect
    .poll(async () => {
      await row(12).evaluate((element) => scrollBy(0, element.getBoundingClientRect().top - 350))
      return marked()
    })
    .toBe('12')

  await row(12).getByRole('link').first().click()
  await page.getByRole('button', { name: nextMonth }).waitFor({ state: 'detached' })
  await page.goBack()
  await page.getByRole('button', { name: nextMonth, exact: true }).waitFor()
  await go(page, `/artists/${'mizuki'.padEnd(28, '0')}/events`)
  await page.getByRole('button', { name: `${month}月`, exact: true }).waitFor()
})

test('the gallery opens its first category for an unknown one, and keeps the chosen one in its address', async () => {
  const page = await openPage(`${kuma}/gallery/nothing`)
  await page.getByRole('tab', { name: '日常', selected: true }).waitFor()
  await page.getByRole('button', { name: 'membership_only' }).first().click()
  await page.getByRole('dialog').getByText('スタンダード').waitFor()
  await press(page, '閉じる')

  const entries = await page.evaluate(() => history.length)
  await page.getByRole('tab', { name: 'これから' }).click()
  await page.getByText('現在、投稿はありません').waitFor()
  expect(pathOf(page)).toBe(`${kuma}/gallery/kuma_bakery-category-empty`)
  expect(await page.evaluate(() => history.length)).toBe(entries)
})

test('trades ask a visitor to log in, and lead a fan on', async () => {
  const visitor = await openPage(`${kuma}/trade`)
  await rowsOf(visitor).first().getByRole('link').click()
  await visitor.getByRole('dialog').waitFor()
  expect(pathOf(visitor)).toBe(`${kuma}/trade`)
  expect(await visitor.getByText('新着のマイトレード').count()).toBe(0)

  const fan = await openAs('fan', `${hinata}/trade`)
  await fan.getByRole('region', { name: '新着のマイトレード' }).getByText('取引中').first().waitFor()
  await press(fan, 'トレードを申請')
  await press(fan, 'マイコレクションへ')
  await fan.waitForURL(`**${hinata}/collections`)
})
