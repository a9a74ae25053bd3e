import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { SkeletonText } from 'quorel-ui'
import { Repeated } from '#/components/lists/Repeated'
import { PreSaleHeading } from './PreSalePage'

export const LotteryApplicationDetailSkeleton = () => (
  <Stack sx={{ gap: 8, py: 7 }}>
    <PreSaleHeading>
      <SkeletonText width="60%" />
    </PreSaleHeading>
    <Repeated times={3} spacing={8}>
      <Stack sx={{ gap: 3 }}>
        <Skeleton variant="rectangular" height={34} sx={{ bgcolor: 'grey.50' }} />
        <div>
          <SkeletonText numberOfLine={4} lastWidth="50%" />
        </div>
      </Stack>
    </Repeated>
  </Stack>
)
