import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import { PaymentMethod } from '#/api/enumerations/store'
import type { ArtistMembershipSubscriptionDetailFragment } from '#/api/fragments/artists.generated'
import { type Payer, paymentMethods, waysToPay } from '#/components/payment/waysToPay'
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

/** The ways to pay for a course. */
export const waysFor = ({ interval }: Course) =>
  paymentMethods.filter((way) => interval === MembershipPlanInterval.Year || !waysToPay[way].isYearly)

export function choose(course: Course, wanted?: PaymentMethod): CourseChoice {
  const ways = waysFor(course)
  const paymentMethod = ways.find((way) => way === wanted) ?? PaymentMethod.CreditCard
  return { interval: course.interval, planId: course.planId, paymentMethod }
}

/** What the confirmation shows and sends: nothing unless the choice names one of these courses and can be paid so. */
export function orderOf(
  courses: Course[],
  { planId, paymentMethod: way }: Partial<CourseChoice>,
  payer: Payer,
) {
  const course = courses.find((one) => one.planId === planId)
  if (!course || !way || !waysFor(course).includes(way) || waysToPay[way].missing(payer)) return undefined
  return { course, way, payer }
}

/** The step that moves a member to card payment on this course; none without both amounts. */
export function stepToCard(course: Course | undefined, heldAmount: number | null | undefined) {
  if (!course?.amount || !heldAmount) return undefined
  return course.amount > heldAmount ? 'upgrade' : 'downgrade'
}
