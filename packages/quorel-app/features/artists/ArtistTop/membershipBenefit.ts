import type { ArtistTopArtistFragment, ArtistTopHeadQuery } from './ArtistTop.generated'

type Membership = ArtistTopArtistFragment['subscription']
type Patron = NonNullable<NonNullable<ArtistTopHeadQuery['artist']>['patron']>
type Product = NonNullable<NonNullable<NonNullable<Membership>['products']>[number]>
type Plan = NonNullable<NonNullable<Product['plans']>[number]>

const findProduct = (membership: Membership, matches: (plan: Plan) => boolean) =>
  membership?.products?.find((product) => product?.plans?.some((plan) => plan && matches(plan)))

const isActive = (plan: Plan) => plan.status === 'active'

export const hasActivePlan = (membership: Membership) => !!findProduct(membership, isActive)

/** What the fan's own plan offers; whoever has none sees the first one that can be joined. */
export function benefitContent(
  membership: Membership,
  patron: Pick<Patron, 'subscription'> | null | undefined,
) {
  const ownPlan = patron?.subscription?.planId
  return findProduct(membership, ownPlan ? ({ planId }) => planId === ownPlan : isActive)?.content
}
