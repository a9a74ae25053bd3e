import type { PreSaleStatus } from '#/api/enumerations/pre-sales'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'

const table = {
  accepting: chipColors.primary,
  beforeReceiption: chipColors.secondary,
  expired: chipColors.grey,
  soldOut: chipColors.grey,
}

interface Props {
  status?: PreSaleStatus | null
  /** These word the statuses a little differently. */
  namespace?: 'firstComeFirstServedDetail' | 'eventDetail'
}

export const PreSaleStatusChip = ({ status, namespace }: Props) => (
  <StatusChip namespace={namespace ?? 'lotteryDetail'} table={table} value={status} />
)
