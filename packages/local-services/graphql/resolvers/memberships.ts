/*
 * Takes a fan through a membership: joining by card, convenience store or app store, changing the
 * plan, and stopping. A join or change checks the user, the plan and the current state first, then
 * takes the money, and writes the patron last. The patron row keeps a copy of the plan's fee and
 * texts, made by holding. Joins that pay at once end in admitPaying, while a convenience store
 * join just leaves a pending purchase. Memberships bought in an app store can be recorded here but
 * not changed.
 */
import { refusalsOf } from '../failures.ts'
import { day } from '../seeds/make.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { chargeCard, requireCard } from './cards.ts'
import { deposit } from './ledger.ts'
import { missing, newest, patronOf, requireUser } from './shared.ts'

/** The plans of an artist's products, then those of the older model. */
function plansOf(artistId: string | null | undefined, store: Store) {
  const { products, plans } = store.get('Artist', artistId)?.subscription ?? {}
  // The title and content of the product replace those of the plan, so both of its plans read the
  // same.
  const offered = (products ?? []).flatMap(({ title, content, plans }) =>
    (plans ?? []).map((plan) => ({ ...plan, title, content })),
  )
  return [...offered, ...(plans ?? [])]
}

type Plan = ReturnType<typeof plansOf>[number]

/**
 * Finds withdrawn plans too, which is needed to look up the plan that a member still holds. New
 * choices go through offeredPlan.
 */
export function planOf(artistId: string | null | undefined, planId: string | null | undefined, store: Store) {
  const plan = plansOf(artistId, store).find((entry) => entry.planId === planId)
  if (!plan) throw missing('Plan')
  return plan
}

/** A plan that can be taken: one that the artist has withdrawn is its members' alone. */
function offeredPlan(artistId: string, planId: string, context: Context) {
  const plan = planOf(artistId, planId, context.store)
  const isHeld = patronOf(artistId, context)?.subscription?.planId === planId
  if (plan.status !== 'active' && !isHeld) throw refusal('PLAN_WITHDRAWN')
  return plan
}

/**
 * Periods are fixed lengths, 365 or 30 days, not calendar years or months. Any interval other than
 * "year" counts as monthly.
 */
const periodOf = ({ interval }: Plan) => (interval === 'year' ? 365 : 30) * day

/**
 * The fields of a patron that follow from the plan. The subscription is replaced as a whole, which
 * also clears a scheduled downgrade.
 */
const holding = ({ planId, amount, title, content }: Plan) => ({
  amount,
  updatedAt: Date.now(),
  downgradeAtNextPeriod: false,
  subscription: {
    subscriptionId: `subscription-${planId}`,
    planId,
    amount,
    title,
    content,
    status: 'active',
    downgradePlanId: null,
  },
})

/**
 * Only the artist and user are required. Further fields, such as type "iap", replace the defaults
 * that admit sets.
 */
type Member = Pick<Row<'Patron'>, 'artistId' | 'userId'> & Partial<Row<'Patron'>>

/** Makes a member of somebody who has paid. A member who pays again gets one more period. */
export function admit(member: Member, plan: Plan, store: Store) {
  const { artistId, userId } = member
  const known = store.find('Patron', (patron) => patron.artistId === artistId && patron.userId === userId)
  // The member's own fields are spread last so that they win over the card defaults.
  const fields = {
    ...holding(plan),
    type: 'stripe',
    paymentMethod: 'credit_card' as const,
    createdAt: known?.createdAt ?? Date.now(),
    expiredAt: Math.max(Date.now(), known?.expiredAt ?? 0) + periodOf(plan),
    cancelAtPeriodEnd: false,
    isPersonalInformationRequired: !!store.get('Artist', artistId)?.subscription?.requirePersonalInformation,
    iapSubscription: null,
    ...member,
  }
  // A known patron is changed in place and keeps the date of joining, so there is one row per
  // artist and user.
  return known ? Object.assign(known, fields) : store.insert('Patron', fields)
}

/** The same with the fee, which goes to the artist. */
export function admitPaying(member: Member, plan: Plan, store: Store) {
  deposit({ artistId: member.artistId, source: 'subscription', sales: plan.amount }, store)
  return admit(member, plan, store)
}

/** A join that waits for its money at a convenience store. */
export const pendingJoin = (userId: string, artistId: string, planId: string) => ({
  userId,
  artistId,
  status: 'waiting_payment' as const,
  createdAt: Date.now(),
  expiredAt: Date.now() + 3 * day,
  cartTransactionOrderId: null,
  purchaseNumber: 1,
  metadata: { membership: { planId } },
  checkoutFees: { totalFee: 0, shipping: null, konbini: null, collections: [] },
  items: [],
})

