import Stack from '@mui/material/Stack'
import type { CollectionBoxFragment } from '#/api/fragments/collections.generated'
import { CollectionCard, CollectionCardSkeleton } from '#/components/cards/CollectionCard'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import { useTrackWithKey } from '#/shell/services/analytics'

const height = 'min(calc((100vw - 40px) * 190 / 335), calc(560px * 190 / 335))'

export interface ArtistCollectionListProps extends Paging {
  userCollections: CollectionBoxFragment[]
  artistId: string
}

export function ArtistCollectionList({ userCollections, artistId, ...paging }: ArtistCollectionListProps) {
  const { t } = useTranslator(['artistCollections'])
  const track = useTrackWithKey()

  const report = (collectionId: string) =>
    track('click_select', {
      artistId,
      collectionId,
      name: 'artistCollections',
    })

  return (
    <InfiniteList
      nodes={userCollections.map((collection) => (
        <CollectionCard
          key={collection.id}
          collection={collection}
          fullWidth
          sx={{ height }}
          actionAreaProps={{ onClick: () => report(collection.id) }}
        />
      ))}
      componentProps={{ spacing: 5 }}
      {...paging}
      emptyMessage={t('collectionEmptyMessage')}
      loadingComponent={
        <Stack spacing={5}>
          {[0, 1, 2].map((row) => (
            <CollectionCardSkeleton key={row} fullWidth />
          ))}
        </Stack>
      }
    />
  )
}
