import { makeVar } from '@apollo/client'
import { i18n, subscribeToLanguage } from '#/i18n/translations'

const minute = makeVar(0)
const language = makeVar(i18n.language)

/** What the cache has computed from the time or in a language is computed anew when these move on. */
export function keepDerivedFieldsFresh() {
  setInterval(() => minute(minute() + 1), 60_000)
  subscribeToLanguage(() => language(i18n.language))
}

export function now() {
  minute()
  return Date.now()
}

/** Marks a text whose words are the date library's own. */
export function inLanguage<Text>(text: Text) {
  language()
  return text
}
