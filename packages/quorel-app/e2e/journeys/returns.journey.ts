import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { delaySteps, openBrowser, pathOf } from '../browser'
import { watchOperations } from '../service'
import { arrive, button, scrollTowards, see } from '../steps/page'

const { openAs, openPage } = openBrowser()
const kuma = `/artists/${'kuma'.padEnd(28, '0')}`

/** Holds back what a page asks for from now on, until the function that it gives is called. */
async function hold(page: Page, what: string | RegExp) {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(what, async (route) => {
    await released
    await route.fallback()
  })
  return release
}

const code = '**/assets/*.js'
const isInert = (page: Page) => page.evaluate(() => document.body.inert)
const linkTo = (within: Page | Locator, path: string) => within.locator(`a[href="${path}"]`).first()

/** A finger doesn't wait until the page can be used. */
async function tap(what: Locator) {
  const { x, y, width, height } = (await what.boundingBox())!
  await what.page().touchscreen.tap(x + width / 2, y + height / 2)
}

test('whoever waits for a page’s code gets what they tap next, but nothing is sent from the old page', async () => {
  const page = await openAs('fan', `${kuma}/home`)
  await see(page, 'フォロー中')
  const release = await hold(page, code)
  const sent = watchOperations(page)
  const entries = await page.evaluate(() => history.length)
  const tabs = page.getByRole('navigation')
  const begin = async () => {
    await tap(linkTo(page, `${kuma}/gachas`))
    await expect.poll(() => isInert(page)).toBe(true)
  }

  await begin()
  await tap(button(page, 'フォロー中'))
  expect([await isInert(page), sent.mutations()]).toEqual([true, []])
  await tap(tabs.locator('[aria-current=page]'))
  await expect.poll(() => isInert(page)).toBe(false)
  expect(pathOf(page)).toBe(`${kuma}/home`)

  await begin()
  await tap(linkTo(tabs, `${kuma}/store`))
  await arrive(page, `${kuma}/store`)
  release()
  await expect.poll(() => isInert(page)).toBe(false)
  expect([pathOf(page), await page.evaluate(() => history.length)]).toEqual([`${kuma}/store`, entries + 1])
  await page.goBack()
  await see(page, 'フォロー中')
})

test('whoever waits for a page’s code may go back instead, or is asked to log in', async () => {
  const page = await openPage('/home')
  await linkTo(page, '/officialInformation').click()
  const notice = linkTo(page, '/officialInformation/notice-4')
  await notice.waitFor()
  const release = await hold(page, code)
  const begin = async () => {
    await notice.click()
    await expect.poll(() => isInert(page)).toBe(true)
  }
  await delaySteps(page, 1000)
  await begin()
  for (let press = 0; press < 2; press++) await tap(button(page, '戻る'))
  await expect.poll(() => isInert(page)).toBe(false)
  expect(pathOf(page)).toBe('/officialInformation')
  await button(page, '戻る').click()
  await arrive(page, '/home')

  await tap(linkTo(page, '/events'))
  await expect.poll(() => isInert(page)).toBe(true)
  await tap(linkTo(page, '/notifications'))
  // The code comes before the browser has gone back.
  release()
  await arrive(page, '/home')
  await expect.poll(() => isInert(page)).toBe(false)
  await see(page.getByRole('dialog'), 'ログイン')
})

test('a second press on Back, while the page before is on its way, leads no further', async () => {
  const page = await openPage('/home')
  await linkTo(page, '/officialInformation').click()
  await linkTo(page, '/officialInformation/notice-4').click()
  await arrive(page, '/officialInformation/notice-4')
  await page.reload()
  await button(page, '戻る').waitFor()
  const release = await hold(page, code)
  await tap(button(page, '戻る'))
  await arrive(page, '/officialInformation')
  await tap(button(page, '戻る'))
  release()
  await linkTo(page, '/officialInformation/notice-4').waitFor()
  expect(pathOf(page)).toBe('/officialInformation')
})

test('on the page with which a tab began, Back leads on at once, also after a step to and fro', async () => {
  const opener = await openPage('/home')
  const [page] = await Promise.all([
    opener.context().waitForEvent('page'),
    opener.evaluate(() => void open('/officialInformation', '_blank', 'noopener')),
  ])
  // Older Safaris don't tell where in the history a page stands.
  await page.evaluate(() => Object.defineProperty(window, 'navigation', { value: undefined }))
  await linkTo(page, '/officialInformation/notice-4').click()
  await arrive(page, '/officialInformation/notice-4')
  await page.goBack()
  await linkTo(page, '/officialInformation/notice-4').waitFor()
  const goBack = (back: HTMLElement) => [back.click(), location.pathname][1]
  expect(await button(page, '戻る').evaluate(goBack)).toBe('/home')
})

