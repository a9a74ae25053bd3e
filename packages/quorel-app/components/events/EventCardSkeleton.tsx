import Card from '@mui/material/Card'
import Skeleton from '@mui/material/Skeleton'
import { SkeletonText } from 'quorel-ui'

/** Stands for the card of a pre-sale. */
export const EventCardSkeleton = () => (
  <Card elevation={0} sx={{ borderRadius: 2 }}>
    <Skeleton variant="rectangular" height={80} />
    <SkeletonText variant="small" />
  </Card>
)
