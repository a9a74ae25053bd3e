/*
 * Follows a fan, a visitor and an artist through collections, single cards and lists of serial
 * numbers. Expected numbers are partly fixed by the demo data and partly asked of the service or
 * added up from the tiles, so page and service are compared with each other. Lists that load on
 * scrolling are first drawn to their full length, since counting earlier would see only a part.
 * Several journeys hold or rewrite GraphQL answers to tell what the page shows from memory from
 * what it has just fetched.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { desktop, moveTo, openBrowser } from '../browser'
import { askService, serviceAway, slowAnswer, watchOperations } from '../service'
import { drawAll } from '../steps/page'

const { openAs, openPage } = openBrowser()

const collection = '/collections/hinata-collection-1'
const missingCard = (number: number) =>
  `/collections/hinata-collection-4/items/hinata-collection-4-item-${number}`

const tiles = (page: Page) => page.getByRole('tabpanel').getByRole('link')
const progress = (page: Page) => page.getByRole('progressbar').getAttribute('aria-valuetext')

/**
 * Scrolls to the bottom again on each poll, because every batch of tiles makes the page longer.
 * The count must match exactly: too many tiles fail just as too few do.
 */
const scrollToTiles = (page: Page, count: number) =>
  expect
    .poll(async () => {
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return tiles(page).count()
    })
    .toBe(count)

/**
 * The count is the last piece of typography in a tile. A text that is no number becomes NaN, which
 * passes for zero in the checks on a single tile but spoils the sum of all cards.
 */
const readTiles = (page: Page) =>
  tiles(page).evaluateAll((links) =>
    links.map((link) => ({
      path: link.getAttribute('href') ?? '',
      count: Number([...link.querySelectorAll('.MuiTypography-root')].at(-1)?.textContent),
      isVeiled: getComputedStyle(link.querySelector('img')!).opacity !== '1',
    })),
  )

test('a fan finds a missing card in a collection, and the way back to the same place', async () => {
  const page = await openAs('fan', '/myCollections')
  await page.locator(`a[href="${collection}"]`).click()
  await scrollToTiles(page, 20)
  const first = await readTiles(page)
  await page.getByRole('tab', { name: '第2弾' }).click()
  // Both tabs end up with 20 tiles, so without this wait the next count could be satisfied by the
  // tiles of the first tab.
  await page.locator('a[href$="-item-21"]').waitFor()
  await scrollToTiles(page, 20)

  const all = [...first, ...(await readTiles(page))]
  expect(new Set(all.map(({ path }) => path)).size).toBe(40)
  // A card with count 0 must be veiled and link into the collection, giving [true, true]. One with
  // count 2 must be clear and link elsewhere, giving [false, false].
  for (const { path, count, isVeiled } of all)
    expect([isVeiled, path.startsWith(collection)], path).toEqual([!count, !count])
  // Progress counts the different cards held, the line below it the copies. Counts of 2, 0 and 1
  // would add 2 to the progress and 3 to the copies.
  expect(await progress(page)).toBe(`${all.filter(({ count }) => count).length}/40`)
  await page.getByText(`所有枚数：${all.reduce((sum, { count }) => sum + count, 0)}枚`).waitFor()

  const last = page.locator('a[href$="-item-38"]')
  await last.scrollIntoViewIfNeeded()
  const position = await page.evaluate(() => scrollY)
  // A dispatched event doesn't scroll the tile into view as an ordinary click may, so the position
  // just measured is still the one to return to.
  await last.dispatchEvent('click')
  const toStore = page.getByRole('link', { name: /ストアで購入/ })
  expect(await toStore.getAttribute('href')).toMatch(/\/store\/items\/hinata-collection-1-item-38$/)

  // The card is bought meanwhile: the grid is there before the service answers, and then knows of it.
  await askService(
    'fan',
    'mutation { purchaseItemImmediately(inputs: { itemId: "hinata-collection-1-item-38", count: 1, price: 600 }) { id } }',
  )
  const answer = await slowAnswer(page, 'CollectionDetail')
  await page.getByRole('button', { name: '閉じる' }).click()
  await answer.asked
  await expect.poll(() => tiles(page).count()).toBe(20)
  // Watching starts only after the refresh has been asked for. A count of 0 at the end therefore
  // means that no second one followed.
  const sent = watchOperations(page)
  answer.release()
  await page.locator('a[href="/ownedItems/hinata-collection-1-item-38"]').waitFor()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(position)
  expect([await tiles(page).count(), sent.count('CollectionDetail')]).toEqual([20, 0])
})

