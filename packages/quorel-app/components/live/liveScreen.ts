import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useShare } from '#/components/sharing/shareContent'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

/** Empties the cache when a live screen opens. That cancels queries under way: ask only once this is true. */
export function useStoreReset() {
  const client = useApolloClient()
  const [isDone, setDone] = useState(false)
  useEffect(() => {
    const done = () => setDone(true)
    client.resetStore().then(done, done)
  }, [client])
  return isDone
}

/** Tells of a query that is asked again and again once, until it has been answered. */
export function useFailureMessage({ error, loading }: { error?: unknown; loading: boolean }) {
  const { showError, withdraw } = useMessage()
  const told = useRef<number>(undefined)
  useEffect(() => {
    if (error) told.current ??= showError(error)
    else if (!loading && told.current) {
      withdraw([told.current])
      told.current = undefined
    }
  }, [error, loading, showError, withdraw])
}

/** Shows a failure of the video service by its code. */
export function useVideoError() {
  const { t } = useTranslator('agora')
  const { showError } = useMessage()
  return (error: unknown) =>
    void showError(t(`errors.${(error as { code?: string })?.code}`, t('errors.UNEXPECTED_ERROR')))
}

export function useBeforeUnload(callback: () => unknown) {
  const onUnload = useEffectEvent(callback)
  useEffect(() => {
    const listener = () => void onUnload()
    addEventListener('beforeunload', listener)
    return () => removeEventListener('beforeunload', listener)
  }, [])
}

/** Shares the address at which fans watch a stream. */
export function useLiveShare(
  namespace: 'liveDetail' | 'consoleLiveDetail',
  liveStreamId: string,
  displayName?: string | null,
) {
  const { t } = useTranslator(namespace)
  const { showError } = useMessage()
  const sharePage = useShare(generatePath(routes.LiveDetail, { liveStreamId }))
  return async () => {
    const title = displayName ? t('ogpTitle', { displayName }) : t('metaTitle')
    const text = displayName ? t('ogpDescription', { displayName }) : t('metaDescription')
    await sharePage({ title, text }).catch(showError)
  }
}
