import { useEffect, useSyncExternalStore } from 'react'
import { i18n, type Namespace, subscribeToLanguage, translator } from './translations'

const useLanguage = () => useSyncExternalStore(subscribeToLanguage, () => i18n.language)

/** `t` reads the first namespace given; others are reached with "namespace:key". */
export function useTranslator<N extends Namespace = 'common'>(namespaces?: N | readonly [N, ...Namespace[]]) {
  const namespace = (typeof namespaces === 'object' ? namespaces[0] : namespaces) ?? 'common'
  return { t: translator(useLanguage(), namespace as N), i18n }
}

/** Called by the root component: the document says which language it is in. */
export function useRootLanguage() {
  const language = useLanguage()
  useEffect(() => {
    document.documentElement.lang = language
  }, [language])
}
