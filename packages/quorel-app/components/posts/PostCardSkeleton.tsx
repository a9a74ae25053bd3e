import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardHeader from '@mui/material/CardHeader'
import Skeleton from '@mui/material/Skeleton'
import { SkeletonText } from 'quorel-ui'

export const PostCardSkeleton = ({ fullWidth }: { fullWidth?: boolean }) => (
  <Card elevation={0} sx={{ width: fullWidth ? 1 : 315, minHeight: 196, borderRadius: 2 }}>
    <CardHeader
      avatar={<Skeleton variant="circular" width={36} height={36} />}
      title={<Skeleton variant="medium" width="75%" />}
      sx={{ pb: 0 }}
    />
    <Box sx={{ p: 4 }}>
      <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
    </Box>
  </Card>
)
