import { compilePath } from '../../shell/navigation/matchPath'
import type { Walk } from './walk'

/** Names the links to these paths, on the page and in its side menu. */
export function linksTo(patterns: string[]): Walk['inspect'] {
  const matchers = patterns.map(compilePath)
  return async (page, settle) => {
    const read = () =>
      page.evaluate(() =>
        [...document.links]
          // A banner leads wherever its artist has chosen.
          .filter((link) => link.origin === location.origin && !link.ariaLabel?.includes('バナー'))
          .map((link) => link.pathname),
      )
    const paths = await read()
    const menu = page.getByRole('button', { name: 'メニュー', exact: true, expanded: false }).first()
    if (await menu.isVisible()) {
      await menu.click()
      await page.getByRole('dialog').getByRole('link').first().waitFor()
      await settle()
      paths.push(...(await read()))
      await page.keyboard.press('Escape')
      await page.getByRole('dialog').waitFor({ state: 'hidden' })
    }
    return paths.filter((path) => matchers.some((matches) => matches(path))).map((path) => `links to ${path}`)
  }
}
