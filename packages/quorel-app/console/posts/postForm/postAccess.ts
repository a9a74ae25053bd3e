import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import type { ArtistSubscriptionPlanQuery } from '../ConsolePostCreate/ConsolePostCreate.generated'

/** Who may read a post. Any other value is the id of one plan. */
export const MembershipAccessPermission = { allUser: 'allUser', allMember: 'allMember' } as const
const { allUser, allMember } = MembershipAccessPermission

export const toAccess = ({ isPremium, planId }: Pick<PostBoxFragment, 'isPremium' | 'planId'>) =>
  isPremium ? planId || allMember : allUser

export const fromAccess = (access: string) => ({
  isPremium: access !== allUser,
  planId: access === allUser || access === allMember ? null : access,
})

type Subscription = NonNullable<NonNullable<ArtistSubscriptionPlanQuery['artist']>['subscription']>
type Product = NonNullable<Subscription['products']>[number]

export type PlanChoice = { planId: string; title: string }

function plansOfProduct({ title, plans }: Product) {
  const monthly = plans?.find(({ interval }) => interval === MembershipPlanInterval.Month)
  return (monthly ? [monthly] : (plans ?? [])).map((plan) => ({ ...plan, title }))
}

/** A product is offered by its monthly plan. The plan that a `post` has already is always among the choices. */
export function planChoices(
  subscription?: Subscription | null,
  post?: Pick<PostBoxFragment, 'isPremium' | 'planId' | 'planTitle'>,
): PlanChoice[] {
  const offered = subscription?.products?.length
    ? subscription.products.flatMap(plansOfProduct)
    : (subscription?.plans ?? [])
  const isLacking = post?.isPremium && !offered.some(({ planId }) => planId === post.planId)
  const plans = isLacking ? [...offered, { planId: post.planId, title: post.planTitle }] : offered
  return plans.flatMap(({ planId, title }) => (planId ? { planId, title: title || planId } : []))
}
