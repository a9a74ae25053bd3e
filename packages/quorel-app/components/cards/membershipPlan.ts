import type { MembershipSubscriptionProductDetailFragment } from '#/api/fragments/memberships.generated'
import type { PlanRelationship } from '#/schema/types.generated'

export type MembershipProduct = MembershipSubscriptionProductDetailFragment
export type MembershipPlan = NonNullable<MembershipProduct['plans']>[number]
export type ProductWithPlan = MembershipProduct & { plan: MembershipPlan }

export interface PlanOffer {
  button?: 'selectPlan' | 'upgrade' | 'downgrade' | 'cancelChange'
  disabled?: true
  note?:
    | 'changeUpgradeNextPlanNote'
    | 'changeDowngradeNextPlanNote'
    | 'konbiniJoinedNote'
    | 'notUpgradePlanNote'
    | 'notDowngradePlanNote'
}

const locked = {
  upper: { button: 'upgrade', disabled: true, note: 'notUpgradePlanNote' },
  lower: { button: 'downgrade', disabled: true, note: 'notDowngradePlanNote' },
} satisfies Record<string, PlanOffer>

/** What a plan's card offers the user; anything not named here can be selected. */
export const planOffers: Partial<Record<PlanRelationship, PlanOffer>> = {
  forLeave: { button: 'cancelChange' },
  forJoinedUpper: { button: 'cancelChange', note: 'changeUpgradeNextPlanNote' },
  forJoinedLower: { button: 'cancelChange', note: 'changeDowngradeNextPlanNote' },
  stopping: {},
  joined: {},
  konbini_joined: {},
  konbini_waitingPayment: { note: 'konbiniJoinedNote' },
  notDowngradingUpper: locked.upper,
  konbini_notDowngradingUpper: locked.upper,
  stoppingUpper: locked.upper,
  notDowngradingLower: locked.lower,
  konbini_notDowngradingLower: locked.lower,
  stoppingLower: locked.lower,
  upper: { button: 'upgrade' },
  konbini_upper: { button: 'upgrade' },
  lower: { button: 'downgrade' },
  konbini_lower: { button: 'downgrade' },
}
