import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import { ArtistLiveStreamDocument } from '#/api/operations/current-live.generated'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { useAreaWatch } from '#/components/location/useAreaWatch'
import { owesInformation } from '#/components/memberships/premiumAccess'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemsOf } from '#/shell/data/connection'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { appHistory } from '#/shell/navigation/history'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { useWithTrueFigures } from '../useFigures'
import { GachaDetailDocument, GachaDetailForGuestDocument } from './ArtistGachaDetail.generated'
import { useGachaDraw } from './useGachaDraw'

const limit = 20

export const gachaDetailQuery = {
  signed: GachaDetailDocument,
  guest: GachaDetailForGuestDocument,
  variables: (artistId: string) => ({
    gachasArtistId: artistId,
    gachasPageInput: { limit },
    gachaTicketId,
  }),
}

export const useArtistGachaDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { user: viewer } = useCurrentUser()
  const artistId = useArtistId()
  const { gachaId } = router.query

  const query = useAudienceQuery(
    gachaDetailQuery.signed,
    gachaDetailQuery.guest,
    gachaDetailQuery.variables(artistId),
  )
  const live = useQuery(ArtistLiveStreamDocument, {
    variables: { artistId },
    skip: !runtimeConfig.modules.liveStream,
  })
  const { artist, user, gachaTicket, prepaidPointBalance } = query.data ?? {}
  const tab = useArtistTab({ artist, user })

  // The stored list may have grown by the pages of another screen.
  const gachas = itemsOf(query.data?.gachas).slice(0, limit)
  const index = gachaId === 'latest' ? 0 : gachas.findIndex(({ id }) => id === gachaId)
  const gacha = gachas[index]
  const currentGacha = useWithTrueFigures(useLoaded({ ...query, data: gacha }))

  const purse = { tickets: user?.gachaTicket?.available ?? 0, balance: prepaidPointBalance?.balance ?? 0 }
  const draw = useGachaDraw({
    artistId,
    gacha: currentGacha.data,
    purse,
    prepaidPointId: prepaidPointBalance?.prepaidPointId,
    needsPersonalInfo: !!gacha?.isPremium && owesInformation(artist?.patron, user),
  })

  const pathOf = (gachaId: string) => generatePath(routes.ArtistGachaDetail, { artistId, gachaId })
  const fallback = gachas[0] ? pathOf(gachas[0].id) : generatePath(routes.ArtistGachas, { artistId })
  // A stored list may be too old to hold the gacha: only the service's answer says that there is none.
  const isGone = !gacha && !!query.data && !query.loading && !query.error
  const movesOn = (isGone || (gachaId === 'latest' && !!gacha)) && !draw.roll.gachaRolling
  const moveOn = useEffectEvent(() => router.replace(fallback))
  useEffect(() => {
    if (movesOn) moveOn()
  }, [movesOn])

  // After a swipe `index` is a moment behind the address, and the next swipe or press may come sooner.
  function addressedIndex() {
    const place = gachas.findIndex(({ id }) => pathOf(id) === appHistory.getLocation().pathname)
    return place < 0 ? index : place
  }
  function handleAfterChange(next: number) {
    if (gachas[next] && next !== addressedIndex()) router.follow(pathOf(gachas[next].id))
  }

  return {
    state: {
      artistId,
      artist,
      user,
      isSigned: !!viewer?.isSigned,
      tab: { ...tab, isLive: !!live.data?.artist?.currentLive },
      gachas,
      index,
      currentGacha,
      gachaTicket,
      purse,
      areaWatch: useAreaWatch(gacha?.gpsData),
      draw,
    },
    actions: { handleAfterChange, onStep: (by: number) => handleAfterChange(addressedIndex() + by) },
  }
})

export type GachaDetailState = ReturnType<typeof useArtistGachaDetail>['state']
