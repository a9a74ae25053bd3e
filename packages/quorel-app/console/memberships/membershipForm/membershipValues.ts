import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export type MembershipTexts = { title: string | null; content: string; annualContent: string | null }
export type MembershipValues = MembershipTexts & {
  plans: { amount: number; interval: MembershipPlanInterval }[]
}

export const membershipMonthlyFeeChoices = [300, 480, 500, 780, 800, 980, 1000, 1180, 1200, 5000, 8000, 10000]

export const startingPlans = (hasYearlyPlan: boolean): MembershipValues['plans'] => [
  { amount: 480, interval: MembershipPlanInterval.Month },
  ...(hasYearlyPlan ? [{ amount: 5760, interval: MembershipPlanInterval.Year }] : []),
]

export const membershipEditDefaults: MembershipTexts = { title: '', content: '', annualContent: null }
export const membershipCreateDefaults: MembershipValues = {
  ...membershipEditDefaults,
  plans: startingPlans(false),
}

export const membershipEditSchema: SchemaBuilder = (joi) => ({
  title: joi.string().max(50).allow(null).optional(),
  content: joi.paragraphs().max(2000),
  annualContent: joi.paragraphs().max(2000).allow(null, '').optional(),
})

export const membershipCreateSchema: SchemaBuilder = (joi) => ({
  ...membershipEditSchema(joi),
  plans: joi.array().items(
    joi.object({
      // The monthly fee comes from a list, so only the yearly one can be wrong.
      amount: joi.number().integer().min(1).label(translateLabel('consoleMembershipCreate:yearlyFee')),
      interval: joi.string(),
    }),
  ),
})

export const toMembershipTexts = ({
  title,
  content,
  annualContent,
}: MembershipProductView): MembershipTexts => ({
  title,
  content: content ?? '',
  annualContent,
})
