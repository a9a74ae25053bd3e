/*
 * Holds the rules that both steps of a checkout share: which ways to pay a cart offers, what still
 * keeps the buyer from ordering, whether a count exceeds an item's limits, and whether choices
 * kept on the device still suit the cart. The functions keep no state and take all they judge as
 * arguments, save for the fixed list of payment methods.
 */
import { ItemPaymentType, type PersonalInformationRequirement } from '#/api/enumerations/items'
import { PaymentMethod } from '#/api/enumerations/store'
import type { Customer } from '#/components/customer/missingRequirements'
import { missingOfBuyer } from '#/components/orders/buyer'
import type { CheckoutBill } from '#/components/orders/checkoutBill'
import {
  missingToPay,
  type Payer,
  paymentMethods,
  type WayToPay,
  waysToPay,
} from '#/components/payment/waysToPay'
import type { TenantModules } from '#/shell/config/tenantConfig'
import type { StoreProceed } from '#/shell/device/preferences'
import { type PickupPlan, slotsOf } from './pickupSlots'

export type Buyer = Payer & {
  requirements: readonly PersonalInformationRequirement[]
  user?: Customer | null
}

/** All that stands between a cart and its order. Both steps go on only when nothing does. */
export const checkoutObstacles = (buyer: Buyer, { way, total }: CheckoutBill, name: string) => [
  ...missingOfBuyer(buyer.requirements, buyer.user),
  ...missingToPay(way, { ...buyer, total }, name),
]

type Limits = Partial<Record<'purchaseLimitPerOrder' | 'purchaseLimitByUser' | 'ownedCount', number | null>>

/**
 * A limit of null or 0 becomes Infinity and so never applies. What the user owns lowers the limit
 * by user: 5 with 4 owned leaves 1, so a count of 2 exceeds it.
 */
export const exceedsItemCount = ({ count, item }: { count: number; item?: Limits | null }) =>
  count > (item?.purchaseLimitPerOrder || Infinity) ||
  count > (item?.purchaseLimitByUser || Infinity) - (item?.ownedCount ?? 0)

/** The first is chosen to begin with. */
export const waysOfCart = (
  paymentType: ItemPaymentType | null | undefined,
  modules: TenantModules,
): readonly WayToPay[] => {
  // A cart not paid in cash, or of unknown type, can be paid with points alone.
  if (paymentType !== ItemPaymentType.Cash) return [ItemPaymentType.PrepaidPoint]
  return paymentMethods.filter((way) => {
    // A method tied to no module is offered to every tenant, the others only where theirs is
    // switched on.
    const { module } = waysToPay[way]
    return !module || modules[module]
  })
}

/** The device keeps the card as "cash". */
export const storedName = (way: WayToPay) => (way === PaymentMethod.CreditCard ? ItemPaymentType.Cash : way)
/**
 * Reverses storedName by trying each way, so the two cannot drift apart: "cash" gives the card
 * back.
 */
export const storedWay = (stored: StoreProceed | null | undefined) =>
  [...paymentMethods, ItemPaymentType.PrepaidPoint].find((way) => storedName(way) === stored?.purchaseType)

/** The stored choices, if they name a method that the cart offers and a slot for each collection that has some. */
export function fitChoices(
  stored: StoreProceed | null | undefined,
  offered: readonly WayToPay[],
  plans: readonly (PickupPlan | undefined)[],
) {
  const way = storedWay(stored)
  const pickupTimes = []
  for (const plan of plans) {
    const slots = slotsOf(plan)
    // A group without a plan or without slots needs no choice.
    if (!slots.length) continue
    const choice = stored?.pickupTimes?.find(({ collectionId }) => collectionId === plan?.collectionId)
    // One collection without a matching slot discards all the choices. Times are compared as
    // instants, so the stored text may be written differently. slotsOf also lists full and closed
    // slots: a match means the slot exists, not that it can be booked.
    if (!choice || !slots.some(({ start }) => start === Date.parse(choice.pickupTime))) return undefined
    // Collected anew, which drops stored choices for collections that the cart does not hold.
    pickupTimes.push(choice)
  }
  return way && offered.includes(way) ? { way, fullName: stored?.fullName ?? '', pickupTimes } : undefined
}
