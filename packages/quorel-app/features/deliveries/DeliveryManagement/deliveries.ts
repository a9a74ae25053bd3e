import { DeliveryStatus } from '#/api/enumerations/owned-items'
import type { DeliveryItemBoxFragment } from '#/api/fragments/owned-items.generated'

export type Delivery = DeliveryItemBoxFragment

export const statusFilters = {
  unapplied: [DeliveryStatus.Unapplied],
  applied: [DeliveryStatus.Arranging, DeliveryStatus.Shipped],
}

const minute = 60_000

/** The last moment for an application: the period's last minute counts whole. */
export function lastMoment({ item }: Delivery) {
  const endedAt = item?.receptionPeriod?.endedAt
  return endedAt ? (Math.floor(endedAt / minute) + 1) * minute - 1 : undefined
}
