import Card from '@mui/material/Card'
import Typography from '@mui/material/Typography'
import type { MouseEvent } from 'react'
import type { MembershipPlan, MembershipProduct, ProductWithPlan } from './membershipPlan'

export interface MembershipPlanCardProps {
  product: MembershipProduct
  /** What the user holds or is paying for. */
  activeProduct?: ProductWithPlan | null
  /** What the user changes to in the next period. */
  downgradeProduct?: ProductWithPlan | null
  expiredAt?: string | null
  patronType?: string | null
  store?: string | null
  pendingPurchasePatron?: { voucherUrl?: string | null; formattedExpiredAt?: string | null } | null
  loading?: boolean
  onClickButton: (event: MouseEvent<HTMLElement>, plan: MembershipPlan) => void
}

export const MembershipPlanCard = ({ product }: MembershipPlanCardProps) => (
  <Card>
    <Typography variant="h4">{product.title}</Typography>
  </Card>
)
