import type {
  PortfolioItemsDetailFragment,
  UserOwnedItemDetailFragment,
} from '#/api/fragments/owned-items.generated'
import type { Paging } from '#/components/lists/useNextPage'
import { ItemTileGrid, ItemTileGridSkeleton } from './ItemTileGrid'
import { ownedItemPath } from './itemPaths'
import { OwnedItemTile } from './OwnedItemTile'

interface HoldingsGridProps extends Paging {
  holdings: readonly (PortfolioItemsDetailFragment | UserOwnedItemDetailFragment)[]
  /** Their owner, unless that is the viewer. */
  userId?: string
  placeholders: number
  emptyMessage: string
}

/** What a user owns: a tile for each holding, which opens it. */
export const HoldingsGrid = ({ holdings, userId, placeholders, ...list }: HoldingsGridProps) => (
  <ItemTileGrid
    {...list}
    nodes={holdings.map(({ item, number, isUserProtected, isSystemProtected }) => (
      <OwnedItemTile
        key={`${item?.id}-${item?.sku?.id}`}
        item={item}
        href={ownedItemPath(item, userId)}
        ownedCount={number}
        isProtected={isUserProtected || isSystemProtected}
        showIcon
      />
    ))}
    loadingComponent={<ItemTileGridSkeleton count={placeholders} />}
  />
)
