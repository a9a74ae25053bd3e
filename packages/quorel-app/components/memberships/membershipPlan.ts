import type { MembershipSubscriptionProductDetailFragment } from '#/api/fragments/memberships.generated'
import type { PlanRelationship } from '#/schema/types.generated'
import { formatAmount } from '#/shell/data/amounts'
import { isOffered } from '#/shell/data/memberships'

export type MembershipProduct = MembershipSubscriptionProductDetailFragment
export type MembershipPlan = NonNullable<MembershipProduct['plans']>[number]
export type ProductWithPlan = MembershipProduct & { plan: MembershipPlan }
type Held = ProductWithPlan | null | undefined

const upgradeLocked = { button: 'upgrade', disabled: true, note: 'notUpgradePlanNote' } as const
const downgradeLocked = { button: 'downgrade', disabled: true, note: 'notDowngradePlanNote' } as const

interface PlanOffer {
  button?: 'selectPlan' | 'upgrade' | 'downgrade' | 'cancelChange'
  disabled?: boolean
  note?:
    | 'changeUpgradeNextPlanNote'
    | 'changeDowngradeNextPlanNote'
    | 'konbiniJoinedNote'
    | 'notUpgradePlanNote'
    | 'notDowngradePlanNote'
}

/** What a plan's card offers; a plan that isn't named here can be selected. */
const offers: Partial<Record<PlanRelationship, PlanOffer>> = {
  forLeave: { button: 'cancelChange' },
  forJoinedUpper: { button: 'cancelChange', note: 'changeUpgradeNextPlanNote' },
  forJoinedLower: { button: 'cancelChange', note: 'changeDowngradeNextPlanNote' },
  stopping: {},
  joined: {},
  konbini_joined: {},
  konbini_waitingPayment: { note: 'konbiniJoinedNote' },
  notDowngradingUpper: upgradeLocked,
  konbini_notDowngradingUpper: upgradeLocked,
  stoppingUpper: upgradeLocked,
  notDowngradingLower: downgradeLocked,
  konbini_notDowngradingLower: downgradeLocked,
  stoppingLower: downgradeLocked,
  upper: { button: 'upgrade' },
  konbini_upper: { button: 'upgrade' },
  lower: { button: 'downgrade' },
  konbini_lower: { button: 'downgrade' },
}

/** How to cancel a membership that a phone's store bills. */
export const storeNotes: Record<string, 'cancelAtIOS' | 'cancelAtAndroid'> = {
  app_store: 'cancelAtIOS',
  play_store: 'cancelAtAndroid',
}

const isPlanOf = (product: MembershipProduct, held: Held) => !!held && held.productId === product.productId

/** The plan that a card shows: of the course that the user has, else the monthly one. */
export const shownPlan = (product: MembershipProduct, active: Held) =>
  product.plans?.find((plan) => plan.interval === (active?.plan.interval ?? 'month'))

/** The note on a plan that the user is about to leave. */
function leavingNote(product: MembershipProduct, active: Held, next: Held) {
  if (isPlanOf(product, next)) return 'changeNextPlanNote'
  const [now, then] = [active?.plan.amount ?? 0, next?.plan.amount ?? 0]
  if (now <= 0 || then <= 0 || now === then) return undefined
  return then > now ? 'forLeaveUpgradeNote' : 'forLeaveDowngradeNote'
}

/** Button and note of a product's card. */
export function planOffer(
  product: MembershipProduct,
  relationship: PlanRelationship | null | undefined,
  active: Held,
  next: Held,
) {
  const offer = offers[relationship ?? 'unjoined'] ?? { button: 'selectPlan' }
  // The next step of a join offers the product's other course.
  const isForSale =
    offer.button === 'selectPlan' ? product.plans?.some(isOffered) : isOffered(shownPlan(product, active))
  if (offer.button && offer.button !== 'cancelChange' && !isForSale) return {}
  if (relationship !== 'forLeave') return offer
  const isOneProduct = !!active && isPlanOf(active, next)
  return {
    button: isOneProduct ? offer.button : undefined,
    disabled: false,
    note: leavingNote(product, active, next),
  }
}

/** The text of a product's price with its values. */
export function priceText(product: MembershipProduct, active: Held) {
  if (active && isPlanOf(product, active)) {
    const { interval, formattedAmount } = active.plan
    return {
      fee: interval === 'year' ? 'yearFee' : 'monthFee',
      key: 'amount',
      amount: formattedAmount,
    } as const
  }
  const [month, year] = ['month', 'year'].map((course) =>
    product.plans?.find(({ interval }) => interval === course),
  )
  if (month && year)
    return {
      key: 'yearlyPlanNote',
      amountPerYear: year.formattedAmount,
      amountPerMonth: month.formattedAmount,
    } as const
  return {
    key: month ? 'monthlyAmount' : 'yearlyAmount',
    amount: formatAmount((month ?? year)?.amount ?? 0),
  } as const
}
