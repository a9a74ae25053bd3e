import { expect, test } from 'vitest'
import { control, openBrowser, phone } from '../browser'
import { askService } from '../service'
import { fromMenu, inDialog, see } from '../steps/page'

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
