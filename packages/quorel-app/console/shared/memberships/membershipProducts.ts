import { MembershipPlanInterval, MembershipPlanStatus } from '#/api/enumerations/memberships'
import type {
  ConsolePlanDetailFragment,
  ConsoleProductDetailFragment,
} from '#/api/fragments/memberships.generated'
import { itemsOf } from '#/shell/data/connection'
import { findProductByPlanId } from '#/shell/data/memberships'

/** What the console draws of a product. An older plan stands for a monthly product without an id. */
export type MembershipProductView = ConsoleProductDetailFragment

type Artist =
  | {
      subscription: {
        plans: readonly ConsolePlanDetailFragment[] | null
        products: readonly ConsoleProductDetailFragment[] | null
      } | null
    }
  | null
  | undefined

const olderPlanViews = (artist: Artist): MembershipProductView[] =>
  (artist?.subscription?.plans ?? []).map((plan) => ({
    productId: null,
    title: plan.title,
    content: plan.content,
    annualContent: null,
    plans: [{ ...plan, interval: MembershipPlanInterval.Month }],
  }))

/** The products, else the older plans. */
export function membershipProducts(artist: Artist): readonly MembershipProductView[] {
  const products = artist?.subscription?.products
  return products?.length ? products : olderPlanViews(artist)
}

/** The product that holds a plan, else the older plan of that id, with the plan itself as `plan`. */
export const findMembershipProduct = (artist: Artist, planId: string | null | undefined) =>
  findProductByPlanId(artist, planId) ??
  findProductByPlanId({ subscription: { products: olderPlanViews(artist) } }, planId)

/** The key of the text that says how a member pays. */
export const paymentTextKey = (
  paymentMethod: string | null | undefined,
  interval: MembershipPlanInterval | null | undefined,
) => `${paymentMethod ?? 'credit_card'}_${interval ?? MembershipPlanInterval.Month}`

/** An address names a product by the ids of its plans. */
export const toPlanParam = ({ plans }: MembershipProductView) => plans?.map(({ planId }) => planId).join(':')

export const planIdsOf = (param: string) => param.split(':')

export const isPublished = ({ plans }: MembershipProductView) =>
  !!plans?.some(({ status }) => status === MembershipPlanStatus.Active)

/** The first three members in the order of the plans, and how many there are in all. */
export const membersOf = ({ plans }: MembershipProductView) => ({
  shown: (plans ?? []).flatMap(({ patrons }) => itemsOf(patrons)).slice(0, 3),
  patronCount: (plans ?? []).reduce((sum, { patronCount }) => sum + (patronCount ?? 0), 0),
})