test('a first page without an owned collection is looked past, and never said to be empty', async () => {
  const page = await openAs('fan')
  // The release does nothing until a request for a further page arrives and the route puts the
  // real one in its place.
  const further = { asked: false, release: () => {} }
  await page.route('**/local/graphql', async (route) => {
    const { operationName, variables } = route.request().postDataJSON()
    if (operationName !== 'GlobalCollections') return route.fallback()
    // Requests with a cursor wait here until the test lets them go. The first page passes, with
    // its counts set to 0, so that nothing on it is owned.
    if (variables.pageInput?.cursor)
      await new Promise<void>((release) => Object.assign(further, { asked: true, release }))
    const json = await (await route.fetch()).json()
    if (!variables.pageInput)
      for (const { node } of json.data.ownedUserCollections.edges) node.itemOwnedCount = 0
    await route.fulfill({ json })
  })
  await page.goto('/myCollections')
  // Only once the second page has been asked for does the absence of cards mean anything. The
  // skeletons show that the page is still looking and hasn't settled on being empty.
  await expect.poll(() => further.asked).toBe(true)
  const cards = page.locator('a[href^="/collections/"]')
  expect(await cards.count()).toBe(0)
  expect(await page.locator('.MuiSkeleton-root').count()).toBeGreaterThan(0)
  further.release()
  await cards.first().waitFor()
})

test('an unknown collection is not found', async () => {
  const page = await openPage('/collections/unknown')
  await page.getByText('404').waitFor()
})

test('a visitor sees no progress, and is asked to log in on a card', async () => {
  const page = await openPage(collection)
  await tiles(page).first().waitFor()
  expect(await page.getByRole('progressbar').count()).toBe(0)
  await tiles(page).first().click()
  await page.getByRole('dialog').getByText('新しくはじめる').waitFor()
})

test("another user's progress leaves one's own as it was", async () => {
  const page = await openAs('fan', collection)
  const own = await progress(page)
  const { item } = await askService<{ item: { serial: { user: { id: string } } } }>(
    'fan',
    '{ item(id: "hinata-collection-1-item-1") { serial(id: "hinata-collection-1-item-1-serial-1") { user { id } } } }',
  )
  const theirs = `/userProfile/${item.serial.user.id}`
  await moveTo(page, theirs + collection)
  await page.locator(`a[href="${theirs}/ownedItems/hinata-collection-1-item-1"]`).waitFor()
  expect(await progress(page)).not.toBe(own)

  // This answer is never released. The fan's own progress has to come from what the page already
  // knows, and must not have been overwritten by the other user's.
  await slowAnswer(page, 'CollectionDetail')
  await page.goBack()
  await page.locator('a[href="/ownedItems/hinata-collection-1-item-1"]').waitFor()
  expect(await progress(page)).toBe(own)
})

test.each([
  ['others hold', 1, 3],
  ['its holders have all protected', 2, 0],
  ['nobody holds', 3, 0],
])('who can trade a card that %s', async (_, number, choices) => {
  const page = await openAs('fan', missingCard(number))
  await page.getByRole('button', { name: 'トレードできるユーザーを確認' }).click()
  const rows = page.getByRole('link', { name: '選択' })
  // Waits for whichever outcome the case expects, since a count of 0 taken too early would also be
  // right for a list that is still loading.
  await (choices ? rows.first() : page.getByText('ユーザーはいません')).waitFor()
  await drawAll(page)
  expect(await rows.count()).toBe(choices)
  // The heading appears once when there is somebody to choose: 3 && 1 is 1, and 0 && 1 stays 0.
  expect(await page.getByText('トレードしたいユーザーを選択してください').count()).toBe(choices && 1)
})

