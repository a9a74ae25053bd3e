import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type NftTokenStatus = Schema.NftTokenStatus
export const NftTokenStatus = {
  Processing: 'processing',
  Completed: 'completed',
  Failed: 'failed',
} as const satisfies Members<NftTokenStatus>

export type DeliveryStatus = Schema.DeliveryStatus
export const DeliveryStatus = {
  Unapplied: 'unapplied',
  Arranging: 'arranging',
  Shipped: 'shipped',
} as const satisfies Members<DeliveryStatus>
