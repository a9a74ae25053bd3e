import { afterEach, describe, expect, test, vi } from 'vitest'
import { fixture } from '#/api/fixture'
import { getWebOnlyMembershipHost } from '#/components/memberships/webOnlyHost'
import type { Payer } from '#/components/payment/waysToPay'
import { managementEntries } from '#/features/settings/Management/managementEntries'
import type { Platform } from '#/shell/device/platform'
import { activeProductOf, type MembershipArtist, planAction } from './ArtistMembership/planActions'
import { coursesOf, monthlyEquivalent, orderOf, stepToCard } from './courses'
import { hasHappened, type Patron } from './heldMembership'
import { membershipCard } from './MembershipManagement/membershipCard'

const product = (productId: string, amounts: Record<string, number>) => ({
  productId,
  title: productId,
  plans: Object.entries(amounts).map(([interval, amount]) => ({
    planId: `${productId}-${interval}`,
    interval,
    amount,
    formattedAmount: String(amount),
  })),
})
const products = [
  product('basic', { month: 500, year: 9800 }),
  product('gold', { month: 1200, year: 12000 }),
  product('light', { month: 300 }),
]
const artist = (fields?: object) => ({ subscription: { products }, ...fields }) as unknown as MembershipArtist
const pending = (status: string) => ({
  pendingPurchasePatron: { status, metadata: { membership: { planId: 'gold-year' } } },
})

describe('the membership page', () => {
  test.each([
    ['unjoined', 'proceed', 'joinInApp'],
    [null, 'proceed', 'joinInApp'],
    ['upper', 'upgrade', 'upgrade'],
    ['forJoinedLower', 'withdraw', 'withdraw'],
    ['konbini_lower', 'changePayment', 'changePayment'],
    ['stoppingUpper', undefined, undefined],
  ] as const)('a press on %s leads to %s, on a phone to %s', (relationship, web, phone) => {
    expect([planAction(relationship, 'web'), planAction(relationship, 'android')]).toEqual([web, phone])
  })

  test.each([
    ['waiting_payment', 'gold-year'],
    ['failed', 'basic-month'],
  ])('beside a payment that is %s, the held plan is %s', (status, planId) => {
    const patron = { subscription: { planId: 'basic-month' } }
    expect(activeProductOf(artist({ patron, ...pending(status) }))?.plan.planId).toBe(planId)
  })

  test.each<[Platform, object[], string | undefined]>([
    ['ios', [{ plans: [{ appstore: {} }] }], undefined],
    ['android', [{ plans: [{ appstore: {} }] }, { plans: [{ playstore: {} }] }], 'fans.example.com'],
    ['ios', [], 'fans.example.com'],
    ['web', [], undefined],
  ] as const)('%s with %j is sent to the browser at %s', (platform, offered, host) => {
    const subscription = fixture<Parameters<typeof getWebOnlyMembershipHost>[0]>({ products: offered })
    expect(getWebOnlyMembershipHost(subscription, platform, 'https://fans.example.com/')).toBe(host)
  })
})

describe('courses', () => {
  const courses = coursesOf(artist(), 'basic')

  test('the yearly one comes first, and its month is rounded up', () => {
    expect(monthlyEquivalent(courses[0]!)).toBe(817)
  })

  test.each([
    ['basic-month', 'credit_card', 'card', true],
    ['basic-year', 'konbini', null, true],
    ['basic-year', 'credit_card', null, false],
    ['basic-month', 'konbini', 'card', false],
    ['gold-year', 'credit_card', 'card', false],
    ['basic-year', undefined, 'card', false],
  ] as const)('a stored %s by %s with %s can be ordered: %s', (planId, paymentMethod, card, canOrder) => {
    expect(
      !!orderOf(courses, { planId, paymentMethod }, fixture<Payer>({ paymentSource: card && { id: card } })),
    ).toBe(canOrder)
  })

  test.each([
    [500, 'upgrade'],
    [9800, 'downgrade'],
    [0, undefined],
  ])('a member who pays %i moves to card on the yearly course by %s', (amount, step) => {
    expect(stepToCard(courses[0], amount)).toBe(step)
  })
})

