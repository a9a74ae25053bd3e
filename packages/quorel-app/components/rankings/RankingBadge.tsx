import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import type { RankingUserWithoutIdConnectionFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { generatePath, routes } from '#/shell/navigation/routes'
import { RankingMedal, rankingMedalWidth } from './RankingMedal'

export interface RankingBadgeProps {
  rank?: number | null
  /** The artist whose ranking it is. */
  userId?: string | null
  user?: RankingUserWithoutIdConnectionFragment['user']
}

const frame = { position: 'relative', display: 'flex', alignItems: 'center', width: 64, height: 64 } as const
const corner = { position: 'absolute', right: 0, bottom: 0, width: 28, height: 28 } as const

/** A fan's medal in one artist's ranking, which it opens. */
export const RankingBadge = ({ rank, userId, user }: RankingBadgeProps) => (
  <ButtonBase href={userId ? generatePath(routes.ArtistRanking, { artistId: userId }) : '#'} sx={frame}>
    <RankingMedal rank={rank} size="medium" sx={{ left: -4 }} />
    <Avatar src={user?.avatar?.smallUri ?? undefined} alt={user?.displayName ?? ''} sx={corner} />
  </ButtonBase>
)

// The square whose diagonal is the medal's width.
const side = rankingMedalWidth('medium') / Math.SQRT2

export const RankingBadgeSkeleton = () => (
  <Box sx={frame}>
    <Skeleton variant="rectangular" width={side} height={side} sx={{ ml: '8px', rotate: '-45deg' }} />
    <Skeleton variant="circular" sx={corner} />
  </Box>
)
