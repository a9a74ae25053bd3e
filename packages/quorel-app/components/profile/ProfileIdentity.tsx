import Avatar from '@mui/material/Avatar'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'

interface ProfileIdentityProps {
  avatarUrl?: string | null
  displayName?: string | null
  formattedAccountId?: string | null
  introduction?: string | null
}

const column = { px: 5, alignItems: 'center', textAlign: 'center', overflowWrap: 'anywhere' } as const
const picture = { width: 64, height: 64, mb: 2 }
// Two lines, so that a short introduction moves nothing when it takes its placeholder's place.
const about = { width: 1, minHeight: 40, mt: 2 }

/** Who a profile belongs to: picture, name, account id and introduction. */
export const ProfileIdentity = ({
  avatarUrl,
  displayName,
  formattedAccountId,
  introduction,
}: ProfileIdentityProps) => (
  <Stack sx={column}>
    <Avatar src={avatarUrl ?? undefined} alt="" sx={picture} />
    <Typography variant="h5" component="h1" sx={{ minHeight: '1lh' }}>
      {displayName}
    </Typography>
    <Typography variant="caption" sx={{ minHeight: '1lh', color: 'text.hint' }}>
      {formattedAccountId}
    </Typography>
    <Typography variant="caption" component="p" sx={{ ...about, whiteSpace: 'pre-line' }}>
      {introduction}
    </Typography>
  </Stack>
)

const line = { height: '1lh', alignItems: 'center', justifyContent: 'center', display: 'flex' }

export const ProfileIdentitySkeleton = () => (
  <Stack aria-busy sx={column}>
    <Skeleton variant="circular" sx={picture} />
    <Typography variant="h5" component="div" sx={line}>
      <SkeletonText variant="medium" width={120} />
    </Typography>
    <Typography variant="caption" component="div" sx={line}>
      <SkeletonText variant="small" width={84} />
    </Typography>
    <Stack sx={{ ...about, height: about.minHeight, alignItems: 'center', overflow: 'hidden' }}>
      <SkeletonText variant="small" numberOfLine={2} lastWidth="50%" />
    </Stack>
  </Stack>
)
