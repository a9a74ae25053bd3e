import { ItemPaymentType, type PersonalInformationRequirement } from '#/api/enumerations/items'
import type { Customer } from '#/components/customer/missingRequirements'
import { missingOfBuyer } from '#/components/orders/buyer'
import type { CheckoutBill, PurchaseType } from '#/components/orders/checkoutBill'
import type { StoreProceed } from '#/shell/device/preferences'
import { type PickupPlan, slotsOf } from './pickupSlots'

export interface Payer {
  requirements: readonly PersonalInformationRequirement[]
  user?: Customer | null
  paymentSource?: { id?: string | null } | null
  balance: number
}

/** All that stands between a cart and its order. Both steps go on only when nothing does. */
export function checkoutObstacles(payer: Payer, bill: CheckoutBill, konbiniName: string) {
  const byMethod = {
    prepaid_point: bill.total > payer.balance && 'points',
    cash: !payer.paymentSource?.id && 'card',
    konbini: !konbiniName.trim() && 'konbiniName',
  } as const
  return [...missingOfBuyer(payer.requirements, payer.user), ...[byMethod[bill.purchaseType] || []].flat()]
}

type Limits = Partial<Record<'purchaseLimitPerOrder' | 'purchaseLimitByUser' | 'ownedCount', number | null>>

export const exceedsItemCount = ({ count, item }: { count: number; item?: Limits | null }) =>
  count > (item?.purchaseLimitPerOrder || Infinity) ||
  count > (item?.purchaseLimitByUser || Infinity) - (item?.ownedCount ?? 0)

/** The first is chosen to begin with. */
export const purchaseTypesOf = (
  paymentType: ItemPaymentType | null | undefined,
  hasKonbini: boolean,
): [PurchaseType, ...PurchaseType[]] => {
  if (paymentType !== ItemPaymentType.Cash) return [ItemPaymentType.PrepaidPoint]
  return hasKonbini ? [paymentType, 'konbini'] : [paymentType]
}

/** The stored choices, if they name a method that the cart offers and a slot for each collection that has some. */
export function fitChoices(
  stored: StoreProceed | null | undefined,
  offered: readonly PurchaseType[],
  plans: readonly (PickupPlan | undefined)[],
) {
  const purchaseType = offered.find((type) => type === stored?.purchaseType)
  const pickupTimes = []
  for (const plan of plans) {
    const slots = slotsOf(plan)
    if (!slots.length) continue
    const choice = stored?.pickupTimes?.find(({ collectionId }) => collectionId === plan?.collectionId)
    if (!choice || !slots.some(({ start }) => start === Date.parse(choice.pickupTime))) return undefined
    pickupTimes.push(choice)
  }
  return purchaseType && { purchaseType, fullName: stored?.fullName ?? '', pickupTimes }
}
