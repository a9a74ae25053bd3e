import type { TypedDocumentNode } from '@apollo/client'
import { useFragment } from '@apollo/client/react'
import { tradeBox } from '#/components/trades/tradeLists'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import type {
  UserTradeDetailQuery,
  UserTradeDetailQueryVariables,
} from './UserTradeDetail/UserTradeDetail.generated'

const artistPage = runtimeConfig.applicationType === 'standalone' ? routes.ArtistTop : routes.ArtistTrade

/** The trade of the route, with its messages. */
export function useTradeDetail<Data extends UserTradeDetailQuery>(
  query: TypedDocumentNode<Data, UserTradeDetailQueryVariables>,
) {
  const { tradeNegotiationId = '' } = useRouteNavigation().router.query
  const { user } = useCurrentUser()
  const list = usePagedList({
    query,
    variables: { tradeNegotiationId },
    list: ({ tradeNegotiation }: UserTradeDetailQuery) => tradeNegotiation?.comments,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 30 } }),
  })
  const trade = useLoaded(list, ({ tradeNegotiation }: UserTradeDetailQuery) => tradeNegotiation)
  // A trade from a list tells its status and its parties before the answer does.
  const stored = useFragment({
    ...tradeBox,
    from: { __typename: 'TradeNegotiation', id: tradeNegotiationId },
  })
  const known = trade.data ?? (stored.complete && trade.status !== 'missing' ? stored.data : undefined)
  const artistId = known?.candidates?.[0]?.candidateItems?.[0]?.item?.issuedArtist?.id

  return {
    tradeNegotiationId,
    list,
    known,
    artistId,
    detail: {
      trade,
      status: known?.status,
      myUserId: user?.uid,
      backPage: artistId && generatePath(artistPage, { artistId }),
      messages: list.items,
      paging: list.paging,
    },
  }
}
