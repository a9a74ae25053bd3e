// Tables of routes, settings and events hold such words too, and show no text.
const showsNoTexts = (path: string, code: string) =>
  /^(shell|tenants|schema|api)\//.test(path) && !/translat/i.test(code)

/** The namespaces that a module of the application names in a string, alone or before a colon. */
export function namedNamespaces(path: string, code: string, namespaces: ReadonlySet<string>) {
  if (!/\.tsx?$/.test(path) || /\.(generated|journey)\./.test(path) || showsNoTexts(path, code)) return []
  const words = [...code.matchAll(/['"`](\w+)(?=['"`:])/g)].map(([, word]) => word!)
  return [...new Set(words)].filter((word) => namespaces.has(word))
}
