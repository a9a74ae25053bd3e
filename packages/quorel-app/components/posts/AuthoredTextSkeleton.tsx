import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { SkeletonText } from 'quorel-ui'

/** Stands for an author's row and the text under it. */
export const AuthoredTextSkeleton = () => (
  <>
    <Stack direction="row" spacing={2} sx={{ py: 4, alignItems: 'center' }}>
      <Skeleton variant="circular" width={28} height={28} />
      <SkeletonText variant="small" width="25%" />
    </Stack>
    <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
  </>
)
