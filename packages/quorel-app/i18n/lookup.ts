export type Language = 'ja' | 'en'
export interface Texts {
  [key: string]: string | Texts
}
export type Catalogues = Partial<Record<Language, Texts>>
export interface TextOptions {
  ns?: string
  count?: number
  defaultValue?: string
  [placeholder: string]: string | number | null | undefined
}

// Keys may hold dots themselves, so every way to cut the path is tried, nested objects first.
function find(texts: string | Texts | undefined, path: string): string | undefined {
  if (typeof texts !== 'object') return undefined
  for (let dot = path.indexOf('.'); dot >= 0; dot = path.indexOf('.', dot + 1)) {
    const head = path.slice(0, dot)
    const found = Object.hasOwn(texts, head) ? find(texts[head], path.slice(dot + 1)) : undefined
    if (found !== undefined) return found
  }
  const text = Object.hasOwn(texts, path) ? texts[path] : undefined
  return typeof text === 'string' ? text : undefined
}

// `Intl.PluralRules` would hold up a phone's start for this one rule.
const pluralOf = (language: Language, count: number) =>
  language === 'en' && Math.abs(count) === 1 ? 'one' : 'other'

const formats: Record<string, (text: string) => string> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
}

// $t(key), $t(namespace:key, format), {{value}} and {{-value}}
const slot = /\$t\(([^),]+)(?:,\s*(\w+))?\)|\{\{-?\s*(\w+)\s*\}\}/g

export function lookUp(
  catalogues: Catalogues,
  language: Language,
  boundNamespace: string,
  key: string,
  options: TextOptions = {},
): string | undefined {
  const [namespace, path] = splitKey(catalogues, key, options.ns ?? boundNamespace)

  const inPlace = (place: string, language: Language) => {
    const texts = catalogues[language]?.[place] as Texts | undefined
    const { count } = options
    const plural = count === undefined ? undefined : find(texts, `${path}_${pluralOf(language, count)}`)
    return plural ?? find(texts, path)
  }
  const text =
    inPlace(namespace, language) ??
    inPlace(namespace, 'ja') ??
    inPlace('common', language) ??
    inPlace('common', 'ja')

  // One pass: what a value holds is never read as a reference or placeholder.
  return text?.replace(slot, (_, reference?: string, format?: string, name?: string) => {
    if (!reference) return String(options[name!] ?? '')
    const inner =
      lookUp(catalogues, language, namespace, reference.trim(), { ...options, ns: undefined }) ?? ''
    return format && Object.hasOwn(formats, format) ? formats[format]!(inner) : inner
  })
}

// Messages from outside are looked up as keys too: their colon names no namespace.
export function splitKey(catalogues: Catalogues, key: string, bound: string) {
  const colon = key.indexOf(':')
  const namespace = key.slice(0, colon)
  return colon > 0 && Object.hasOwn(catalogues.ja ?? {}, namespace)
    ? ([namespace, key.slice(colon + 1)] as const)
    : ([bound, key] as const)
}
