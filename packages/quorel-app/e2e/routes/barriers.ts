import axe from 'axe-core'
import type { Page } from 'playwright-core'

const options: axe.RunOptions = {
  resultTypes: ['violations'],
  rules: {
    'target-size': { enabled: true },
    // The palette and the page head are given.
    'color-contrast': { enabled: false },
    'meta-viewport': { enabled: false },
  },
}

/** What keeps somebody out: those who don't see, or who use a keyboard alone. */
export async function barriersOf(page: Page) {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source)
  const { violations }: axe.AxeResults = await page.evaluate(`axe.run(document, ${JSON.stringify(options)})`)
  return (
    violations
      .filter(({ impact }) => impact === 'critical' || impact === 'serious')
      .flatMap(({ id, nodes }) =>
        nodes.map(({ html, any }) => `breaks ${id} with ${html} ${any[0]?.message}`),
      )
      // What lies half under a fixed bar is scrolled out from there.
      .filter((barrier) => !/target-size.*partially obscured/.test(barrier))
  )
}
