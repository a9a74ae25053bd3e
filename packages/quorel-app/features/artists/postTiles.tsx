import Box from '@mui/material/Box'
import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'
import { CoverPicture } from '#/components/media/CoverPicture'

type Shape = { aspectRatio: string } | { height: string }

const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(3, minmax(0, 1fr))',
  gap: '2px',
  // The picture of a further page's wait gets a row of its own.
  '& > :not(.tile)': { gridColumn: '1 / -1' },
}

interface PostTileGridProps extends InfiniteListProps {
  shape: Shape
  placeholders: number
  /** Between the tiles; placeholders always stand apart. */
  gap?: string | number
}

/** Tiles of one shape, three to a row. */
export const PostTileGrid = ({ shape, placeholders, gap = grid.gap, ...list }: PostTileGridProps) => (
  <InfiniteList
    component={Box}
    componentProps={{ sx: { ...grid, gap } }}
    itemComponentProps={{ className: 'tile' }}
    fadeSx={{ position: 'relative', ...shape }}
    loadingComponent={
      <Box sx={grid}>
        {Array.from({ length: placeholders }, (_, index) => (
          <Skeleton
            key={index}
            className="tile"
            variant="rectangular"
            animation={false}
            sx={{ height: 'auto', borderRadius: 2, ...shape }}
          />
        ))}
      </Box>
    }
    {...list}
  />
)

interface PostTileProps extends Pick<ButtonBaseProps, 'onClick'> {
  href?: string
  src?: string | null
  locked: boolean
  children?: ReactNode
}

/** A white mark on a tile, centred on a point of it. */
export const markAt = (left: string, top: string) =>
  ({
    position: 'absolute',
    left,
    top,
    translate: '-50% -50%',
    color: 'common.white',
    filter: 'drop-shadow(0 0 3px rgba(0, 0, 0, 0.5))',
  }) as const

export const PostTile = ({ src, locked, children, ...props }: PostTileProps) => (
  <ButtonBase {...props} sx={{ position: 'absolute', inset: 0, borderRadius: 2, bgcolor: 'grey.100' }}>
    <CoverPicture src={src} alt={locked ? 'membership_only' : 'thumbnail'} />
    {locked && <Icons.MembersOnly fontSize="xLarge" sx={markAt('50%', '50%')} />}
    {children}
  </ButtonBase>
)
