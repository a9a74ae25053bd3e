import { createInstance, type i18n as Instance } from 'i18next'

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

const missing = '\0'

// The library looks for references in inserted values too; a joiner hides them until the text is done.
const hide = (value: TextOptions[string]) =>
  typeof value === 'string' ? value.replaceAll('$t(', '$\u2060t(') : value
const show = (text: string) => text.replaceAll('$\u2060t(', '$t(')

/** Looks for a text in the language, then in Japanese, each time first in the namespace, then in `common`. */
export function createLookup(catalogues: Catalogues) {
  const library: Instance = createInstance()
  library.init({
    resources: catalogues as Record<string, Record<string, Texts>>,
    lng: 'ja',
    fallbackLng: 'ja',
    defaultNS: 'common',
    fallbackNS: 'common',
    initAsync: false,
    // React escapes what it draws.
    interpolation: { escapeValue: false },
    missingInterpolationHandler: () => '',
    returnedObjectHandler: () => missing,
  })
  library.services.formatter?.add('uppercase', (text: string) => text.toUpperCase())
  library.services.formatter?.add('lowercase', (text: string) => text.toLowerCase())
  return {
    add(language: Language, texts: Texts) {
      for (const [namespace, group] of Object.entries(texts))
        library.addResourceBundle(language, namespace, group)
    },
    has: (language: Language) => library.hasResourceBundle(language, 'common'),
    find(language: Language, namespace: string, key: string, options: TextOptions = {}): string | undefined {
      const [ns, path] = splitKey(key, options.ns ?? namespace)
      const values = Object.fromEntries(Object.entries(options).map(([name, value]) => [name, hide(value)]))
      const text = library.t(path, {
        ...values,
        lng: language,
        ns,
        defaultValue: missing,
        ...(path.includes(':') && { nsSeparator: false }),
      })
      return text === missing ? undefined : show(text)
    },
    splitKey,
  }

  // Messages from outside are looked up as keys too: their colon names no namespace.
  function splitKey(key: string, bound: string) {
    const colon = key.indexOf(':')
    const namespace = key.slice(0, colon)
    return colon > 0 && library.hasResourceBundle('ja', namespace)
      ? ([namespace, key.slice(colon + 1)] as const)
      : ([bound, key] as const)
  }
}
