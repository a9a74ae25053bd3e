import { makeVar } from '@apollo/client'
import { subscribeToLanguage } from '#/i18n/translations'

const moment = makeVar(0)

/** Fields that depend on the time or the language are computed anew each minute and with each language. */
export function keepDerivedFieldsFresh() {
  const refresh = () => moment(moment() + 1)
  setInterval(refresh, 60_000)
  subscribeToLanguage(refresh)
}

/** The present time; what reads it in the cache is computed anew when it has moved on. */
export function now() {
  moment()
  return Date.now()
}
