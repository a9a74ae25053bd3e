import { MembershipPlanInterval } from '#/api/enumerations/memberships'

/** Who may read a post. Any other value is the id of one plan. */
export const MembershipAccessPermission = { allUser: 'allUser', allMember: 'allMember' } as const
const { allUser, allMember } = MembershipAccessPermission

type Restriction = { isPremium?: boolean | null; planId?: string | null }

export const toAccess = ({ isPremium, planId }: Restriction) => (isPremium ? planId || allMember : allUser)

export const fromAccess = (access: string) => ({
  isPremium: access !== allUser,
  planId: access === allUser || access === allMember ? null : access,
})

type Plan = { planId?: string | null; title?: string | null; interval?: string | null }
type Plans = { title?: string | null; plans?: readonly Plan[] | null }
type Subscription = Plans & { products?: readonly Plans[] | null }

export type PlanChoice = { planId: string; title: string }

function plansOfProduct({ title, plans }: Plans) {
  const monthly = plans?.find(({ interval }) => interval === MembershipPlanInterval.Month)
  return (monthly ? [monthly] : (plans ?? [])).map((plan) => ({ ...plan, title }))
}

/** A product is offered by its monthly plan. The plan that a `post` has already is always among the choices. */
export function planChoices(
  subscription?: Subscription | null,
  post?: Restriction & { planTitle?: string | null },
): PlanChoice[] {
  const offered = subscription?.products?.length
    ? subscription.products.flatMap(plansOfProduct)
    : (subscription?.plans ?? [])
  const isLacking = post?.isPremium && !offered.some(({ planId }) => planId === post.planId)
  const plans = isLacking ? [...offered, { planId: post.planId, title: post.planTitle }] : offered
  return plans.flatMap(({ planId, title }) => (planId ? { planId, title: title || planId } : []))
}
