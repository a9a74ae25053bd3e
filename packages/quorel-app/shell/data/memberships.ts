import type { DeepPartial } from '@apollo/client/utilities'
import type * as Types from '#/schema/types.generated'

type PlanId = string | number | null | undefined

/** The cache's rules read whatever is stored. */
interface StoredProduct {
  plans?: readonly ({ planId?: PlanId } | null | undefined)[] | null
}
type PlanOf<P extends StoredProduct> = NonNullable<NonNullable<P['plans']>[number]>

function withPlan<P extends StoredProduct>(products: readonly P[] | null | undefined, planId: PlanId) {
  if (!planId) return undefined
  for (const product of products ?? []) {
    const plan = product.plans?.find((candidate) => candidate?.planId === planId)
    if (plan) return { ...product, plan: plan as PlanOf<P> }
  }
  return undefined
}

interface Product {
  plans: readonly { planId: string | null }[] | null
}

/** The artist's product that has the plan, with the plan itself as `plan`. */
export const findProductByPlanId = <P extends Product>(
  artist: { subscription: { products: readonly P[] | null } | null } | null | undefined,
  planId: PlanId,
) => withPlan(artist?.subscription?.products, planId)

/** Whether the artist sells the plan. One that was withdrawn stays with its members. */
export const isOffered = (plan?: { status: Types.MembershipPlanStatus | null } | null) =>
  !!plan && (plan.status ?? 'active') === 'active'

type Artist = DeepPartial<Types.Artist> | null | undefined

/** How the signed-in user stands to a plan of the artist. */
export function planRelationship(
  plan: DeepPartial<Types.MembershipSubscriptionPlan>,
  artist: Artist,
): Types.PlanRelationship {
  const amount = plan.amount ?? 0
  const compare = (other?: number | null) => (amount > (other ?? 0) ? 'Upper' : 'Lower')

  const pending = artist?.pendingPurchasePatron
  const pendingPlanId = pending?.metadata?.membership?.planId
  // An expired payment leaves the user free to join again.
  if (pendingPlanId && pending?.status !== 'failed') {
    if (pendingPlanId === plan.planId)
      return pending?.status === 'waiting_payment' ? 'konbini_waitingPayment' : 'konbini_joined'
    return `konbini_notDowngrading${compare(withPlan(artist?.subscription?.products, pendingPlanId)?.plan.amount)}`
  }

  const patron = artist?.patron
  const current = patron?.subscription
  if (!patron || !current) return 'unjoined'
  const isCurrent = current.planId === plan.planId
  if (patron.cancelAtPeriodEnd) return isCurrent ? 'stopping' : `stopping${compare(current.amount)}`
  if (patron.downgradeAtNextPeriod) {
    if (current.downgradePlanId === plan.planId) return `forJoined${compare(current.amount)}`
    return isCurrent ? 'forLeave' : `notDowngrading${compare(current.amount)}`
  }
  if (amount === (current.amount ?? 0)) return 'joined'
  const side = amount > (current.amount ?? 0) ? 'upper' : 'lower'
  return patron.paymentMethod === 'konbini' ? `konbini_${side}` : side
}

/** The name of the product or plan that a post is for. */
export function planTitle(post: DeepPartial<Types.Post>) {
  if (!post.planId || !post.artist) return ''
  const { products, plans } = post.artist.subscription ?? {}
  const isPostPlan = (plan?: { planId?: PlanId } | null) => plan?.planId === post.planId
  const product = products?.find((candidate) => candidate?.plans?.some(isPostPlan))
  return (product ?? plans?.find(isPostPlan))?.title
}
