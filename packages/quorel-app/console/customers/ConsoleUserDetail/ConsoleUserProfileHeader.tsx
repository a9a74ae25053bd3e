import Avatar from '@mui/material/Avatar'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { MemberBoxFragment } from '#/api/fragments/memberships.generated'
import type { ConsoleUserDetailUserFragment } from '#/api/fragments/users.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { MonthContinuationChip } from '#/console/shared/memberships/MonthContinuationChip'
import { useTranslator } from '#/i18n/useTranslator'
import { customerName } from '../customerName'

interface ConsoleUserProfileHeaderProps {
  user: ConsoleUserDetailUserFragment
  isFollower: boolean
  membership: MemberBoxFragment | null
}

const row = { alignItems: 'center', gap: 4 }

export const ConsoleUserProfileHeader = ({ user, isFollower, membership }: ConsoleUserProfileHeaderProps) => (
  <Stack direction="row" sx={row}>
    <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 64, height: 64 }} />
    <Stack sx={{ minWidth: 0, gap: 1 }}>
      <Typography variant="h4" component="h2" sx={{ overflowWrap: 'anywhere' }}>
        {customerName(user)}
      </Typography>
      <Stack direction="row" sx={{ gap: 1 }}>
        {isFollower && <FollowerChip />}
        {membership && <MonthContinuationChip month={membership.continueMonth ?? 0} />}
      </Stack>
    </Stack>
  </Stack>
)

function FollowerChip() {
  const { t } = useTranslator('consoleUserDetail')
  return <Label sx={{ ...chipColors.secondary, height: 16, textTransform: 'none' }}>{t('follower')}</Label>
}

export const ProfileHeaderSkeleton = () => (
  <Stack direction="row" sx={row}>
    <Skeleton variant="circular" width={64} height={64} />
    <Stack sx={{ flex: 1 }}>
      <Skeleton width="40%" height={28} />
      <Skeleton width="25%" height={28} />
    </Stack>
  </Stack>
)
