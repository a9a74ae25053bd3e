import Card from '@mui/material/Card'
import Divider from '@mui/material/Divider'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { ItemImageAreaSkeleton, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { OrderSection, orderCard } from './OrderSection'

const Pair = ({ left = '30%', right = '20%' }) => (
  <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
    <SkeletonText width={left} />
    <SkeletonText width={right} />
  </Stack>
)

export const OrderContentsSkeleton = () => (
  <OrderSection>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 4 }}>
      <ItemImageAreaSkeleton size="small" />
      <Stack sx={{ flex: 1 }}>
        <SkeletonText numberOfLine={3} lastWidth="30%" />
      </Stack>
    </Stack>
    <Divider />
    <Pair />
    <Pair />
  </OrderSection>
)

export const StoreInfoViewSkeleton = ({ children }: { children?: ReactNode }) => (
  <OrderSection>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 3 }}>
      <Skeleton variant="circular" width={40} height={40} sx={{ bgcolor: 'grey.100' }} />
      <SkeletonText width="50%" />
    </Stack>
    {children}
  </OrderSection>
)

export const PaymentInfoViewSkeleton = () => (
  <OrderSection>
    <SkeletonText width="50%" />
  </OrderSection>
)

export const CustomerInfoViewSkeleton = () => (
  <OrderSection>
    {[0, 1, 2].map((row) => (
      <div key={row}>
        <SkeletonText numberOfLine={2} width="20%" lastWidth="60%" />
      </div>
    ))}
  </OrderSection>
)

export const PurchaseDetailSectionSkeleton = () => (
  <OrderSection>
    <Pair />
    <Pair />
    <Pair />
  </OrderSection>
)

export const OrderCardSkeleton = () => (
  <Card elevation={0} sx={orderCard}>
    <Pair right="65%" />
    <div>
      <SkeletonText width="25%" />
      {[0, 1, 2].map((row) => (
        <Pair key={row} left="72%" right="24%" />
      ))}
    </div>
    <div>
      <SkeletonText numberOfLine={2} width="25%" lastWidth="25%" />
    </div>
  </Card>
)
