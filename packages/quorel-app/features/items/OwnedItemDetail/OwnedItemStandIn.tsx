import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import type { Holding } from '#/components/items/itemRecords'
import { useRehearsedQuery } from '#/shell/data/useRehearsedQuery'
import { OwnedItemDetailTemplate } from './OwnedItemDetailTemplate'
import { useOwnedItemDetail } from './useOwnedItemDetail'

/** The page with an item, for its rehearsal. */
export default function OwnedItemStandIn({ like }: { like: Holding }) {
  const { state, actions } = useOwnedItemDetail()
  useRehearsedQuery(PortfolioDocument)
  // Without its files, which even a hidden page would fetch.
  const data: Holding = { ...like, item: { ...like.item, thumbnail: null, rarityIconImage: null } }
  return <OwnedItemDetailTemplate {...actions} state={{ ...state, portfolio: { status: 'ready', data } }} />
}
