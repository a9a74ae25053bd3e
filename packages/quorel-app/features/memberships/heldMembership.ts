import { PaymentMethod } from '#/api/enumerations/store'
import type { PatronDetailFragment } from '#/api/fragments/memberships.generated'
import type { Ask } from '#/shell/data/sendCharge'
import { HeldMembershipDocument } from './planChange.generated'

export type Patron = PatronDetailFragment

/** The user's membership of an artist and its open payment, as the service has them now. */
export const readMembership = async (artistId: string, ask: Ask) =>
  (await ask(HeldMembershipDocument, { id: artistId })).artist

export interface PlanChange {
  artistId: string
  planId?: string
  paymentMethod?: PaymentMethod | null
}

/** A membership that names no method is paid by card. */
const paysAsWanted = (held: Patron, { paymentMethod }: PlanChange) =>
  !paymentMethod || (held.paymentMethod ?? PaymentMethod.CreditCard) === paymentMethod

/** What shows of each step once it has happened. */
export const hasHappened = {
  upgrade: (held, change) => held.subscription?.planId === change.planId && paysAsWanted(held, change),
  // To the held plan it changes the payment method alone.
  downgrade: (held, change) =>
    [held.subscription?.downgradePlanId, held.subscription?.planId].includes(change.planId) &&
    paysAsWanted(held, change),
  withdraw: (held) => !held.downgradeAtNextPeriod && !held.subscription?.downgradePlanId,
  stop: (held) => !!held.cancelAtPeriodEnd,
  resume: (held) => !held.cancelAtPeriodEnd,
} satisfies Record<string, (held: Patron, change: PlanChange) => boolean>
