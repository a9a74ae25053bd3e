import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { receivedTrades, tradeBox } from '#/components/trades/tradeLists'
import { itemsOf } from '#/shell/data/connection'
import type { RefreshedField } from '#/shell/data/refreshOnReturn'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import {
  ArtistTradeDocument,
  ArtistTradeForGuestDocument,
  FetchNewArtistTradeDocument,
} from './ArtistTrade.generated'

// The status sets are those of the documents, in their order: they are part of a stored list's name.
const refreshedLists = (artistId: string): RefreshedField[] => [
  { fieldName: 'artistTradeNegotiations', ...tradeBox, listArguments: { artistId } },
  {
    fieldName: 'tradeNegotiationsMyRequests',
    ...tradeBox,
    listArguments: { artistId, status: ['in_progress', 'broken_off', 'dropped', 'agreed'] },
  },
  {
    ...receivedTrades,
    listArguments: { artistId, status: ['in_progress', 'rejected', 'accepted', 'expired', 'dropped'] },
  },
]

export const artistTradeQuery = {
  signed: ArtistTradeDocument,
  guest: ArtistTradeForGuestDocument,
  allowAnonymous: true,
  variables: (artistId: string) => ({ artistId }),
}

export const useArtistTrade = createPageHook(() => {
  const artistId = useArtistId()
  const { router } = useRouteNavigation()
  const track = useTrackWithKey()
  const { user: account } = useCurrentUser()

  const { data, items, paging } = usePagedList({
    query: useAudienceDocument(artistTradeQuery.signed, artistTradeQuery.guest, artistTradeQuery),
    variables: artistTradeQuery.variables(artistId),
    list: (data) => data.artistTradeNegotiations,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistTradeDocument,
      variables: { artistId, pageInput: { limit: 30 } },
      fields: refreshedLists(artistId),
      onCompleted: setCurrentArtist,
    },
  })

  return {
    state: {
      tab: useArtistTab(data),
      isAnswered: !!data,
      /** Their own trades come with the answer. */
      isViewerAwaited: !!account && !data,
      myInProgressTrades: [
        ...itemsOf(data?.tradeNegotiationsMyRequests),
        ...itemsOf(data?.tradeMyCandidates).flatMap(({ tradeNegotiation }) => tradeNegotiation ?? []),
      ],
      trades: items,
      paging,
    },
    actions: {
      onOpenRequest: () => track('click_trade', { artistId }),
      onGoToCollections() {
        track('click_toMyCollection', { artistId })
        router.push(generatePath(routes.ArtistCollections, { artistId }))
      },
    },
  }
})