test('a held card leads on to its own page, for as long as the service says so', async () => {
  const path = `${collection}/items/hinata-collection-1-item-1`
  const page = await openAs('fan', path)
  await page.waitForURL('**/ownedItems/hinata-collection-1-item-1')
  await expect.poll(() => page.title()).not.toContain('コレクションアイテム詳細')

  // From here on the service denies that the card is held, so the same path that led on to the
  // owned card before must now stay and offer the store.
  await page.route('**/local/graphql', (route) =>
    route.request().postDataJSON().operationName === 'HasItemUserItemDetail'
      ? route.fulfill({ json: { data: { portfolio: null } } })
      : route.fallback(),
  )
  await moveTo(page, path)
  await page.getByText('ストアで購入').waitFor()
})

test('an unknown card is not found; one that cannot be fetched waits and comes by itself', async () => {
  const page = await openAs('fan', missingCard(99))
  await page.getByText('404').waitFor()

  const comeBack = await serviceAway(page)
  await page.goto(missingCard(1))
  await page.getByRole('alert').first().waitFor()
  expect(await page.getByText('404 Not Found').count()).toBe(0)
  // Nothing is reloaded after the service returns; the page has to fetch the card again by itself.
  await comeBack()
  await page.getByRole('button', { name: 'トレードできるユーザーを確認' }).waitFor()
})

const owners = (page: Page) => page.getByRole('table', { name: 'serial-number-table' })
const numbers = (page: Page) =>
  owners(page)
    .getByText(/^#\d+$/)
    .allInnerTexts()

/**
 * Asks the service how many serials there are, then scrolls until as many numbers are listed. The
 * limit of 1000 bounds the expected count, so an item with more serials would need a larger one.
 */
async function scrollToAllSerials(page: Page, itemId: string) {
  const { item } = await askService<{ item: { serials: { edges: unknown[] } } }>(
    'artist',
    `{ item(id: "${itemId}") { serials(pageInput: { limit: 1000 }) { edges { node { id } } } } }`,
  )
  await expect
    .poll(async () => {
      await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
      return (await numbers(page)).length
    })
    .toBe(item.serials.edges.length)
}

test("an item's information lists the fan's serials first, each number once, and narrows to a unit", async () => {
  const page = await openAs('fan', '/ownedItems/hinata-collection-1-item-1/information')
  await scrollToAllSerials(page, 'hinata-collection-1-item-1')
  const listed = await numbers(page)
  expect(listed.slice(0, 3)).toEqual(['#0100', '#0101', '#0102'])
  // Serials of the fan are listed ahead of the rest, so a number could turn up in both places. The
  // set would then be smaller than the list.
  expect(new Set(listed).size).toBe(listed.length)

  await page.goto(
    '/ownedItems/hinata-collection-1-item-24/information?skuId=sku3-hinata-collection-1-item-24',
  )
  await page.getByText('保有枚数1', { exact: true }).waitFor()
  expect(await numbers(page)).toEqual(['#0102'])
})

test('the artist sees the stock of each unit, and all owners', async () => {
  const information = (itemId: string) => `/console/items/${itemId}/information`
  const page = await openAs('artist', information('hinata-collection-1-item-24'), desktop)
  await page.getByRole('row', { name: /^S 42\/60/ }).waitFor()
  await page.goto(information('hinata-collection-4-item-8'))
  await page.getByRole('row', { name: /^S ∞\/∞/ }).waitFor()
  await page.goto(information('hinata-collection-1-item-1'))
  await scrollToAllSerials(page, 'hinata-collection-1-item-1')
})
