export type RouteParams = Record<string, string>

const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Reads a path pattern once, so that every later match is cheap. Letter case and a last "/" don't count. */
export function compilePath(pattern: string) {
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
  const expression = new RegExp(`^${source}/?$`, 'i')

  return (pathname: string): RouteParams | null => {
    const values = expression.exec(pathname)?.slice(1)
    if (!values) return null
    return Object.fromEntries(
      names.flatMap((name, index) => (values[index] ? [[name, decode(values[index])]] : [])),
    )
  }
}
