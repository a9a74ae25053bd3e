import { compilePath } from '#/shell/navigation/matchPath'
import { routes } from '#/shell/navigation/routes'

const namesIn = (pattern: string) => pattern.split(':').length
// Where several fit, the one with the fewest names says most.
const patterns = Object.values(routes).sort((one, other) => namesIn(one) - namesIn(other))
const readers = patterns.map((pattern) => [pattern, compilePath(pattern)] as const)

const toPattern = (path: string) => readers.find(([, read]) => read(path))?.[0] ?? path

// An address, or a path that begins a word, and behind it the query. Both are read once, however long they are.
const address =
  /(:\/\/[^\s/?#"')]*)(\/[^\s?#"')]*)?(?:[?#][^\s"')]*)?|(?<![^\s"'(=])(\/[^\s?#"')]*)(?:[?#][^\s"')]*)?|^\?\S+/g

/**
 * For outside services. Addresses carry reset codes in their query, and in their path what hands over a ticket:
 * of a page only its route is told.
 */
export const withoutCodes = (text: string) =>
  text.replace(address, (_, host = '', path = '', start = '') => host + toPattern(path || start))
