import { expect, test } from 'vitest'
import { control, moveTo, openBrowser, phone } from '../browser'
import { askService, slowAnswer } from '../service'
import { fromMenu, inDialog, scrollTowards, see } from '../steps/page'

const { openAs, openPage, expectFault } = openBrowser()

test('a list keeps its pages and its place, on return and without a connection', async () => {
  const page = await openPage('/', { ...phone, viewport: { width: 390, height: 500 } })
  const rows = page.locator('#scrollWrapper a:not([href*="/items/"])')
  const asked: string[] = []
  // One row a page, so that a few collections make a long list.
  await page.route('**/local/graphql', (route) => {
    const request = route.request().postDataJSON()
    if (request.operationName?.endsWith('ArtistCollections')) asked.push(request.operationName)
    if (request.operationName !== 'ArtistCollections') return route.continue()
    const { cursor } = request.variables.userCollectionsPageInput ?? {}
    const variables = { ...request.variables, userCollectionsPageInput: { limit: 1, cursor } }
    return route.continue({ postData: { ...request, variables } })
  })
  const scrollDown = () => page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
  const scrolled = () => page.evaluate(() => scrollY)

  const artistId = 'artist'.padEnd(28, '0')
  const { userCollections } = await askService<{ userCollections: { edges: object[] } }>(
    null,
    `{ userCollections(artistId: "${artistId}", pageInput: { limit: 20 }) { edges { node { id } } } }`,
  )
  const count = userCollections.edges.length
  const lastRow = rows.nth(count - 1)

  await page.goto(`/artists/${artistId}/collections`)
  await expect.poll(() => scrollDown().then(() => rows.count())).toBe(count)
  await scrollDown()
  const place = await scrolled()
  expect(asked).toEqual(Array(count).fill('ArtistCollections'))

  asked.length = 0
  await lastRow.click()
  await rows.first().waitFor({ state: 'detached' })
  await page.goBack()
  await lastRow.waitFor()
  await expect.poll(scrolled).toBe(place)
  await expect.poll(() => asked).toEqual(['FetchNewArtistCollections'])
  expect(await rows.count()).toBe(count)

  // The copy on the device follows a moment later.
  const last = (await lastRow.getAttribute('href'))!.split('/').at(-1)
  await page.waitForFunction((id) => Object.values(localStorage).join().includes(`Collection:${id}`), last)
  expectFault('ERR_FAILED')
  await page.route('**/local/graphql', (route) => route.abort())
  await page.reload()
  await lastRow.waitFor()
  await expect.poll(scrolled).toBe(place)
})

test('an event for a later date shows at the next visit, and whoever scrolls at once stays where they are', async () => {
  const announce = (title: string, days: number) => {
    const startedAt = Date.now() + days * 86_400_000
    const inputs = { title, startedAt, endedAt: startedAt + 3_600_000, status: 'published' }
    const create = `mutation ($inputs: ArtistCreateEventInput!) { artistCreateEvent(inputs: $inputs) { id } }`
    return askService('artist', create, { inputs })
  }
  for (let day = 100; day < 130; day++) await announce(`Day ${day}`, day)
  const page = await openPage('/events')
  await scrollTowards(page, page.getByText('Day 129'))
  await moveTo(page, '/')
  await page.getByText('Day 129').waitFor({ state: 'detached' })
  await announce('Added', 105.5)

  const news = await slowAnswer(page, 'Events')
  await moveTo(page, '/events')
  await scrollTowards(page, page.getByText('Day 129'))
  const row = page.getByText('Day 120')
  await row.scrollIntoViewIfNeeded()
  const place = (await row.boundingBox())!.y
  await news.asked
  expect(await page.getByText('Added').count()).toBe(0)
  news.release()
  await page.getByText('Added').waitFor({ state: 'attached' })
  await expect.poll(async () => Math.round((await row.boundingBox())!.y - place)).toBe(0)
})

test('whoever opens an item that was seen lately comes back to where they were, though it is the newest now', async () => {
  const artistId = 'mizuki'.padEnd(28, '0')
  const { items } = await askService<{ items: { edges: { node: { id: string } }[] } }>(
    null,
    `{ items(artistId: "${artistId}", pageInput: { limit: 14 }) { edges { node { ... on Item { id } } } } }`,
  )
  const view = 'mutation ($inputs: ViewStoreItemInput!) { viewStoreItem(inputs: $inputs) { id } }'
  for (const { node } of items.edges) await askService('fan', view, { inputs: { itemId: node.id } })

  const page = await openAs('fan', `/artists/${artistId}/items/recently`)
  const rows = page.locator('#scrollWrapper a')
  await scrollTowards(page, rows.nth(13))
  const addressOf = (place: number) => rows.nth(place).getAttribute('href')
  const [above, opened] = [await addressOf(4), await addressOf(5)]
  const row = page.locator(`#scrollWrapper a[href="${above}"]`)
  await row.evaluate((one) => scrollBy(0, one.getBoundingClientRect().top - 200))
  const place = (await row.boundingBox())!.y
  const noted = page.waitForResponse((response) => !!response.request().postData()?.includes('ViewStoreItem'))
  await rows.nth(5).click()
  await (await noted).finished()
  await page.goBack()
  await expect.poll(() => addressOf(0)).toBe(opened)
  await expect.poll(async () => Math.round((await row.boundingBox())!.y - place)).toBe(0)
})

test('a refused deletion leaves its question, and the list its length and place', async () => {
  const page = await openAs('artist', '/console/officialInformations')
  const rows = page.getByRole('article')
  const scrollDown = () => page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
  await expect.poll(() => scrollDown().then(() => rows.count())).toBeGreaterThan(20)
  const height = () => page.evaluate(() => document.documentElement.scrollHeight)
  await fromMenu(rows.last(), '削除')
  await inDialog(page, '削除する').waitFor()
  const before = await height()
  const field = 'artistArchiveOrganizationNotification'
  await control('graphql/fail', { field, code: 'BAD_USER_INPUT', userMessage: 'いまは削除できません' })
  await inDialog(page, '削除する').click()
  await see(page, 'いまは削除できません')
  // It waits until the page was asked for anew.
  await expect.poll(() => inDialog(page, '削除する').isEnabled()).toBe(true)
  expect(await height()).toBe(before)
})
