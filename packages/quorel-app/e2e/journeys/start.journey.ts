import { gzipSync } from 'node:zlib'
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { otherArtistUids } from '../../../local-services/accounts.ts'
import type { HeadStart } from '../../release/headStart'
import { login, openBrowser, pathOf } from '../browser'
import { address } from '../server'
import { slowAnswer, watchOperations } from '../service'
import type { AccountName } from '../signedIn'

const { openPage, openAs, expectFault } = openBrowser()

const artistHome = `/artists/${otherArtistUids.mizuki}/home`
const artistCollections = artistHome.replace('home', 'collections')
const read = async (path: string) => (await fetch(address + path)).text()
const sizeOf = async (paths: string[]) =>
  (await Promise.all(paths.map(read))).reduce((sum, code) => sum + gzipSync(code).length, 0)

/** The scripts that `index.html` asks for by itself. */
async function readStart() {
  const html = await read('/')
  const firstLoad = [...html.matchAll(/(?:src|href)="(\/assets\/[^"]*\.js)"/g)].map(([, path]) => path!)
  const { pageFiles }: HeadStart = JSON.parse(/\((\{"signInMarkKey.*\}),\(/.exec(html)![1]!)
  const [, home] = pageFiles.find(([pattern]) => RegExp(pattern).test(artistHome))!
  const [, otherPages] = pageFiles.at(-1)!
  return { firstLoad, home, otherPages }
}

const fetched = (page: Page) =>
  page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => name)
      .join(' '),
  )

const followButton = (page: Page) => page.getByRole('button', { name: /^フォロー/ })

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

test("the first load and the artist's home stay small, without the rules of forms", async () => {
  const { firstLoad, home } = await readStart()
  expect(await sizeOf(firstLoad)).toBeLessThan(242_000)
  const all = [...new Set([...firstLoad, ...home])]
  expect(await sizeOf(all)).toBeLessThan(292_000)
  expect(all.length).toBeLessThanOrEqual(5)
  expect((await Promise.all(all.map(read))).some((code) => code.includes('any.required'))).toBe(false)

  // They are all that it takes: no other script arrives.
  const page = await openAs('fan', '/setting')
  await page.getByRole('main').waitFor()
  await page.route(
    ({ pathname }) => /^\/assets\/.*\.js$/.test(pathname) && !all.includes(pathname),
    () => {},
  )
  await page.goto(artistHome, { waitUntil: 'commit' })
  await followButton(page).waitFor()
})

test("a tab of an artist adds little to the artist's home", async () => {
  const { firstLoad, home, otherPages } = await readStart()
  const registry = await read(otherPages.find((path) => path.startsWith('/assets/pages.'))!)
  for (const tab of ['Posts', 'PostVideos', 'Gallery', 'Threads', 'Missions', 'Events', 'Gachas']) {
    const files = new Set([`/assets/${RegExp(`Artist${tab}Page\\.\\w+\\.js`).exec(registry)![0]}`])
    for (const file of files)
      for (const [, name] of (await read(file)).matchAll(/(?:from|import)"\.\/([^"]+)"/g))
        files.add(`/assets/${name}`)
    const added = [...files].filter((file) => ![...firstLoad, ...home].includes(file))
    expect(await sizeOf(added), tab).toBeLessThan(30_000)
  }
})

test('login bonuses, reminders and analytics are fetched behind the first page', async () => {
  const page = await openAs('fan', '/setting')
  await page.getByRole('main').waitFor()
  const answer = await slowAnswer(page, 'ArtistTop')
  await page.goto(artistHome, { waitUntil: 'commit' })
  await answer.asked
  expect(await fetched(page)).not.toMatch(/LoginBonusModals|PersonalInfoReminder|webAnalytics/)
  answer.release()
  await expect.poll(() => fetched(page)).toMatch(/LoginBonusModals/)
})

test("the first frame has the artist's colours before any script has come, and goes with the page", async () => {
  const page = await openPage('/404')
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route('**/assets/*.js', (route) => released.then(() => route.continue()))
  const answer = await slowAnswer(page, 'ArtistTopForGuest')
  await page.goto(artistHome, { waitUntil: 'commit' })
  const colorOf = (selector: string) =>
    page.locator(selector).evaluate((element) => getComputedStyle(element).backgroundColor)
  await expect.poll(() => colorOf('#first-frame')).toBe('rgb(15, 23, 20)')
  release()
  await answer.asked
  expect(await page.locator('#first-frame').count()).toBe(1)
  answer.release()
  await followButton(page).waitFor()
  expect(await colorOf('.BaseLayout')).toBe('rgb(15, 23, 20)')
  expect(await page.locator('#first-frame').count()).toBe(0)
})

const landings: [account: AccountName | null, path: string, operation: string][] = [
  [null, '/home', 'GlobalHomeForGuest'],
  [null, artistHome, 'ArtistTopForGuest'],
  [null, artistCollections, 'ArtistCollections'],
  ['fan', '/home', 'GlobalHome'],
  ['fan', artistHome, 'ArtistTop'],
  ['fan', artistCollections, 'ArtistCollections'],
]

test.each(landings)(
  '%s at %s: what the page asks for first is asked once, with its picture, before any script has come',
  async (account, path, operation) => {
    const open = () => (account ? openAs(account, '/404') : openPage('/404'))
    const page = await open()
    const operations = watchOperations(page)
    let release = () => {}
    const released = new Promise<void>((resolve) => {
      release = resolve
    })
    await page.route('**/assets/*.js', (route) => released.then(() => route.continue()))
    const picture = page.waitForRequest(
      (request) => request.resourceType() === 'image' && request.frame().url() === address + path,
    )
    await page.goto(path, { waitUntil: 'commit' })
    const shown = `img[src$="${new URL((await picture).url()).pathname}"]`
    release()
    await page.locator(shown).first().waitFor()
    expect(operations.count(operation)).toBe(1)

    // When it fails, the page asks just the same by itself.
    const another = await open()
    const sent: object[] = []
    expectFault('ERR_FAILED')
    await another.route('**/local/graphql', (route) => {
      const request = route.request()
      const { operationName, variables, query } = request.postDataJSON()
      if (operationName !== operation) return route.fallback()
      sent.push({ headers: request.headers(), variables, query: query.replace(/\s/g, '') })
      return sent.length > 1 ? route.fallback() : route.abort()
    })
    await another.goto(path)
    await another.locator(shown).first().waitFor()
    expect(sent).toEqual([sent[0], sent[0]])
  },
)

test('a visitor starts without the identity library, a stored user with it, also without our mark', async () => {
  const page = await openPage(artistHome)
  await followButton(page).waitFor()
  await page.reload()
  await followButton(page).waitFor()
  expect(await fetched(page)).not.toMatch(/assets\/identity/)

  await page.goto('/setting')
  await login(page)
  await page.getByText('ログアウト').waitFor()
  for (const forget of [false, true]) {
    if (forget) await page.evaluate(() => localStorage.removeItem('signedIn'))
    await page.reload()
    await page.getByText('ログアウト').waitFor()
  }
})

test('tabs are fetched when idle, another page when its link is touched, the console never', async () => {
  const page = await openAs('fan', artistHome)
  await expect.poll(() => fetched(page)).toMatch(/ArtistCollectionsPage.*GlobalHomePage/)
  expect(await fetched(page)).not.toMatch(/assets\/(Console|SettingPage|useValidatedForm)/)
  await page.getByRole('button', { name: 'メニュー' }).first().click()
  await page.locator('a[href="/setting"]').dispatchEvent('pointerdown')
  await expect.poll(() => fetched(page)).toMatch(/assets\/SettingPage/)
})

test('a change of tab keeps the tab bar with its focus, and no query is sent twice', async () => {
  const page = await openAs('fan', artistHome)
  const tab = page.getByRole('navigation').getByRole('link', { name: 'コレクション' })
  await expect.poll(() => fetched(page)).toMatch(/GlobalHomePage/)
  await tab.focus()
  const before = await tab.elementHandle()
  const operations = watchOperations(page)
  await page.keyboard.press('Enter')
  await page.getByText('コンプリートコレクション').first().waitFor()
  await expect
    .poll(() => before?.evaluate((link) => [link === document.activeElement, link.ariaCurrent]))
    .toEqual([true, 'page'])
  expect(operations.count('ArtistCollections')).toBe(1)
})

test('a tab is asked for once, while the finger is on it, and the one that is shown is not', async () => {
  const page = await openAs('fan', artistHome)
  await expect.poll(() => fetched(page)).toMatch(/ArtistCollectionsPage/)
  const operations = watchOperations(page)
  const answer = page.waitForResponse((response) =>
    /"ArtistCollections"/.test(response.request().postData() ?? ''),
  )
  for (const name of ['ホーム', 'コレクション']) {
    await page.getByRole('navigation').getByRole('link', { name }).hover()
    await page.mouse.down()
    if (name === 'コレクション') await (await answer).finished()
    await page.mouse.up()
  }
  await page.getByText('コンプリートコレクション').first().waitFor()
  expect([operations.count('ArtistTop'), operations.count('ArtistCollections')]).toEqual([0, 1])
})

/** A finger comes down on a tab, and stays until the tab's page has been drawn out of sight. */
const touch = (tab: Locator) =>
  expect
    .poll(async () => {
      await tab.dispatchEvent('pointerdown')
      return tab.page().locator('main').count()
    })
    .toBe(2)

test.each([artistHome, '/home'])(
  'the tabs around %s are drawn under the finger, and shown by the tap alone',
  async (home) => {
    const page = await openAs('fan', home)
    const pages = page.locator('main')
    const tabs = page.getByRole('navigation').getByRole('link')
    await tabs.last().waitFor()
    for (const tab of [...(await tabs.all()).slice(1), tabs.first()]) {
      const path = pathOf(page)
      await touch(tab)
      expect([pathOf(page), await pages.filter({ visible: true }).count()]).toEqual([path, 1])
      await tab.click()
      await expect.poll(() => pages.count()).toBe(1)
      await tab.and(page.locator('[aria-current=page]')).waitFor()
      await expect.poll(() => pages.innerText()).not.toBe('')
    }
  },
)

test('a touch of the notifications that becomes a scroll leaves no page behind, and nothing marked as read', async () => {
  const page = await openAs('fan', '/home')
  const operations = watchOperations(page)
  const tab = page.getByRole('navigation').getByRole('link', { name: '通知' })
  await touch(tab)
  await tab.dispatchEvent('pointercancel')
  await expect.poll(() => page.locator('main').count()).toBe(1)
  expect([pathOf(page), operations.mutations()]).toEqual(['/home', []])
})

test('a step back finds a page where it was left at once, though its tab has just been touched', async () => {
  const page = await openAs('fan', artistHome)
  const tabs = page.getByRole('navigation').getByRole('link')
  await expect.poll(() => fetched(page)).toMatch(/ArtistCollectionsPage/)
  await expect.poll(() => page.evaluate(() => [scrollTo(0, 1000), scrollY][1])).toBe(1000)
  await tabs.and(page.getByRole('link', { name: 'コレクション' })).click()
  await page.getByText('コンプリートコレクション').first().waitFor()
  await touch(tabs.first())
  const firstPlace = page.evaluate(
    () =>
      new Promise((resolve) => {
        addEventListener('popstate', () => requestAnimationFrame(() => resolve(scrollY)), { once: true })
        history.back()
      }),
  )
  expect(await firstPlace).toBe(1000)
})

test('a tab whose answer never came is asked for anew at the next tap', async () => {
  const page = await openAs('fan', artistHome)
  await expect.poll(() => fetched(page)).toMatch(/ArtistCollectionsPage/)
  await slowAnswer(page, 'ArtistCollections')
  const tap = (name: string) => page.getByRole('navigation').getByRole('link', { name }).click()
  await tap('コレクション')
  await page.waitForURL(/collections$/)
  await tap('ホーム')
  await page.waitForURL(/home$/)
  await page.unroute('**/local/graphql')
  await tap('コレクション')
  await page.getByText('コンプリートコレクション').first().waitFor()
})

test.each([
  ['/myOwnedItems', '.tile a', /OwnedItemStandIn/, 'portfolio', '所有数'],
  [
    `/artists/${otherArtistUids.mizuki}/store`,
    '#scrollWrapper a',
    /StoreItemStandIn/,
    'ArtistStoreItemDetail',
    '発行数',
  ],
])(
  '%s rehearses its item page unseen, which then asks once, as the fan',
  async (path, entry, file, operation, text) => {
    const page = await openAs('fan', path)
    const operations = watchOperations(page)
    // Older browsers fetch each script before they ask for it as a module: that is more than the usual room holds.
    await page.evaluate(() => performance.setResourceTimingBufferSize(1000))
    await expect.poll(() => fetched(page)).toMatch(file)
    const title = await page.title()
    await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)))
    expect([await page.title(), await page.getByText(text).count(), operations.count(operation)]).toEqual([
      title,
      0,
      0,
    ])

    const asked = page.waitForRequest((request) => !!request.postData()?.includes(`"${operation}"`))
    await page.locator(entry).first().click()
    await page.getByText(text).first().waitFor()
    expect((await asked).headers().authorization).toMatch(/^Bearer ./)
    expect(operations.count(operation)).toBe(1)
  },
)

test("a second start shows the artist's stored home with its lists before the service answers", async () => {
  const page = await openAs('fan', artistHome)
  await page.getByText('新着ポスト').waitFor()
  await page.waitForFunction(() => localStorage['CapacitorStorage.dataCache']?.includes('eventsByArtist'))
  const answer = await slowAnswer(page, 'ArtistTop')
  const operations = watchOperations(page)
  await page.reload({ waitUntil: 'commit' })
  await answer.asked
  await page.getByRole('link', { name: 'ミッション' }).first().waitFor()
  await page.getByText('新着ポスト').waitFor()
  expect(['ArtistTop', 'ArtistTopHead'].map(operations.count)).toEqual([1, 0])
})
