import { styled } from '@mui/material/styles'
import { unstable_memoTheme as memoTheme } from '@mui/system'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'
import { StoreItemCardSkeleton } from './StoreItemCard'

// A further page draws it several times.
const CardGrid = styled('div')(
  memoTheme(({ theme: { breakpoints, spacing } }) => ({
    display: 'grid',
    gridTemplateColumns: 'repeat(3, minmax(0, 108px))',
    [breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(4, 108px)' },
    justifyContent: 'space-between',
    gap: `${spacing(5)} ${spacing(2)}`,
  })),
)

/** A paged grid of `StoreItemCard`s. */
export const StoreItemCards = ({ placeholders, ...list }: InfiniteListProps & { placeholders?: number }) => (
  <InfiniteList
    {...list}
    hiddenLoading
    paintAhead
    rowsPerGrid={12}
    component={CardGrid}
    loadingComponent={<StoreItemCardsSkeleton count={placeholders} />}
  />
)

export const StoreItemCardsSkeleton = ({ count = 9 }: { count?: number }) => (
  <CardGrid>
    {Array.from({ length: count }, (_, index) => (
      <StoreItemCardSkeleton key={index} />
    ))}
  </CardGrid>
)
