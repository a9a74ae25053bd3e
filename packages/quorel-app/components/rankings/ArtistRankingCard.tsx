import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SectionBox } from '#/components/layout/boxes'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PointPill } from './PointPill'
import { RankingMedal } from './RankingMedal'

interface ArtistRankingCardProps {
  displayName?: string | null
  avatarUrl?: string | null
  point?: number | null
  rank?: number | null
  /** The artist whose ranking it is. */
  userId?: string | null
}

export const ArtistRankingCard = ({
  displayName,
  avatarUrl,
  point,
  rank,
  userId,
}: ArtistRankingCardProps) => (
  <SectionBox sx={{ borderRadius: 1, overflow: 'hidden', bgcolor: 'grey.100' }}>
    <ButtonBase
      href={userId ? generatePath(routes.ArtistRanking, { artistId: userId }) : '#'}
      sx={{ display: 'flex', width: 1, height: 72, textAlign: 'start' }}
    >
      <Box
        sx={{
          position: 'relative',
          width: 72,
          height: 72,
          flexShrink: 0,
          '&::after': {
            content: '""',
            position: 'absolute',
            insetBlock: 0,
            right: 0,
            width: 22,
            background: ({ palette }) =>
              `linear-gradient(to bottom right, transparent 50%, ${palette.grey[100]} 50%)`,
          },
        }}
      >
        <CoverPicture src={avatarUrl} />
      </Box>
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0, px: 3, alignItems: 'center' }}>
        <Typography variant="subtitle1" component="span" sx={{ maxWidth: 1, ...styleMixins.lineCamp(1) }}>
          {displayName}
        </Typography>
        <PointPill point={point} />
      </Stack>
      <RankingMedal rank={rank ?? 0} size="large" sx={{ mr: 1 }} />
    </ButtonBase>
  </SectionBox>
)

export const ArtistRankingCardSkeleton = () => (
  <Skeleton variant="rectangular" height={72} sx={{ borderRadius: 1 }} />
)
