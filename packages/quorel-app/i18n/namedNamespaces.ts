// Tables of routes, settings and events look alike, and show no text.
const showsNoTexts = (path: string, code: string) =>
  /^(shell|tenants|schema|api)\//.test(path) && !/translat/i.test(code)

const calls = /\b(?:useTranslator|translator|textsOf)\(([^()]*)\)/g
const names = [
  // 'namespace:key'
  /['"`](\w+):/g,
  // namespace="login", const namespace = 'login', labels="login"; but a type shows nothing.
  /\b(?:namespace|labels)\s*(?:=|:|\?\?)\s*['"](\w+)['"](?!\s*\|)/g,
]

/** The namespaces of which a module of the application shows texts. */
export function namedNamespaces(path: string, code: string, namespaces: ReadonlySet<string>) {
  if (!/\.tsx?$/.test(path) || /\.(generated|journey)\./.test(path) || showsNoTexts(path, code)) return []
  const given = [...code.matchAll(calls)].flatMap(([, list = '']) => [...list.matchAll(/['"](\w+)['"]/g)])
  const found = [...given, ...names.flatMap((form) => [...code.matchAll(form)])].map(([, name]) => name!)
  return [...new Set(found)].filter((name) => namespaces.has(name))
}
