import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openBrowser } from '../browser'
import { isDrawn, waiting } from '../routes/walk'

const { openAs } = openBrowser()
const start = `/artists/${'kuma'.padEnd(28, '0')}/threads`
const steps = 16

/** Throws the same for the same seed. */
function createDice(seed: number) {
  let last = seed
  return (sides: number) => {
    last = (last * 48_271) % 2_147_483_647
    return last % sides
  }
}

const places = {
  tab: 'nav a:not([aria-current])',
  link: 'main a[href^="/"]:not([target])',
  back: '[data-leads-back]',
  help: '[aria-label=ヘルプ]',
  close: '.MuiModal-root [aria-label=閉じる]',
}

/** Where a finger would hit such a thing. */
const findPlaces = (page: Page, selector: string) =>
  page.evaluate(
    (wanted) =>
      [...document.querySelectorAll(wanted)].flatMap((element) => {
        const { x, y, width, height } = element.getBoundingClientRect()
        const place = [x + width / 2, y + height / 2] as const
        const isHit = element.contains(document.elementFromPoint(...place))
        return isHit && !(element instanceof HTMLAnchorElement && element.href === location.href)
          ? [place]
          : []
      }),
    selector,
  )

/** Waits until the page is at rest, and tells what one sees: where it is, and how many pages lie over it. */
async function look(page: Page) {
  const see = () =>
    page.evaluate(() => {
      const covers = [...document.querySelectorAll('.MuiModal-root')].filter((one) => one.checkVisibility())
      return { path: location.pathname, title: document.title, covers: covers.length }
    })
  for (let seen = await see(); ; ) {
    const isAtRest = await page.evaluate(isDrawn, waiting)
    // For so long a tap may wait for an answer, with the old page on the screen.
    await page.waitForTimeout(120)
    const last = seen
    seen = await see()
    // A page that has just been drawn has no title of its own yet.
    if (isAtRest && seen.title.includes(' | ') && JSON.stringify(seen) === JSON.stringify(last)) return seen
  }
}

const canGoBack = (page: Page) => page.evaluate(() => !!history.state?.before)

async function walk(seed: number) {
  const dice = createDice(seed * 7919)
  const page = await openAs('fan', start)
  for (const what of ['**/assets/*.js', '**/local/graphql'])
    await page.route(what, async (route) => {
      await new Promise((resolve) => setTimeout(resolve, dice(4) * 100))
      await route.fallback().catch(() => undefined)
    })
  let last = await look(page)
  const walked: string[] = []

  async function tap(kind: keyof typeof places) {
    const found = await findPlaces(page, places[kind])
    const place = found[dice(found.length || 1)]
    if (place) await page.touchscreen.tap(...place)
    walked.push(`${kind}${place ? '' : ' (none)'}`)
  }
  /** Where another page is, another title stands. */
  async function check() {
    const left = last
    await expect
      .poll(
        async () => {
          last = await look(page)
          return left.path === last.path || left.title !== last.title
        },
        { message: walked.join('\n') },
      )
      .toBe(true)
    walked.push(JSON.stringify(last))
    return `${last.path} ${last.covers}`
  }
  async function stepBack() {
    const before = await check()
    if (!(await canGoBack(page))) return false
    walked.push('step back')
    await page.evaluate(() => history.back())
    expect(await check(), walked.join('\n')).not.toBe(before)
    return true
  }

  const moves = [
    () => tap('tab'),
    () => tap('tab'),
    () => tap('link'),
    () => tap('link'),
    async () => (await canGoBack(page)) && tap('back'),
    async () => {
      await tap('help')
      if (dice(2)) await tap('close')
    },
    stepBack,
    async () => {
      walked.push('step forward')
      await page.evaluate(() => history.forward())
    },
  ]
  for (let step = 0; step < steps; step++) {
    await moves[dice(moves.length)]!()
    // Every third time somebody can't wait.
    if (dice(3)) await check()
  }
  while (await stepBack());
}

test('whoever taps here and there, steps back and can’t wait sees the page of the address, and what each step does', async () => {
  await Promise.all([1, 2, 3, 4, 5, 6].map(walk))
})
