import Avatar from '@mui/material/Avatar'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { RankingUserWithoutIdConnectionFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { SectionBox } from '#/components/layout/boxes'
import { styleMixins } from '#/components/layout/styleMixins'
import { PointPill } from './PointPill'
import { RankingMedal } from './RankingMedal'

interface RankingRowProps {
  rankingUser?: RankingUserWithoutIdConnectionFragment | null
  /** Stands in for an entry without a user, as that of a fan without a place. */
  user?: RankingUserWithoutIdConnectionFragment['user']
}

const movements = {
  none: null,
  same: { Icon: Icons.ArrowForward, color: 'text.primary' },
  up: { Icon: Icons.ArrowUpward, color: 'like.tap' },
  down: { Icon: Icons.ArrowDownward, color: 'info.dark' },
}

function rankingMovement(rank?: number | null, previousRank?: number | null): keyof typeof movements {
  if (!rank) return 'none'
  if (previousRank === rank) return 'same'
  return !previousRank || previousRank > rank ? 'up' : 'down'
}

export function RankingRow({ rankingUser, user }: RankingRowProps) {
  const { rank, previousRank, point, user: ranked } = rankingUser ?? {}
  const movement = movements[rankingMovement(rank, previousRank)]
  return (
    <SectionBox
      sx={{
        position: 'relative',
        display: 'flex',
        alignItems: 'center',
        gap: { xs: 2, sm: 4 },
        height: 60,
        pl: '50px',
        pr: 3,
        borderRadius: 2,
        bgcolor: 'grey.100',
        overflow: 'hidden',
      }}
    >
      <Avatar
        src={ranked?.avatar?.smallUri ?? user?.avatar?.smallUri ?? undefined}
        sx={{ width: 36, height: 36 }}
        alt=""
      />
      <RankingMedal rank={rank ?? 0} size="small" sx={{ position: 'absolute', top: 6, left: 4 }} />
      <Typography
        variant="subtitle1"
        component="span"
        sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(1) }}
      >
        {ranked?.displayName ?? user?.displayName}
      </Typography>
      <PointPill point={point} />
      {movement ? (
        <movement.Icon sx={{ width: 24, flexShrink: 0, color: movement.color }} />
      ) : (
        <span style={{ width: 24, flexShrink: 0 }} />
      )}
    </SectionBox>
  )
}

export const RankingRowSkeleton = () => (
  <Skeleton variant="rectangular" height={60} sx={{ borderRadius: 2 }} />
)
