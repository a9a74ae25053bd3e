import { describe, expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import {
  findMembershipProduct,
  isPublished,
  type MembershipProductView,
  membershipProducts,
  membersOf,
  paymentTextKey,
  toPlanParam,
} from '#/console/shared/memberships/membershipProducts'
import { validate } from '#/i18n/validation/validate'
import { findCreated } from './ConsoleMembershipCreate/findCreated'
import { membershipCreateSchema, startingPlans } from './membershipForm/membershipValues'

type Plan = NonNullable<MembershipProductView['plans']>[number]

const plan = (planId: string, fields: Partial<Plan> = {}) => ({
  planId,
  title: planId,
  content: '',
  amount: 480,
  formattedAmount: '480',
  status: 'active' as const,
  interval: null,
  patronCount: 0,
  patrons: null,
  ...fields,
})
const product = (...plans: Plan[]) => ({
  productId: 'club',
  title: 'Club',
  content: '',
  annualContent: 'Card',
  plans,
})

const club = product(plan('month', { interval: 'month' }), plan('year', { interval: 'year' }))
// The service may list a product's monthly plan among the older ones too.
const older = [plan('month'), plan('old')]

test.each([
  ['no membership', null, []],
  ['products', { plans: [], products: [club] }, ['month:year']],
  ['older plans', { plans: older, products: [] }, ['month', 'old']],
  ['both kinds', { plans: older, products: [club] }, ['month:year']],
])('the list of an artist with %s', (_, subscription, params) => {
  expect(membershipProducts({ subscription }).map(toPlanParam)).toEqual(params)
})

test.each([
  ['month', 'club', 'Card', 'month'],
  ['year', 'club', 'Card', 'year'],
  ['old', null, null, 'month'],
  ['unknown', undefined, undefined, undefined],
])('with both kinds, the plan %s is found in %s', (planId, ...expected) => {
  const found = findMembershipProduct({ subscription: { plans: older, products: [club] } }, planId)
  expect([found?.productId, found?.annualContent, found?.plan.interval]).toEqual(expected)
})

test.each([
  [null, undefined, 'credit_card_month'],
  [null, 'year', 'credit_card_year'],
  ['konbini', 'year', 'konbini_year'],
] as const)('paying by %s each %s reads %s', (method, interval, key) => {
  expect(paymentTextKey(method, interval)).toBe(key)
})

test('one active plan publishes a product', () => {
  const stopped = plan('month', { status: 'stopped' })
  expect([product(stopped), product(stopped, plan('year'))].map(isPublished)).toEqual([false, true])
})

test('a card shows three members and counts those of all plans', () => {
  const joined = (patronCount: number, ...ids: string[]) =>
    plan('any', { patronCount, patrons: { edges: ids.map((id) => ({ node: { id, user: null } })) } })
  const { shown, patronCount } = membersOf(product(joined(2, 'a', 'b'), joined(40, 'c', 'd', 'e')))
  expect([shown.map(({ id }) => id), patronCount]).toEqual([['a', 'b', 'c'], 42])
})

describe('a new product', () => {
  const values = { title: 'Club', content: 'Posts', annualContent: null, plans: startingPlans(true) }
  const yearly = (amount: unknown) => ({ plans: [values.plans[0], { interval: 'year', amount }] })

  test.each([
    [{ title: 'a'.repeat(50), content: 'a'.repeat(2000), annualContent: '', ...yearly('1') }, []],
    [{ title: 'a'.repeat(51), content: '' }, ['title', 'content']],
    [
      { title: '', content: 'a'.repeat(2001), annualContent: 'a'.repeat(2001) },
      ['title', 'content', 'annualContent'],
    ],
    ...['0', '-500', '99.5', ''].map((fee) => [yearly(fee), ['plans.1.amount']]),
  ] as [object, string[]][])('is checked, case %#', (change, wrong) => {
    const { failures } = validate(membershipCreateSchema, { ...values, ...change })
    expect(failures.map(({ path }) => path.join('.'))).toEqual(wrong)
  })

  test('is found after a lost answer, but no former or other product passes for it', () => {
    const product = (productId: string, plans = values.plans) =>
      fixture<MembershipProductView>({ ...values, productId, plans })
    const [former, other, made] = [product('former'), product('other', startingPlans(false)), product('made')]
    expect(findCreated(values, [former], [former, other])).toBeUndefined()
    expect(findCreated(values, [former], [former, other, made])).toBe(made)
  })
})