test('after a step back the page stands where it was left, however long its list takes', async () => {
  const page = await openPage(`${kuma}/store`)
  const scroll = (to: number) =>
    expect.poll(() => page.evaluate((top) => [scrollTo(0, top), scrollY][1], to)).toBe(to)
  await scroll(3000)
  // What was read is gone with the document, and the next one has a place of its own.
  await page.goto('/home')
  await scroll(100)
  const release = await hold(page, /local\/search/)
  await page.goBack()
  await tap(page.getByRole('banner'))
  release()
  await page.waitForFunction(() => scrollY === 3000)

  await page.goto('/robots.txt')
  const releaseAgain = await hold(page, /local\/search/)
  await page.goBack()
  await page.waitForFunction(() => scrollY > 0)
  // As a tap on the phone's status bar does.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => resolve(scrollTo(0, 0)))))
  releaseAgain()
  await page.waitForFunction(() => document.body.scrollHeight > 3000 + innerHeight)
  expect(await page.evaluate(() => scrollY)).toBe(0)
})

test.each([
  ['a press', (link: Locator) => link.click()],
  ['a key', (link: Locator) => link.press('Enter')],
])(
  'whoever goes back to a long list, and on with %s before it has reached its place, finds that place the next time',
  async (_, follow) => {
    const page = await openPage(`${kuma}/store`)
    await expect.poll(() => page.evaluate(() => [scrollTo(0, 3000), scrollY][1])).toBe(3000)
    await page.goto('/robots.txt')
    const release = await hold(page, /local\/search/)
    await page.goBack()
    await follow(linkTo(page.getByRole('navigation'), `${kuma}/home`))
    await see(page, 'ミッション')
    release()
    await page.goBack()
    await page.waitForFunction(() => scrollY === 3000)
  },
)

test('a page that was left before it was drawn is never shown at the address of the one before', async () => {
  const page = await openPage('/home')
  await linkTo(page, '/officialInformation').click()
  await linkTo(page, '/officialInformation/notice-4').click()
  await arrive(page, '/officialInformation/notice-4')
  // Once it is drawn, only the reload asks for its code.
  await linkTo(page, '/officialInformation/notice-4').waitFor({ state: 'detached' })
  const asked = page.waitForRequest('**/assets/OfficialInformationDetailPage*.js')
  const releaseLeft = await hold(page, '**/assets/OfficialInformationDetailPage*.js')
  const release = await hold(page, '**/assets/OfficialInformationPage*.js')
  await page.reload({ waitUntil: 'commit' })
  await asked
  await page.evaluate(() => history.back())
  await arrive(page, '/officialInformation')
  const code = page.waitForResponse('**/assets/OfficialInformationDetailPage*.js')
  releaseLeft()
  await (await code).finished()
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 300)))
  expect(await page.getByRole('main').count()).toBe(0)
  release()
  await linkTo(page, '/officialInformation/notice-4').waitFor()
})

test('after a step back a row stands where it was left, and the keyboard on the link that it followed', async () => {
  const page = await openPage(`${kuma}/home`)
  const row = page.locator('.items', { has: page.locator('a[href*="/store/items/"]') })
  await scrollTowards(page, row)
  const link = row.locator('a').nth(4)
  await link.focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Shift+Tab')
  const [href, left] = await link.evaluate((one) => [
    one.getAttribute('href'),
    one.closest('.items')!.scrollLeft,
  ])
  expect(left).toBeGreaterThan(0)
  await page.keyboard.press('Enter')
  await arrive(page, href as string)
  await button(page, '戻る').waitFor()
  await page.goBack()
  await expect.poll(() => page.evaluate(() => document.activeElement?.getAttribute('href'))).toBe(href)
  expect(await row.evaluate((one) => one.scrollLeft)).toBe(left)

  await row.locator('a').nth(3).click()
  await button(page, '戻る').click()
  await link.waitFor()
  expect(await page.evaluate(() => document.activeElement === document.body)).toBe(true)
})

test('the calendar leads to the next event, but whoever comes back to it, or loads it anew, finds the one that they had opened', async () => {
  const page = await openAs('fan', `${kuma}/home`)
  await linkTo(page, `${kuma}/events`).click()
  const event = page.locator('a[href^="/events/"]').first()
  await event.waitFor()
  await button(page, '次の月').waitFor()
  const scrolled = () => page.evaluate(() => scrollY)
  // It has led there once the page has rested for longer than that takes.
  const hasLed = async () => {
    const before = scrollY
    for (let frame = 0; frame < 20; frame++) await new Promise(requestAnimationFrame)
    return before > 0 && scrollY === before
  }
  await expect.poll(() => page.evaluate(hasLed)).toBe(true)
  await page.evaluate(() => scrollTo(0, 10))
  const goBack = async () => {
    await event.click()
    await button(page, '戻る').click()
  }
  for (const arrive of [goBack, () => page.reload()]) {
    await arrive()
    await expect.poll(scrolled).toBe(10)
    // By then it would have led on.
    await page.waitForTimeout(2000)
    expect(await scrolled()).toBe(10)
  }
})
