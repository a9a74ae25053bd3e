import { PaymentMethod } from '#/api/enumerations/store'
import { storeNotes } from '#/components/memberships/membershipPlan'
import { isKnown, waysToPay } from '#/components/payment/waysToPay'
import { DateFormatter } from '#/i18n/formats'
import { findProductByPlanId, isOffered } from '#/shell/data/memberships'
import type { Patron } from '../heldMembership'

export type MembershipCardState = 'KONBINI_WAITING_PAYMENT' | 'CHANGED_PLAN' | 'RESUME' | 'ACTIVE'
export type MembershipControl = 'upgrade' | 'downgrade' | 'withdraw' | 'stop' | 'resume'

function stateOf({ artist, subscription, cancelAtPeriodEnd }: Patron): MembershipCardState {
  const pending = artist?.pendingPurchasePatron
  if (pending?.metadata?.membership?.planId && pending.status === 'waiting_payment')
    return 'KONBINI_WAITING_PAYMENT'
  if (subscription?.downgradePlanId) return 'CHANGED_PLAN'
  return cancelAtPeriodEnd ? 'RESUME' : 'ACTIVE'
}

/** State, note and controls of a membership's card. */
export function membershipCard(patron: Patron) {
  const { artist, subscription } = patron
  const state = stateOf(patron)
  const paymentMethod = isKnown(patron.paymentMethod) ? patron.paymentMethod : PaymentMethod.CreditCard
  const { isPaidLater } = waysToPay[paymentMethod]
  const expiredAt = patron.formattedExpiredAt ?? ''
  const product = findProductByPlanId(artist, subscription?.planId)
  const next = findProductByPlanId(artist, subscription?.downgradePlanId)
  const isYearly = product?.plan.interval === 'year'
  const otherCourse = product?.plans?.find(
    (plan) => plan.interval === (isYearly ? 'month' : 'year') && isOffered(plan),
  )
  const count = DateFormatter.diff(patron.formattedCreatedAt, 'month') || 0

  const notes = {
    ACTIVE: { key: `${paymentMethod}AutoUpdate_${count > 1 ? 'other' : 'one'}`, count },
    CHANGED_PLAN: {
      key: isYearly && next?.plan.interval === 'month' ? 'cancelChangeYearNote' : 'cancelChangeNote',
      title: next?.title ?? '',
      amount: next?.plan.formattedAmount ?? '',
    },
    KONBINI_WAITING_PAYMENT: { key: 'konbiniJoinedNote' },
    RESUME: { key: 'cancelNote' },
  } as const

  const courseChange: MembershipControl[] = otherCourse ? [isYearly ? 'downgrade' : 'upgrade'] : []
  const controls: Record<MembershipCardState, MembershipControl[]> = {
    ACTIVE: isPaidLater ? [] : [...courseChange, 'stop'],
    CHANGED_PLAN: isPaidLater ? [] : ['withdraw'],
    KONBINI_WAITING_PAYMENT: [],
    RESUME: ['resume'],
  }

  return {
    state,
    product,
    paymentMethod,
    otherCourse,
    note: { ...notes[state], expiredAt },
    // A phone's store would go on charging whatever is changed here.
    controls: patron.type === 'stripe' ? controls[state] : [],
    storeNote:
      state === 'ACTIVE' && !isPaidLater ? storeNotes[patron.iapSubscription?.store ?? ''] : undefined,
  }
}
