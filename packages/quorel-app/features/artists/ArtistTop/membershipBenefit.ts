type Plan = { planId: string | null; status?: string | null }
type Product<P extends Plan> = { content?: string | null; plans?: readonly (P | null)[] | null } | null
type Membership = { products?: readonly Product<Plan>[] | null } | null
type Patron = { subscription?: { planId?: string | null } | null } | null | undefined

const findProduct = (membership: Membership, matches: (plan: Plan) => boolean) =>
  membership?.products?.find((product) => product?.plans?.some((plan) => plan && matches(plan)))

const isActive = (plan: Plan) => plan.status === 'active'

export const hasActivePlan = (membership: Membership) => !!findProduct(membership, isActive)

/** What the fan's own plan offers; whoever has none sees the first one that can be joined. */
export function benefitContent(membership: Membership, patron: Patron) {
  const ownPlan = patron?.subscription?.planId
  return findProduct(membership, ownPlan ? ({ planId }) => planId === ownPlan : isActive)?.content
}
