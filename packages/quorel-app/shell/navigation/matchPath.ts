export type RouteParams = Record<string, string>

export const safeDecode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function readPattern(pattern: string) {
  const names: string[] = []
  const source = pattern
    .split('/')
    .slice(1)
    .map((segment) => {
      const [, name, values, optional] = segment.match(/^:(\w+)(?:\((.*)\))?(\?)?$/) ?? []
      if (!name) return `/${segment}`
      names.push(name)
      return optional ? `(?:/(${values ?? '[^/]+'}))?` : `/(${values ?? '[^/]+'})`
    })
    .join('')
  return { names, expression: new RegExp(`^${source}/?$`, 'i') }
}

/** Reads a path pattern once, when a path begins like it. Letter case and a last "/" don't count. */
export function compilePath(pattern: string) {
  const start = pattern.replace(/:.*/, '').toLowerCase()
  let read: ReturnType<typeof readPattern> | undefined

  return (pathname: string): RouteParams | null => {
    if (!`${pathname}/`.toLowerCase().startsWith(start)) return null
    read ??= readPattern(pattern)
    const { names, expression } = read
    const values = expression.exec(pathname)?.slice(1)
    if (!values) return null
    return Object.fromEntries(
      names.flatMap((name, index) => (values[index] ? [[name, safeDecode(values[index])]] : [])),
    )
  }
}

// A word is narrower than a choice of words, and that than any value; the first segment that differs decides.
const widthOf = (pattern: string) =>
  pattern.replace(/\/([^/]*)/g, (_, segment: string) =>
    segment[0] !== ':' ? '0' : segment.includes('(') ? '1' : '2',
  )

export const isNarrower = (pattern: string, other: string) => widthOf(pattern) < widthOf(other)
