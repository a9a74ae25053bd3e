import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { PreSaleLotteryDetailFragment } from '#/api/fragments/pre-sales.generated'
import { Label } from '#/components/chips/Label'
import { OrderSections } from '#/components/orders/OrderSection'
import { PaymentInfoViewSkeleton, PurchaseDetailSectionSkeleton } from '#/components/orders/skeletons'
import { PreSaleHeading } from './PreSalePage'

interface SaleIntroductionProps {
  preSale: Pick<PreSaleLotteryDetailFragment, 'title' | 'description'> & {
    event: { title: string | null } | null
  }
  kind: string
  /** Stands right under the heading. */
  notice?: ReactNode
  /** The status, beside the kind. */
  children: ReactNode
}

export const SaleIntroduction = ({ preSale, kind, notice, children }: SaleIntroductionProps) => (
  <Stack sx={{ gap: 3, overflowWrap: 'anywhere' }}>
    <PreSaleHeading>{preSale.title}</PreSaleHeading>
    {notice}
    <Stack direction="row" sx={{ gap: 2 }}>
      <Label sx={{ border: 1, color: 'primary.main' }}>{kind}</Label>
      {children}
    </Stack>
    <Typography variant="subtitle1" component="p">
      {preSale.event?.title}
    </Typography>
    <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
      {preSale.description}
    </Typography>
  </Stack>
)

export const SaleDetailSkeleton = () => (
  <OrderSections>
    <Stack sx={{ gap: 3 }}>
      <PreSaleHeading>
        <SkeletonText width="60%" />
      </PreSaleHeading>
      <SkeletonText numberOfLine={3} lastWidth="70%" />
    </Stack>
    <PaymentInfoViewSkeleton />
    <PurchaseDetailSectionSkeleton />
    <PurchaseDetailSectionSkeleton />
  </OrderSections>
)