/** The last such join, until it is paid. */
function lastPendingJoin(artistId: string, { store, viewer }: Context) {
  const [last] = store
    .filter('PendingPurchaseItem', ({ userId, metadata }) => userId === viewer.id && !!metadata?.membership)
    .filter((purchase) => purchase.artistId === artistId)
    .sort(newest('createdAt'))
  // Just the newest join is looked at. Once it is completed the result is null, even if an older
  // one was left unpaid.
  return last && last.status !== 'completed' ? last : null
}

/**
 * Each entry is the Japanese and then the English message. Functions above use this constant, but
 * not until they are called, when the module has loaded.
 */
const refusal = refusalsOf({
  ALREADY_PATRON: ['すでにメンバーシップに加入しています。', 'You are already a member.'],
  PAYMENT_PENDING: [
    'お支払いをお待ちしているお申し込みがあります。',
    'You have an application that is waiting for payment.',
  ],
  MANAGED_BY_STORE: [
    'このメンバーシップはアプリストアで管理されています。',
    'This membership is managed by the app store.',
  ],
  INVALID_PLAN_CHANGE: ['このプランには変更できません。', 'You cannot change to this plan.'],
  CARD_PAYMENT_REQUIRED: ['クレジットカード決済のみご利用いただけます。', 'Only credit cards are accepted.'],
  PLAN_WITHDRAWN: ['このプランの受付は終了しました。', 'This plan is no longer offered.'],
  PAYMENT_NOT_LOCKED: ['購入を確認できませんでした。', 'The purchase could not be confirmed.'],
})

function requireNonMember(artistId: string, context: Context) {
  const user = requireUser(context)
  if (patronOf(artistId, context)) throw refusal('ALREADY_PATRON')
  // A pending join with any other status is still shown to the user but doesn't block a new one.
  if (lastPendingJoin(artistId, context)?.status === 'waiting_payment') throw refusal('PAYMENT_PENDING')
  return user
}

/** The user's membership, if it is ours to change. */
function own(artistId: string, context: Context) {
  requireUser(context)
  const patron = patronOf(artistId, context)
  if (!patron) throw missing('Membership')
  if (patron.type !== 'stripe') throw refusal('MANAGED_BY_STORE')
  return patron
}

/**
 * Keeps the flag and the plan id in step. The old subscription is spread in because Object.assign
 * is shallow, and a bare downgradePlanId would wipe out its other fields.
 */
const scheduling = ({ subscription }: Row<'Patron'>, downgradePlanId: string | null) => ({
  downgradeAtNextPeriod: !!downgradePlanId,
  subscription: { ...subscription, downgradePlanId },
})

/**
 * Builds a mutation that moves no money: it finds the membership, works out the new fields from
 * its present state, and writes them with a new updatedAt.
 */
const change =
  (fields: (patron: Row<'Patron'>) => Partial<Row<'Patron'>>) =>
  (_: unknown, { artistId }: { artistId: string }, context: Context) => {
    const patron = own(artistId, context)
    return Object.assign(patron, fields(patron), { updatedAt: Date.now() })
  }

/**
 * The result is 300 for a change from 500 to 800, and 0 for one from 800 to 500 or to an equal
 * fee. Without a patron it is the full fee. Zero thus marks a change that isn't an upgrade.
 */
const differenceTo = (plan: Plan, patron?: Row<'Patron'>) =>
  Math.max(0, (plan.amount ?? 0) - (patron?.amount ?? 0))

/**
 * Without the test for uuid, an undefined key would match patrons that have no purchaseKey.
 */
const recordOf = (uuid: string | null | undefined, store: Store) =>
  store.find('Patron', ({ purchaseKey }) => !!uuid && purchaseKey === uuid)

