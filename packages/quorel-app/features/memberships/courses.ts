import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import { PaymentMethod } from '#/api/enumerations/store'
import type { ArtistMembershipSubscriptionDetailFragment } from '#/api/fragments/artists.generated'
import { isOffered } from '#/shell/data/memberships'

type Artist = ArtistMembershipSubscriptionDetailFragment | null | undefined

/** The courses of one product that can be had, or are `held`; the yearly one first. */
export function coursesOf(artist: Artist, productId: string | undefined, held?: string | null) {
  const product = artist?.subscription?.products?.find((candidate) => candidate.productId === productId)
  return (product?.plans ?? [])
    .filter((plan) => isOffered(plan) || plan.planId === held)
    .map((plan) => ({
      planId: plan.planId ?? '',
      interval: plan.interval ?? MembershipPlanInterval.Month,
      amount: plan.amount ?? 0,
      formattedAmount: plan.formattedAmount ?? '0',
      title: product?.title ?? '',
      annualDiscountText: product?.annualDiscountText ?? '',
    }))
    .sort((one, other) => other.interval.localeCompare(one.interval))
}

export type Course = ReturnType<typeof coursesOf>[number]

export const monthlyEquivalent = ({ amount }: Course) => Math.ceil(amount / 12)

export interface CourseChoice {
  interval: MembershipPlanInterval
  paymentMethod: PaymentMethod
  planId: string
}

/** A convenience store takes yearly fees alone. */
export const choose = ({ interval, planId }: Course, wanted?: PaymentMethod): CourseChoice => ({
  interval,
  planId,
  paymentMethod:
    interval === MembershipPlanInterval.Year && wanted === PaymentMethod.Konbini
      ? wanted
      : PaymentMethod.CreditCard,
})

/** What the confirmation shows and sends: nothing unless the choice names one of these courses and can be paid so. */
export function orderOf<Card>(
  courses: Course[],
  stored: Partial<CourseChoice>,
  card: Card | null | undefined,
) {
  const course = courses.find(({ planId }) => planId === stored.planId)
  if (!course) return undefined
  const { paymentMethod } = choose(course, stored.paymentMethod)
  if (paymentMethod !== stored.paymentMethod) return undefined
  if (paymentMethod === PaymentMethod.Konbini) return { course, card: undefined }
  return card ? { course, card } : undefined
}

/** The step that moves a member to card payment on this course; none without both amounts. */
export function stepToCard(course: Course | undefined, heldAmount: number | null | undefined) {
  if (!course?.amount || !heldAmount) return undefined
  return course.amount > heldAmount ? 'upgrade' : 'downgrade'
}
