import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { SectionBox } from '#/components/layout/boxes'
import { styleMixins } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { Paging } from '#/components/lists/useNextPage'
import { generatePath, routes } from '#/shell/navigation/routes'

/** An artist as the hosted search knows one. */
export type ArtistHit = {
  displayName?: string | null
  avatar?: { uri?: string | null; smallUri?: string | null } | null
}
type Artist = ArtistHit & { id: string }

// On narrow phones a column is smaller than the picture.
const picture = { width: 1, maxWidth: 158, height: 'auto', aspectRatio: '1' }
const gridSx = {
  display: 'grid',
  gridTemplateColumns: { xs: 'repeat(2, minmax(0, 1fr))', md: 'repeat(3, minmax(0, 1fr))' },
  gap: 3,
}

export const ArtistGridCard = ({ artist, small }: { artist: Artist; small?: boolean }) => (
  <SectionBox sx={{ height: 1 }}>
    <Card elevation={0} sx={{ height: 1, bgcolor: 'transparent', borderRadius: 3 }}>
      <CardActionArea
        href={generatePath(routes.ArtistTop, { artistId: artist.id })}
        sx={{ display: 'flex', flexDirection: 'column', gap: 2, py: 2 }}
      >
        <Avatar
          src={(small && artist.avatar?.smallUri) || artist.avatar?.uri || undefined}
          alt=""
          sx={picture}
        />
        <Typography
          variant="subtitle1"
          component="span"
          color="textSecondary"
          align="center"
          sx={{ width: 1, px: 1, ...styleMixins.lineCamp(1) }}
        >
          {artist.displayName}
        </Typography>
      </CardActionArea>
    </Card>
  </SectionBox>
)

interface ArtistGridProps {
  items: readonly Artist[]
  paging: Paging
  /** Prefers the small pictures, for a list that changes with every keystroke. */
  small?: boolean
}

export const ArtistGrid = ({ items, paging, small }: ArtistGridProps) => (
  <InfiniteList
    {...paging}
    hiddenLoading
    loadingComponent={<ArtistGridSkeleton />}
    nodes={items.map((artist) => <ArtistGridCard key={artist.id} artist={artist} small={small} />)}
    component={Box}
    componentProps={{ sx: gridSx }}
  />
)

export const ArtistGridSkeleton = () => (
  <Box sx={gridSx}>
    {Array.from({ length: 6 }, (_, index) => (
      <Box key={index} sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', gap: 2, py: 2 }}>
        <Skeleton variant="circular" sx={picture} />
        <Skeleton variant="subtitle1" width="50%" />
      </Box>
    ))}
  </Box>
)
