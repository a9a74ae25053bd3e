import Box from '@mui/material/Box'
import { Fade, Icons, SkeletonText } from 'quorel-ui'
import { memo } from 'react'
import type { MagazineItemFragment } from '#/api/fragments/items.generated'
import { SectionBox } from '#/components/layout/boxes'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { SmallStoreItemCard, SmallStoreItemCardSkeleton } from '#/components/store/SmallStoreItemCard'
import {
  StoreCollectionCard,
  type StoreCollectionCardProps,
  StoreCollectionCardSkeleton,
} from '#/components/store/StoreCollectionCard'
import { useTranslator } from '#/i18n/useTranslator'
import { type Connection, itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'

type Collection = StoreCollectionCardProps['collection']
type RowProps<Item> = { artistId: string; items?: readonly Item[]; loading?: boolean }

const twoColumns = { display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: 3 }

function StoreCollectionsRow({ artistId, collections }: { artistId: string; collections: Collection[] }) {
  const { t } = useTranslator('artistStore')
  if (!collections.length) return null
  return (
    <SectionBox sx={{ px: 5 }}>
      <SectionTitle listHref={generatePath(routes.StoreCollectionsSelect, { artistId })} trans={t('toList')}>
        {t('collectionTitle')}
      </SectionTitle>
      <Box sx={twoColumns}>
        {collections.map((collection) => (
          <StoreCollectionCard key={collection.id} collection={collection} conductorName="artistStore" />
        ))}
      </Box>
    </SectionBox>
  )
}

export const StoreCollectionsRowSkeleton = () => (
  <Box sx={{ px: 5 }}>
    <SkeletonText variant="large" width="50%" sx={{ mb: 4 }} />
    <Box sx={twoColumns}>
      {Array.from({ length: 6 }, (_, index) => (
        <StoreCollectionCardSkeleton key={index} />
      ))}
    </Box>
  </Box>
)

export function RecentlyViewedItemsRow({ artistId, ...list }: RowProps<MagazineItemFragment>) {
  const { t } = useTranslator('artistTop')
  if (!list.loading && !list.items?.length) return null
  return (
    <HomeListSection
      {...list}
      title={t('recentlyStoreViewedItemsLabel')}
      TitleIcon={<Icons.Bookmark />}
      trans={t('toList')}
      listHref={generatePath(routes.RecentViewedItems, { artistId })}
      spacing={1}
      cardWidth={80}
      LoadingComponent={SmallStoreItemCardSkeleton}
      renderItem={(item) => (
        <Fade key={item.id}>
          <SmallStoreItemCard item={item} conductorName="artistTopRecentryStoreView" />
        </Fade>
      )}
    />
  )
}

const cardWidth = 160
const CollectionPlaceholder = () => <StoreCollectionCardSkeleton width={cardWidth} />

export function RecentlyViewedCollectionsRow({ artistId, ...list }: RowProps<Collection>) {
  const { t } = useTranslator('artistTop')
  if (!list.loading && !list.items?.length) return null
  return (
    <HomeListSection
      {...list}
      title={t('recentlyViewedCollectionsLabel')}
      TitleIcon={<Icons.Time />}
      trans={t('toList')}
      listHref={generatePath(routes.RecommendCollections, { artistId })}
      spacing={3}
      cardWidth={cardWidth}
      LoadingComponent={CollectionPlaceholder}
      renderItem={(collection) => (
        <Fade key={collection.id}>
          <StoreCollectionCard
            collection={collection}
            width={cardWidth}
            conductorName="artistTopRecentryViewCollection"
          />
        </Fade>
      )}
    />
  )
}

interface StoreRowsProps {
  artistId: string
  collections: Connection<Collection | Record<PropertyKey, never>> | null
  viewedItems: readonly MagazineItemFragment[]
  viewedCollections: readonly Collection[]
}

/** What stands above the items. Their further pages draw none of it anew. */
export const StoreRows = memo(function StoreRows({
  artistId,
  collections,
  viewedItems,
  viewedCollections,
}: StoreRowsProps) {
  return (
    <>
      {/* Whoever has read the whole list has all of it stored. */}
      <StoreCollectionsRow artistId={artistId} collections={itemsOf(collections).slice(0, 6)} />
      <RecentlyViewedItemsRow artistId={artistId} items={viewedItems} />
      <RecentlyViewedCollectionsRow artistId={artistId} items={viewedCollections} />
    </>
  )
})
