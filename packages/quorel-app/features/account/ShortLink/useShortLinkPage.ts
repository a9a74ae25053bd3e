import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import { appAddress, openStoreUnlessLeft, phoneOfBrowser } from '#/components/errorPages/openInstalledApp'
import { createPageHook } from '#/components/page'
import { parseAddress } from '#/shell/navigation/parseAddress'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ShortLinkDocument } from './ShortLink.generated'

export const useShortLinkPage = createPageHook(() => {
  const { router } = useRouteNavigation()
  const shortLinkId = router.query.zoravitId ?? ''
  const { data } = useQuery(ShortLinkDocument, { variables: { shortLinkId } })
  // The link's query string and fragment are dropped.
  const target = parseAddress(data?.shortLink?.redirectUrl)?.pathname

  useEffect(() => {
    const phone = phoneOfBrowser()
    if (!phone) return
    location.assign(appAddress(phone))
    openStoreUnlessLeft(phone)
  }, [])

  // In place of this page: coming back to it would only lead on again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the link opens once
  useEffect(() => {
    if (target && !phoneOfBrowser()) router.replace(target)
  }, [target])

  return { state: {}, actions: {} }
})
