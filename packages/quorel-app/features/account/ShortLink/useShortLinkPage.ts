import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import {
  appAddress,
  isPhoneBrowser,
  openStoreUnlessLeft,
  phoneOfBrowser,
} from '#/components/errorPages/openInstalledApp'
import { createPageHook } from '#/components/page'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ShortLinkDocument } from './ShortLink.generated'

/** The path that a short link stands for; its query string and fragment are dropped. */
const targetOf = (redirectUrl?: string | null) =>
  redirectUrl && URL.canParse(redirectUrl) ? new URL(redirectUrl).pathname : undefined

export const useShortLinkPage = createPageHook(() => {
  const { router } = useRouteNavigation()
  const shortLinkId = router.query.zoravitId ?? ''
  const { data } = useQuery(ShortLinkDocument, { variables: { shortLinkId } })
  const target = targetOf(data?.shortLink?.redirectUrl)

  useEffect(() => {
    const phone = phoneOfBrowser()
    if (!phone || !isPhoneBrowser()) return
    location.assign(appAddress(phone))
    openStoreUnlessLeft(phone)
  }, [])

  // In place of this page: coming back to it would only lead on again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the link opens once
  useEffect(() => {
    if (target && !isPhoneBrowser()) router.replace(target)
  }, [target])

  return { state: {}, actions: {} }
})
