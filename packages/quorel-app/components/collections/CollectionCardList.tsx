import Stack from '@mui/material/Stack'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { Paging } from '#/components/lists/useNextPage'
import { CollectionCard, type CollectionCardProps, CollectionCardSkeleton } from './CollectionCard'

const height = 'min(calc((100vw - 40px) * 190 / 335), calc(560px * 190 / 335))'

interface CollectionCardListProps<Entry> extends Paging {
  collections: readonly Entry[]
  emptyMessage: string
  onSelect: (collection: Entry) => void
}

/** Cards as wide as the page, one below the other. */
export function CollectionCardList<Entry extends CollectionCardProps['collection']>({
  collections,
  onSelect,
  ...list
}: CollectionCardListProps<Entry>) {
  return (
    <InfiniteList
      nodes={collections.map((collection) => (
        <CollectionCard
          key={collection.id}
          collection={collection}
          fullWidth
          sx={{ height }}
          actionAreaProps={{ onClick: () => onSelect(collection) }}
        />
      ))}
      componentProps={{ spacing: 5 }}
      loadingComponent={
        <Stack spacing={5}>
          {[0, 1, 2].map((row) => (
            <CollectionCardSkeleton key={row} fullWidth />
          ))}
        </Stack>
      }
      {...list}
    />
  )
}
