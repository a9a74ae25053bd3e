import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'
import { tileSize } from './OwnedItemTile'

const grid = {
  display: 'grid',
  gridTemplateColumns: {
    xs: `repeat(3, minmax(0, ${tileSize.width}px))`,
    md: `repeat(4, ${tileSize.width}px)`,
  },
  justifyContent: 'space-between',
  gap: 2,
  rowGap: 4,
  // The sign that more is coming.
  '& > :not(.tile)': { gridColumn: '1 / -1' },
}

export const ItemTileGridSkeleton = ({ count = 12 }: { count?: number }) => (
  <Box sx={grid}>
    {Array.from({ length: count }, (_, tile) => (
      <Skeleton
        key={tile}
        className="tile"
        variant="rectangular"
        height={tileSize.height}
        sx={{ mb: `${tileSize.caption}px` }}
      />
    ))}
  </Box>
)

/** An `InfiniteList` of `OwnedItemTile`s. */
export const ItemTileGrid = (props: InfiniteListProps) => (
  <InfiniteList
    paintAhead
    rowsPerGrid={12}
    componentProps={{ spacing: 0, sx: grid }}
    itemComponentProps={{ className: 'tile' }}
    loadingComponent={<ItemTileGridSkeleton />}
    {...props}
  />
)
