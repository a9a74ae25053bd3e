import japanese from 'virtual:texts/ja'
import { Preferences } from '@capacitor/preferences'
import { setDateLocale } from './formats'
import { type Catalogues, type Language, lookUp, splitKey, type TextOptions, type Texts } from './lookup'
import tenantTexts from './tenantTexts.json'
import type { TextKeys } from './textKeys.generated'

export type Namespace = keyof TextKeys
type QualifiedKey = { [N in Namespace]: `${N}:${TextKeys[N]}` }[Namespace]

// A key written out must exist; one built from a value of the service stays open.
type Checked<K extends string, Known extends string> =
  Extract<K, Known> extends never ? (Record<never, 1> extends Record<K, 1> ? K : Known) : K

/** Looks a text up; `Translate<'login'>` knows the keys of `login`. */
export type Translate<N extends Namespace = 'common'> = <K extends string>(
  key: Checked<K, TextKeys[N] | TextKeys['common'] | QualifiedKey>,
  options?: string | TextOptions,
) => string

const catalogues: Catalogues = { ja: withTenantTexts(japanese, tenantTexts.ja) }
const listeners = new Set<() => void>()
let language: Language = 'ja'
let requested: Language = 'ja'

/** Restores the user's language. Wait for it before the first drawing. */
export async function initTranslations() {
  const { value } = await Preferences.get({ key: 'lang' })
  await changeLanguage(value?.startsWith('en') ? 'en' : 'ja')
}

async function changeLanguage(next: Language) {
  requested = next
  if (next === 'en')
    catalogues.en ??= withTenantTexts((await import('virtual:texts/en')).default, tenantTexts.en)
  if (requested !== next) return
  language = next
  setDateLocale(next)
  for (const listener of listeners) listener()
}

function withTenantTexts(texts: Texts, tenant: Texts): Texts {
  const result = { ...texts }
  for (const [name, value] of Object.entries(tenant)) {
    if (typeof value === 'string') result.common = merge(result.common, { [name]: value })
    else result[name] = merge(result[name], value)
  }
  return result
}

function merge(base: Texts | string | undefined, over: Texts): Texts {
  const result = typeof base === 'object' ? { ...base } : {}
  for (const [key, value] of Object.entries(over))
    result[key] = typeof value === 'string' ? value : merge(result[key], value)
  return result
}

// One function for each language and namespace, so that it is a steady dependency of effects.
const translators = new Map<string, Translate>()

export function translator<N extends Namespace>(language: Language, namespace: N): Translate<N> {
  const name = `${language}:${namespace}`
  const translate =
    translators.get(name) ??
    ((key: string, options?: string | TextOptions) => {
      const given = typeof options === 'string' ? { defaultValue: options } : options
      return (
        lookUp(catalogues, language, namespace, key, given) ??
        given?.defaultValue ??
        splitKey(catalogues, key, namespace)[1]
      )
    })
  translators.set(name, translate)
  return translate
}

export function subscribeToLanguage(listener: () => void) {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

export const i18n = {
  get language() {
    return language
  },
  changeLanguage,
  /** The same lookup outside screens. */
  t: ((key: string, options?: string | TextOptions) =>
    translator(language, 'common')(key, options)) as Translate,
}

export const toLocaleCode = (language?: string | null) => (language?.startsWith('en') ? 'en-US' : 'ja-JP')
