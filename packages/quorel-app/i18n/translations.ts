import { atNextChance } from '#/shell/device/onReconnect'
import { getStoredLanguage } from '#/shell/device/preferences'
import { reportError } from '#/shell/services/crashReporting'
import { setDateLocale } from './formats'
import { japanese } from './japanese'
import { type Catalogues, type Language, lookUp, splitKey, type TextOptions } from './lookup'
import type { TextKeys } from './textKeys.generated'

export type Namespace = keyof TextKeys
type QualifiedKey = { [N in Namespace]: `${N}:${TextKeys[N]}` }[Namespace]

// A key written out must exist; one built from a value of the service stays open.
type Checked<K extends string, Known extends string> =
  Extract<K, Known> extends never ? (Record<never, 1> extends Record<K, 1> ? K : Known) : K

type KeyOf<N extends Namespace, K extends string> = Checked<
  K,
  TextKeys[N] | TextKeys['common'] | QualifiedKey
>

/** Looks a text up, of several keys the first that has one. `Translate<'login'>` knows the keys of `login`. */
export type Translate<N extends Namespace = 'common'> = <K extends string>(
  key: KeyOf<N, K> | readonly KeyOf<N, K>[],
  options?: string | TextOptions,
) => string

const catalogues: Catalogues = { ja: japanese }
const listeners = new Set<() => void>()
let language: Language = 'ja'
let requested: Language = 'ja'

const pause = 10_000

/** Restores the user's language. Wait for it before the first drawing. */
export async function initTranslations() {
  let isEnglish = false
  try {
    isEnglish = (await getStoredLanguage()) === 'en-US'
    await changeLanguage(isEnglish ? 'en' : 'ja')
  } catch (error) {
    reportError(error, 'initTranslations')
    await changeLanguage('ja')
    // It comes with the next line, unless the user has chosen another since.
    if (isEnglish) atNextChance(pause, () => void initTranslations())
  }
}

async function changeLanguage(next: Language) {
  requested = next
  if (next === 'en') catalogues.en ??= (await import('virtual:texts/en')).default
  if (requested !== next) return
  language = next
  setDateLocale(next)
  for (const listener of listeners) listener()
}

const told = new Set<string>()

/** Whether a screen has looked this text up: only such a message of an error is meant for the user. */
export const isOwnText = (text: string) => !!text && told.has(text)

const translate = (
  language: Language,
  namespace: Namespace,
  keys: readonly string[],
  { defaultValue, ...options }: TextOptions,
) => {
  for (const key of keys) {
    const needed = /^([a-z]\w*):[\w./-]+$/.exec(key)?.[1] ?? options.ns ?? namespace
    if (!Object.hasOwn(japanese, needed))
      console.error(`The texts of "${needed}" haven't arrived: name them in the module that shows "${key}".`)
    const text = lookUp(catalogues, language, namespace, key, options)
    if (text === undefined) continue
    told.add(text)
    return text
  }
  return defaultValue ?? splitKey(catalogues, keys.at(-1) ?? '', namespace)[1]
}

/** Names a namespace where no `useTranslator` or `namespace` does, so that its texts come with the module. */
export const textsOf = <N extends Namespace>(namespace: N) => namespace

// One function for each language and namespace, so that it is a steady dependency of effects.
const translators = new Map<string, Translate>()

export function translator<N extends Namespace>(language: Language, namespace: N): Translate<N> {
  const name = `${language}:${namespace}`
  const known = translators.get(name)
  if (known) return known
  const created: Translate = (key: string | readonly string[], options = {}) =>
    translate(
      language,
      namespace,
      typeof key === 'string' ? [key] : key,
      typeof options === 'string' ? { defaultValue: options } : options,
    )
  translators.set(name, created)
  return created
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
  get t() {
    return translator(language, 'common')
  },
}

export const toLocaleCode = (language?: string | null) => (language?.startsWith('en') ? 'en-US' : 'ja-JP')