test.each([
  ['upgrade', { planId: 'new' }, { planId: 'new' }, true],
  ['upgrade', { planId: 'new' }, { planId: 'old', downgradePlanId: 'new' }, false],
  ['downgrade', { planId: 'new' }, { planId: 'old', downgradePlanId: 'new' }, true],
  ['downgrade', { planId: 'new' }, { planId: 'old' }, false],
  ['downgrade', { planId: 'old', paymentMethod: 'credit_card' }, { planId: 'old' }, false],
  ['withdraw', {}, { planId: 'old', downgradePlanId: 'new' }, false],
] as const)('after a lost answer, the %s %j shows in %j: %s', (step, change, subscription, isThere) => {
  const held = { paymentMethod: 'konbini', cancelAtPeriodEnd: false, downgradeAtNextPeriod: false } as const
  expect(hasHappened[step](fixture<Patron>({ ...held, subscription }), { artistId: 'a', ...change })).toBe(
    isThere,
  )
})

test('a membership that names no way of paying has moved to a card', () => {
  const held = fixture<Patron>({ paymentMethod: null, subscription: { planId: 'new' } })
  const change = { artistId: 'a', planId: 'new', paymentMethod: 'credit_card' } as const
  expect(hasHappened.upgrade(held, change)).toBe(true)
})

describe("a membership's card", () => {
  afterEach(() => vi.useRealTimers())
  const plan = (planId: string, downgradePlanId?: string) => ({ subscription: { planId, downgradePlanId } })
  const inStore = { type: 'iap', iapSubscription: { store: 'play_store' } }

  test.each<[string, object, object, string[]]>([
    ['monthly', {}, { key: 'credit_cardAutoUpdate_other', count: 2 }, ['upgrade', 'stop']],
    ['yearly', plan('basic-year'), {}, ['downgrade', 'stop']],
    ['without a second course', plan('light-month'), {}, ['stop']],
    [
      'without a date',
      { formattedCreatedAt: null },
      { key: 'credit_cardAutoUpdate_one', count: 0 },
      ['upgrade', 'stop'],
    ],
    [
      'of a convenience store, for a year from today',
      { paymentMethod: 'konbini', formattedCreatedAt: '2030/04/15', formattedExpiredAt: '2031/04/15' },
      { key: 'konbiniAutoUpdate_one', count: 0 },
      [],
    ],
    ['stopped', { cancelAtPeriodEnd: true }, { key: 'cancelNote' }, ['resume']],
    ["of a phone's store", inStore, {}, []],
    ["stopped in a phone's store", { ...inStore, cancelAtPeriodEnd: true }, { key: 'cancelNote' }, []],
    [
      'yearly, to be monthly',
      plan('gold-year', 'basic-month'),
      { key: 'cancelChangeYearNote', amount: '500' },
      ['withdraw'],
    ],
    [
      'yearly, to be another yearly',
      plan('gold-year', 'basic-year'),
      { key: 'cancelChangeNote', title: 'basic' },
      ['withdraw'],
    ],
    [
      'waiting for a payment',
      { ...plan('gold-year', 'basic-year'), artist: artist(pending('waiting_payment')) },
      { key: 'konbiniJoinedNote' },
      [],
    ],
    ['after an expired payment', { artist: artist(pending('failed')) }, { count: 2 }, ['upgrade', 'stop']],
  ])('%s', (_, fields, note, controls) => {
    vi.setSystemTime(new Date(2030, 3, 15))
    const dates = { formattedCreatedAt: '2030/02/01', formattedExpiredAt: '2030/10/01' }
    const patron = { type: 'stripe', artist: artist(), ...plan('basic-month'), ...dates, ...fields }
    expect(membershipCard(patron as unknown as Patron)).toMatchObject({ note, controls })
  })
})

test.each([
  [{}, ['deliveryManagement']],
  [{ preSale: true }, ['deliveryManagement', 'lotteryApplicants', 'paymentStatuses']],
  [{ cart: true }, ['deliveryManagement', 'storePurchaseOrders', 'paymentStatuses']],
])('with the modules %j the hub offers %j', (modules, titles) => {
  expect(managementEntries({} as never, modules).map(({ title }) => title)).toEqual(titles)
})
