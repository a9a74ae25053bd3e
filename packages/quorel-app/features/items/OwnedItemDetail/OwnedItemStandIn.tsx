import type { PortfolioItemsDetailFragment } from '#/api/fragments/owned-items.generated'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import type { HeldItem, Holding } from '#/components/items/itemRecords'
import { useRehearsedQuery } from '#/shell/data/useRehearsedQuery'
import { OwnedItemDetailTemplate } from './OwnedItemDetailTemplate'
import { useOwnedItemDetail } from './useOwnedItemDetail'

/** The page with an item, for its rehearsal. */
export default function OwnedItemStandIn({ like }: { like: PortfolioItemsDetailFragment }) {
  const { state, actions } = useOwnedItemDetail()
  useRehearsedQuery(PortfolioDocument)
  // Without its files, which even a hidden page would fetch.
  const item = { ...like.item, thumbnail: null, rarityIconImage: null } as HeldItem
  const data = { ...like, item } as Holding
  return <OwnedItemDetailTemplate {...actions} state={{ ...state, portfolio: { status: 'ready', data } }} />
}
