import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { moveTo, openBrowser } from '../browser'
import { drawAll } from '../steps/page'

const { openAs, openPage } = openBrowser()

/** Presses the Tab key once round the page, and describes the stops without a ring, or off screen, or under a bar. */
async function unseenStops(page: Page) {
  const unseen: string[] = []
  for (let count = 0; count < 150; count++) {
    await page.keyboard.press('Tab')
    const stop = await page.evaluate(() => {
      const element = document.activeElement!
      if (element === document.body) return null
      const { x, y, width, height } = element.getClientRects()[0]!
      const layers = document.elementsFromPoint(x + width / 2, y + height / 2)
      const isOnScreen = layers.includes(element) && layers[0]!.closest('nav') === element.closest('nav')
      const isSeen = isOnScreen && getComputedStyle(element).outlineStyle !== 'none'
      return { isSeen, text: element.outerHTML.slice(0, 200) }
    })
    if (!stop) {
      expect(count).toBeGreaterThan(10)
      break
    }
    if (!stop.isSeen) unseen.push(stop.text)
  }
  return unseen
}

test.each(['/home', '/artists/artist0000000000000000000000/home'])(
  'every stop of the Tab key on %s can be seen',
  async (path) => {
    const page = await openAs('fan', path)
    const likes = page.getByRole('button', { name: 'いいね' })
    // The end of a long page is drawn once somebody comes near.
    const atTheEnd = () => page.evaluate(() => scrollTo(0, document.body.scrollHeight))
    await expect.poll(() => atTheEnd().then(() => likes.count())).toBeGreaterThan(0)
    await expect.poll(() => page.evaluate(() => [scrollTo(0, 0), scrollY][1])).toBe(0)
    expect(await unseenStops(page)).toEqual([])
  },
)

test('a screen reader hears the title of each new page, and of no other change of address', async () => {
  const page = await openAs('fan', '/home')
  const reader = await page.context().newCDPSession(page)
  const heard = async () => {
    const { nodes } = await reader.send('Accessibility.getFullAXTree')
    const voice = nodes.findLast(({ role }) => role?.value === 'status')
    return nodes.find(({ nodeId }) => nodeId === voice?.childIds?.[0])?.name?.value
  }
  const tab = page.getByRole('navigation').getByRole('link', { name: 'マイページ' })
  await tab.waitFor()
  expect(await heard()).toBeUndefined()
  // The bar is always on screen: its tabs move no page.
  await drawAll(page)
  await page.keyboard.press('Shift+Tab')
  expect(await tab.evaluate((link) => [link === document.activeElement, scrollY])).toEqual([true, 0])
  await page.keyboard.press('Enter')
  await expect.poll(heard).toMatch(/^プロフィール/)
  expect(await tab.evaluate((link) => link === document.activeElement)).toBe(true)
  // A new page would begin with silence.
  await moveTo(page, '/myProfile?tab=2')
  expect(await heard()).toMatch(/^プロフィール/)
})

test('the tutorial is passed with the Enter key alone', async () => {
  const page = await openPage('/tutorial')
  await page.getByRole('button', { name: '次へ' }).focus()
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'はじめる' }).waitFor()
  await page.keyboard.press('Enter')
  await page.waitForURL('**/home')
})
