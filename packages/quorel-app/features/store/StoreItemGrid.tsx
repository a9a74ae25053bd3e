import Box from '@mui/material/Box'
import { StoreItemCard, StoreItemCardSkeleton } from '#/components/cards/StoreItemCard'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoreSearch } from './useStoreSearch'

const gridSx = {
  display: 'grid',
  gridTemplateColumns: { xs: 'repeat(3, minmax(0, 108px))', sm: 'repeat(4, 108px)' },
  justifyContent: 'space-between',
  columnGap: 2,
  rowGap: 5,
}

export function StoreItemGrid({ search }: { search: StoreSearch }) {
  const { t } = useTranslator('storeRequestProvidableItemSearch')
  const { artistId, items, paging, onSelectItem } = search
  return (
    <InfiniteList
      {...paging}
      nodes={items.map((item) => (
        <StoreItemCard key={item.id} artistId={artistId} item={item} onClick={onSelectItem} />
      ))}
      hiddenLoading
      component={Box}
      componentProps={{ spacing: undefined, sx: gridSx }}
      emptyMessage={t('itemEmpty')}
      loadingComponent={<StoreItemGridSkeleton />}
    />
  )
}

export const StoreItemGridSkeleton = () => (
  <Box sx={gridSx}>
    {Array.from({ length: 9 }, (_, index) => (
      <StoreItemCardSkeleton key={index} />
    ))}
  </Box>
)
