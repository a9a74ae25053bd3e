import Box from '@mui/material/Box'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'
import { StoreItemCardSkeleton } from './StoreItemCard'

const gridSx = {
  display: 'grid',
  gridTemplateColumns: { xs: 'repeat(3, minmax(0, 108px))', sm: 'repeat(4, 108px)' },
  justifyContent: 'space-between',
  columnGap: 2,
  rowGap: 5,
}

/** A paged grid of `StoreItemCard`s. */
export const StoreItemCards = ({ placeholders, ...list }: InfiniteListProps & { placeholders?: number }) => (
  <InfiniteList
    {...list}
    hiddenLoading
    paintAhead
    rowsPerGrid={12}
    component={Box}
    componentProps={{ sx: gridSx }}
    loadingComponent={<StoreItemCardsSkeleton count={placeholders} />}
  />
)

export const StoreItemCardsSkeleton = ({ count = 9 }: { count?: number }) => (
  <Box sx={gridSx}>
    {Array.from({ length: count }, (_, index) => (
      <StoreItemCardSkeleton key={index} />
    ))}
  </Box>
)
