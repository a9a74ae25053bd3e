import { useMemo } from 'react'
import { useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { itemsOf } from '#/shell/data/connection'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { searchIndexNames } from '#/shell/search/searchRecords'
import { useCurrentUser } from '#/shell/session/session'
import { ArtistStoreDocument, ArtistStoreForGuestDocument } from './ArtistStore.generated'
import { useViewedRow } from './useViewedRow'

/** The text of each order in the menu, and the index that holds it. */
export const storeSorts = {
  newArrivalOrder: searchIndexNames.items,
  cheapestFirst: searchIndexNames.itemsPriceAsc,
  highestFirst: searchIndexNames.itemsPriceDesc,
}
export type StoreSort = keyof typeof storeSorts

export const artistStoreQuery = {
  signed: ArtistStoreDocument,
  guest: ArtistStoreForGuestDocument,
  variables: (artistId: string) => ({ artistId, storeArtistId: artistId }),
}

export const useArtistStore = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { user: account } = useCurrentUser()
  const artistId = useArtistId()

  const store = useLoaded(
    useAudienceQuery(artistStoreQuery.signed, artistStoreQuery.guest, artistStoreQuery.variables(artistId)),
  )

  const viewed = useMemo(
    () =>
      store.data && {
        items: itemsOf(store.data.recentlyStoreViewedItems).flatMap(({ item }) => item ?? []),
        collections: itemsOf(store.data.recentlyViewedCollections).flatMap(
          ({ collection }) => collection ?? [],
        ),
      },
    [store.data],
  )
  const viewedItems = useViewedRow('viewedItems', viewed?.items)
  const viewedCollections = useViewedRow('viewedCollections', viewed?.collections)

  const [sort, onSort] = useVisitState<StoreSort>('storeSort', 'newArrivalOrder')

  return {
    state: {
      artistId,
      tab: useArtistTab(store.data),
      store,
      viewedItems,
      viewedCollections,
      sort,
      isSigned: !!account?.isSigned,
      // A guest's isn't asked for here.
      point: store.data && account?.isSigned ? (store.data.prepaidPointBalance?.balance ?? 0) : undefined,
    },
    actions: {
      onSort,
      onSearch: ({ keyword }: { keyword: string }) =>
        router.push(generateQueryPath(routes.StoreRequestProvidableItemSearch, { artistId }, { keyword })),
    },
  }
})
