import { expect, test } from 'vitest'
import {
  type MembershipPlan,
  type MembershipProduct,
  planOffer,
  priceText,
  shownPlan,
} from './membershipPlan'

const plan = (interval: 'month' | 'year', amount: number) =>
  ({
    interval,
    planId: `${interval}-${amount}`,
    amount,
    formattedAmount: amount.toLocaleString('en-US'),
  }) as MembershipPlan
const product = (productId: string, ...plans: MembershipPlan[]) =>
  ({ productId, title: productId, plans }) as MembershipProduct
const held = (of: MembershipProduct, index = 0) => ({ ...of, plan: of.plans![index]! })

const basic = product('basic', plan('month', 1000), plan('year', 10_000))
const yearly = product('yearly', plan('year', 10_000))
const premium = product('premium', plan('month', 2000), plan('year', 20_000))

test('a card shows the plan of the course that the user has', () => {
  expect(shownPlan(basic, null)?.amount).toBe(1000)
  expect(shownPlan(yearly, null)).toBeUndefined()
  expect(shownPlan(basic, held(premium, 1))?.amount).toBe(10_000)
})

test('the price names the own fee, both courses, or the fee of the only course', () => {
  expect(priceText(basic, held(basic, 1))).toEqual({ fee: 'yearFee', key: 'amount', amount: '10,000' })
  expect(priceText(basic, null)).toEqual({
    key: 'yearlyPlanNote',
    amountPerYear: '10,000',
    amountPerMonth: '1,000',
  })
  expect(priceText(yearly, held(premium, 1))).toEqual({ key: 'yearlyAmount', amount: '10,000' })
})

test.each([
  ['forLeave, to another plan of the product', basic, basic, basic, 'cancelChange', 'changeNextPlanNote'],
  ['forLeave, to a dearer product', basic, basic, premium, undefined, 'forLeaveUpgradeNote'],
  ['forLeave, to a cheaper product', premium, premium, basic, undefined, 'forLeaveDowngradeNote'],
  ['forLeave, to a free product', basic, basic, product('free', plan('month', 0)), undefined, undefined],
] as const)('%s', (_, shown, active, next, button, note) => {
  expect(planOffer(shown, 'forLeave', held(active), held(next))).toMatchObject({ button, note })
})

test.each([
  ['unjoined', ['inactive'], undefined],
  ['unjoined', ['inactive', 'active'], 'selectPlan'],
  ['upper', ['inactive', 'active'], undefined],
  ['forJoinedUpper', ['inactive'], 'cancelChange'],
] as const)('%s, a product with the plans %j offers %s', (relationship, statuses, button) => {
  const withdrawn = {
    ...basic,
    plans: statuses.map((status, index) => ({ ...basic.plans![index]!, status })),
  }
  expect(planOffer(withdrawn, relationship, null, null).button).toBe(button)
})

test('an unknown relationship can be selected, a locked one cannot', () => {
  expect(planOffer(basic, null, null, null)).toEqual({ button: 'selectPlan' })
  expect(planOffer(basic, 'stoppingUpper', held(premium), null)).toMatchObject({
    button: 'upgrade',
    disabled: true,
  })
})