export const memberships: Resolvers = {
  Query: {
    previewSubscriptionUpdate: (_, { artistId, planId }, context) => ({
      planId,
      diffAmount: differenceTo(planOf(artistId, planId, context.store), patronOf(artistId, context)),
    }),
  },

  Artist: { pendingPurchasePatron: ({ id }, _, context) => lastPendingJoin(id, context) },

  Mutation: {
    startSubscription(_, { artistId, planId }, context) {
      const { id: userId } = requireNonMember(artistId, context)
      const plan = offeredPlan(artistId, planId, context)
      // The charge comes before admitPaying, so if it throws there is neither a deposit nor a
      // membership.
      chargeCard(context, plan.amount)
      return admitPaying({ artistId, userId }, plan, context.store)
    },
    startPendinggSubscription(_, { artistId, planId }, context) {
      const { id: userId } = requireNonMember(artistId, context)
      // Just yearly plans can be paid at a convenience store. Nothing is deposited and nobody is
      // admitted yet.
      if (offeredPlan(artistId, planId, context).interval !== 'year') throw refusal('CARD_PAYMENT_REQUIRED')
      return context.store.insert('PendingPurchaseItem', pendingJoin(userId, artistId, planId))
    },

    // A key is its first taker's, and is used up by the purchase that is recorded under it.
    tryPaymentLock(_, { uuid }, context) {
      const { marks } = context.store
      const mine = `lock ${uuid} ${requireUser(context).id}`
      // Two marks are set: one says that the key is taken, the other by whom. A second user finds
      // the first mark but not an own one and gets false, while the first user can ask again and
      // gets true until the purchase is recorded.
      if (!marks.has(`lock ${uuid}`)) marks.add(`lock ${uuid}`).add(mine)
      return { success: marks.has(mine) && !recordOf(uuid, context.store) }
    },
    createIapSubscription(_, { productId, uuid, artistId }, context) {
      const { store } = context
      const { id: userId } = requireUser(context)
      if (!store.marks.has(`lock ${uuid} ${userId}`)) throw refusal('PAYMENT_NOT_LOCKED')
      const recorded = recordOf(uuid, store)
      // This has to come before the check for a patron. A repeated request then gets the
      // membership it has already made, instead of ALREADY_PATRON, and the fee isn't deposited
      // twice.
      if (recorded) return recorded
      if (patronOf(artistId, context)) throw refusal('ALREADY_PATRON')
      // Searches all plans, not just the offered ones, so a purchase of a withdrawn plan is still
      // recorded.
      const plan = plansOf(artistId, store).find(({ appstore, playstore }) =>
        [appstore?.productId, playstore?.productId].includes(productId),
      )
      if (!plan) throw missing('Plan')
      const iapSubscription = { store: plan.appstore?.productId === productId ? 'app_store' : 'play_store' }
      // No card is charged here. Storing the uuid as purchaseKey is what lets recordOf find the
      // purchase later.
      return admitPaying({ artistId, userId, type: 'iap', iapSubscription, purchaseKey: uuid }, plan, store)
    },

    stopSubscription: change((patron) => ({ ...scheduling(patron, null), cancelAtPeriodEnd: true })),
    resumeSubscriptionPlan: change(() => ({ cancelAtPeriodEnd: false })),
    cancelDowngradeSubscriptionPlan: change((patron) => scheduling(patron, null)),
    upgradeSubscriptionPlan(_, { artistId, planId, paymentMethod: wanted }, context) {
      const plan = offeredPlan(artistId, planId, context)
      const patron = own(artistId, context)
      const paymentMethod = wanted ?? patron.paymentMethod
      // Has to be worked out before holding overwrites the patron's fee. The member pays just this
      // difference, not the full new fee.
      const difference = differenceTo(plan, patron)
      if (!difference) throw refusal('INVALID_PLAN_CHANGE')
      if (paymentMethod === 'konbini') throw refusal('CARD_PAYMENT_REQUIRED')
      chargeCard(context, difference)
      deposit({ artistId, source: 'subscription', sales: difference }, context.store)
      // Looked up before the last step replaces the subscription and with it the old plan id.
      const held = planOf(artistId, patron.subscription?.planId, context.store)
      // A change from monthly to yearly, or back, starts a new period now. With the same interval,
      // the end date stays.
      if (plan.interval !== held.interval) patron.expiredAt = Date.now() + periodOf(plan)
      return Object.assign(patron, holding(plan), { paymentMethod })
    },
    downgradeSubscriptionPlan(_, { artistId, planId, paymentMethod }, context) {
      const plan = offeredPlan(artistId, planId, context)
      const patron = own(artistId, context)
      // A dearer plan is refused here, but one with an equal fee may be scheduled.
      if (differenceTo(plan, patron)) throw refusal('INVALID_PLAN_CHANGE')
      if (paymentMethod === 'credit_card') requireCard(context)
      // The current plan and fee stay; just the plan to change to is noted. Choosing the plan
      // already held schedules nothing, so the call can serve to change the payment method alone.
      if (planId !== patron.subscription?.planId) Object.assign(patron, scheduling(patron, planId))
      return Object.assign(patron, {
        paymentMethod: paymentMethod ?? patron.paymentMethod,
        updatedAt: Date.now(),
      })
    },
  },
}
