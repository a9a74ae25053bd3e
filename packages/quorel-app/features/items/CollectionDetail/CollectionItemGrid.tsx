import { ItemTileGrid } from '#/components/items/ItemTileGrid'
import { ownedItemPath } from '#/components/items/itemPaths'
import { OwnedItemTile } from '#/components/items/OwnedItemTile'
import type { Paging } from '#/components/lists/useNextPage'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { HeldCollection, useCollectionDetail } from './useCollectionDetail'

interface CollectionItemGridProps extends Paging {
  collectionId: string
  collectionItems: ReturnType<typeof useCollectionDetail>['state']['collectionItems']
  userCollection: HeldCollection | null
  /** The holder, when it is another user. */
  userId?: string
  onSelectItem: (itemId: string) => void
}

export function CollectionItemGrid({
  collectionId,
  collectionItems,
  userCollection,
  userId,
  onSelectItem,
  ...paging
}: CollectionItemGridProps) {
  const counts = new Map(userCollection?.ownedItems?.map(({ itemId, ownedCount }) => [itemId, ownedCount]))
  return (
    <ItemTileGrid
      nodes={collectionItems.map(({ id, item }) => (
        <OwnedItemTile
          key={id}
          item={item}
          href={
            counts.get(id)
              ? ownedItemPath({ id }, userId)
              : generatePath(routes.CollectionItemDetail, { itemId: id, collectionId })
          }
          onClick={() => onSelectItem(id)}
          showShadow
          noItem={!counts.get(id)}
          ownedCount={counts.get(id)}
        />
      ))}
      {...paging}
    />
  )
}
