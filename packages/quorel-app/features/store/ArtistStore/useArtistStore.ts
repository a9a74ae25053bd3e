import { useEffect } from 'react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemsOf } from '#/shell/data/connection'
import { currentArtistVar } from '#/shell/data/sharedValues'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { searchIndexNames } from '#/shell/search/searchRecords'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { useStoreSearch } from '../useStoreSearch'
import { ArtistStoreDocument, ArtistStoreForGuestDocument } from './ArtistStore.generated'
import { useViewedRow } from './useViewedRow'

/** The text of each order in the menu, and the index that holds it. */
export const storeSorts = {
  newArrivalOrder: searchIndexNames.items,
  cheapestFirst: searchIndexNames.itemsPriceAsc,
  highestFirst: searchIndexNames.itemsPriceDesc,
}
export type StoreSort = keyof typeof storeSorts

export const useArtistStore = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { user: account, userClaims } = useCurrentUser()
  const artistId = router.query.artistId ?? runtimeConfig.artistId

  const store = useLoaded(
    useAudienceQuery(ArtistStoreDocument, ArtistStoreForGuestDocument, { artistId, storeArtistId: artistId }),
  )
  const { artist, user, prepaidPointBalance } = store.data ?? {}
  useEffect(() => {
    if (artist) currentArtistVar(artist)
  }, [artist])

  const viewedItems = useViewedRow(
    'viewedItems',
    store.data && itemsOf(store.data.recentlyStoreViewedItems).flatMap(({ item }) => item ?? []),
  )
  const viewedCollections = useViewedRow(
    'viewedCollections',
    store.data && itemsOf(store.data.recentlyViewedCollections).flatMap(({ collection }) => collection ?? []),
  )

  const [sort, onSort] = useVisitState<StoreSort>('storeSort', 'newArrivalOrder')
  const search = useStoreSearch(artistId, { indexName: storeSorts[sort] })

  return {
    state: {
      artistId,
      store,
      viewedItems,
      viewedCollections,
      search,
      sort,
      isSigned: !!account?.isSigned,
      point: prepaidPointBalance?.balance,
      artistName: artist?.displayName,
      liveStreamId: artist?.currentLive?.id,
      user,
      isArtist: isArtistOf(runtimeConfig.organizationId, userClaims),
      followArtists: user?.organizationFollowees,
      memberArtists: user?.organizationPatrons,
    },
    actions: {
      onSort,
      onSearch: ({ keyword }: { keyword: string }) =>
        router.push(generateQueryPath(routes.StoreRequestProvidableItemSearch, { artistId }, { keyword })),
    },
  }
})
