import type { Context, Resolvers, Row } from '../types.ts'
import { chargeCard } from './cards.ts'
import { missing, patronOf, requireUser } from './shared.ts'

const month = 30 * 86_400_000

function planOf(artistId: string, planId: string, { store }: Context) {
  for (const product of store.get('Artist', artistId)?.subscription?.products ?? []) {
    const plan = product.plans?.find((entry) => entry.planId === planId)
    if (plan) return { ...plan, title: product.title, content: product.content }
  }
  throw missing('Plan')
}

const subscriptionTo = ({ planId, amount, title, content }: ReturnType<typeof planOf>) => ({
  subscriptionId: `subscription-${planId}`,
  planId,
  amount,
  title,
  content,
  status: 'active',
  downgradePlanId: null,
})

function own(artistId: string, context: Context) {
  requireUser(context)
  const patron = patronOf(artistId, context)
  if (!patron) throw missing('Membership')
  return patron
}

const change =
  (fields: (patron: Row<'Patron'>) => Partial<Row<'Patron'>>) =>
  (_: unknown, { artistId }: { artistId: string }, context: Context) => {
    const patron = own(artistId, context)
    return Object.assign(patron, fields(patron), { updatedAt: Date.now() })
  }

export const memberships: Resolvers = {
  Query: {
    previewSubscriptionUpdate: (_, { artistId, planId }, context) => ({
      planId,
      diffAmount: Math.max(
        0,
        (planOf(artistId, planId, context).amount ?? 0) - (patronOf(artistId, context)?.amount ?? 0),
      ),
    }),
  },

  Mutation: {
    startSubscription(_, { artistId, planId }, context) {
      const { id: userId } = requireUser(context)
      const plan = planOf(artistId, planId, context)
      chargeCard(context, plan.amount)
      const known = patronOf(artistId, context)
      const isPersonalInformationRequired = !!context.store.get('Artist', artistId)?.subscription
        ?.requirePersonalInformation
      const fields = {
        artistId,
        userId,
        amount: plan.amount,
        type: 'subscription',
        paymentMethod: 'credit_card' as const,
        createdAt: known?.createdAt ?? Date.now(),
        updatedAt: Date.now(),
        expiredAt: Date.now() + month * (plan.interval === 'year' ? 12 : 1),
        cancelAtPeriodEnd: false,
        downgradeAtNextPeriod: false,
        isPersonalInformationRequired,
        iapSubscription: null,
        subscription: subscriptionTo(plan),
      }
      return known ? Object.assign(known, fields) : context.store.insert('Patron', fields)
    },
    stopSubscription: change(() => ({ cancelAtPeriodEnd: true })),
    resumeSubscriptionPlan: change(() => ({ cancelAtPeriodEnd: false })),
    cancelDowngradeSubscriptionPlan: change(({ subscription }) => ({
      downgradeAtNextPeriod: false,
      subscription: { ...subscription, downgradePlanId: null },
    })),
    upgradeSubscriptionPlan(_, { artistId, planId }, context) {
      const plan = planOf(artistId, planId, context)
      const patron = own(artistId, context)
      chargeCard(context, Math.max(0, (plan.amount ?? 0) - (patron.amount ?? 0)))
      return Object.assign(patron, {
        amount: plan.amount,
        downgradeAtNextPeriod: false,
        subscription: subscriptionTo(plan),
      })
    },
    downgradeSubscriptionPlan(_, { artistId, planId }, context) {
      planOf(artistId, planId, context)
      const patron = own(artistId, context)
      return Object.assign(patron, {
        downgradeAtNextPeriod: true,
        subscription: { ...patron.subscription, downgradePlanId: planId },
      })
    },
  },
}
