import { parse } from 'graphql'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { createCache } from './cache'

const at = (month: number, day: number, hours = 0, minutes = 0, year = 2024) =>
  new Date(year, month - 1, day, hours, minutes).getTime()
const noon = at(1, 15, 12)
const hour = 3_600_000

beforeEach(() => vi.useFakeTimers({ now: noon, toFake: ['Date'] }))
afterEach(() => vi.useRealTimers())

type Fields = Record<string, unknown>

/** Reads one field of an object as a screen would. */
function read(type: string, fields: Fields, field: string, variables?: Fields, others: Fields = {}) {
  const cache = createCache()
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', ...others },
    object: { __typename: type, ...fields },
    'User:me': { __typename: 'User', id: 'me' },
  })
  const fragment = parse(`fragment Read on ${type} { ${field} @client }`)
  return cache.readFragment<Fields>({ id: 'object', fragment, variables })?.[field]
}

test.each<[string, Fields, string, unknown]>([
  // One of each rule maker, with and without its source
  ['Gacha', { endAt: at(3, 4, 5, 6) }, 'formattedEndAt', '2024/03/04 05:06'],
  ['Gacha', {}, 'formattedEndAt', null],
  ['NftToken', { createdAt: at(3, 4, 5, 6) }, 'formattedCreatedAt', '2024/03/04'],
  ['TicketDistributionLink', { expiredAt: at(3, 4, 5, 6) }, 'formattedExpiredAt', '2024/03/04 05:06:00'],
  ['Item', { price: 1234567 }, 'formattedPrice', '1,234,567'],
  ['Item', { price: null }, 'formattedPrice', '0'],
  // Numbers
  [
    'Item',
    { issuedNumber: 100, purchasedNumber: 60, pendingPurchaseNumber: 5 },
    'formattedRemainingNumber',
    '35',
  ],
  ['Item', { purchasedNumber: 60 }, 'formattedRemainingNumber', '∞'],
  ['SkuUnit', { stock: 0, purchasedNumber: 1 }, 'remainingNumber', null],
  ['GachaItem', { weight: 0.005 }, 'weight', '0.500%'],
  ['GachaItem', { weight: 1 }, 'weight', '100%'],
  ['User', { phoneNumber: '09012345678' }, 'formattedPhoneNumber', '090-1234-5678'],
  [
    'Item',
    { type: 'ticket', resaleEnabled: true, issuedNumber: 5, purchasedNumber: 5 },
    'willResaleAvailable',
    true,
  ],
  ['Item', { type: 'ticket', resaleEnabled: true, purchasedNumber: 5 }, 'willResaleAvailable', false],
  // Pictures
  ['Image', { uri: 'full', smallUri: null }, 'smallUri', 'full'],
  ['Image', { uri: 'full', smallUri: 'small' }, 'smallUri', 'small'],
  // Addresses
  [
    'UserAddress',
    { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2' },
    'fullAddress',
    '〒150-0001\n東京都 渋谷区1-2 ',
  ],
  ['UserAddress', { postalCode: '1500001', prefecture: '東京都', line1: '1-2' }, 'shortAddress', null],
  // States that change with the time
  ['Mission', { isAccomplished: false, expiredAt: null }, 'label', 'new'],
  ['Mission', { isAccomplished: false, expiredAt: noon - 1 }, 'label', 'expired'],
  ['Mission', { isAccomplished: true, expiredAt: noon - 1 }, 'label', 'clear'],
  ['Campaign', { startedAt: noon + 1 }, 'openStatus', 'willOpen'],
  ['Campaign', { startedAt: noon - 1 }, 'entryStatus', 'canNotEntry'],
  ['TicketStatus', { isUsed: false }, 'canUseTicket', true],
  ['TicketStatus', { isUsed: false, expiredAt: noon - 1 }, 'canUseTicket', false],
  ['PreSale', { type: 'lottery' }, 'preSaleStatus', 'accepting'],
  [
    'PreSale',
    { type: 'lottery', lottery: { applicationStartedAt: noon + 1 } },
    'preSaleStatus',
    'beforeReceiption',
  ],
  ['PreSale', { type: 'first_come_first_served', isSoldOut: true }, 'preSaleStatus', 'soldOut'],
  [
    'ItemMetadataDetailTicket',
    { distributionEnabled: true, distributionEndedAt: noon - 1 },
    'isTicketDistributionEnabled',
    false,
  ],
  // Who is looking
  ['ArtistThreadChannel', { isPremium: true, artistId: 'me' }, 'isAccessible', true],
  ['ArtistThreadChannel', { isPremium: true, artistId: 'other' }, 'isAccessible', false],
])('%s %j has %s %j', (type, fields, field, expected) => {
  expect(read(type, fields, field, {}, { user: { __ref: 'User:me' } })).toEqual(expected)
})

test('a cart adds up its variants, priced by the item where they have no price', () => {
  const items = [
    {
      item: { price: 800 },
      skus: [
        { count: 2, sku: { price: 500 } },
        { count: 1, sku: {} },
      ],
    },
    { item: { price: 200 }, count: 3 },
  ]
  expect(read('UserCart', { items }, 'formattedTotalPrice')).toBe('2,400')
  expect(read('PendingPurchaseItem', { items }, 'totalPrice')).toBe(2400)
})

test('counts kept for each variant follow the variant that is asked', () => {
  const counts = { 'resaleOpenCount({"skuId":"s"})': 3, 'resaleOpenCount({"skuId":"m"})': 4 }
  expect(read('Item', counts, 'formattedResaleOpenCount', { skuId: 'm' })).toBe('4')
})

const product = (...plans: [string, number][]) => ({
  plans: plans.map(([planId, amount]) => ({ planId, amount })),
})
const subscription = { products: [product(['small', 500]), product(['middle', 1000], ['large', 2000])] }
const member = (planId: string, amount: number, more: Fields = {}) => ({
  patron: { ...more, subscription: { planId, amount, downgradePlanId: more.to } },
})
const pending = (planId: string, status: string) => ({
  pendingPurchasePatron: { status, metadata: { membership: { planId } } },
})

test.each<[string, Fields, string]>([
  ['no member', {}, 'unjoined unjoined unjoined'],
  ['a member', member('middle', 1000), 'lower joined upper'],
  [
    'paid at a store',
    member('middle', 1000, { paymentMethod: 'konbini' }),
    'konbini_lower joined konbini_upper',
  ],
  [
    'a booked downgrade',
    member('large', 2000, { downgradeAtNextPeriod: true, to: 'middle' }),
    'notDowngradingLower forJoinedLower forLeave',
  ],
  ['leaving', member('middle', 1000, { cancelAtPeriodEnd: true }), 'stoppingLower stopping stoppingUpper'],
  [
    'a payment to make',
    pending('middle', 'waiting_payment'),
    'konbini_notDowngradingLower konbini_waitingPayment konbini_notDowngradingUpper',
  ],
  ['an expired payment', pending('middle', 'failed'), 'unjoined unjoined unjoined'],
])('plans as seen by %s', (_, artist, expected) => {
  const relations = subscription.products
    .flatMap(({ plans }) => plans)
    .map((plan) => {
      const cache = createCache()
      cache.restore({
        'Artist:a': { __typename: 'Artist', id: 'a', subscription, ...artist },
        plan: { __typename: 'MembershipSubscriptionPlan', ...plan },
      })
      const fragment = parse('fragment Plan on MembershipSubscriptionPlan { planRelationship @client }')
      return cache.readFragment<Fields>({ id: 'plan', fragment, variables: { id: 'a' } })?.planRelationship
    })
  expect(relations.join(' ')).toBe(expected)
})

const there = (month: number, day: number, hour = 0, year = 2024) => Date.UTC(year, month - 1, day, hour - 9)
const days = (...dates: number[]) => dates.map((day) => there(1, day))

onDevicesAbroad(() => {
  test.each<[string, Fields, string, string[]]>([
    [
      'a gap',
      { startedAt: there(1, 1, 10), endedAt: there(1, 5, 9), closeDate: days(3) },
      '01/01〜01/02・01/04〜05',
      ['01', '02', '04', '05'],
    ],
    [
      'two closed days in a row, one outside',
      { startedAt: there(1, 1), endedAt: there(1, 5), closeDate: days(3, 2, 9) },
      '01/01・01/04〜05',
      ['01', '04', '05'],
    ],
    [
      'a closed first and last day',
      { startedAt: there(1, 1, 10), endedAt: there(1, 5, 18), closeDate: days(1, 5) },
      '01/02〜04',
      ['02', '03', '04'],
    ],
    ['a single day', { startedAt: there(1, 1, 10), endedAt: there(1, 1, 18) }, '01/01', ['01']],
    ['no end', { startedAt: there(1, 1, 10) }, '01/01〜', []],
  ])('an event with %s', (_, event, text, openDays) => {
    expect(read('Event', event, 'aboutDateRange')).toBe(text)
    expect(read('Event', event, 'dateArray')).toEqual(openDays.map((day) => `2024/01/${day}`))
  })

  test('an event that runs into the next year says so', () => {
    const event = { startedAt: there(12, 30), endedAt: there(1, 2, 0, 2025) }
    // The weekday's language is that of whichever test ran before.
    expect(read('Event', event, 'dateRange')).toMatch(/^2024\/12\/30.(Mon|月).〜2025\/01\/02.(Thu|木).$/)
  })

  test.each<[string, Fields, string, string]>([
    ['Event', { startedAt: there(4, 6, 11), endedAt: there(4, 7, 19) }, 'formattedEventTime', '11:00〜19:00'],
    ['Event', { startedAt: there(4, 6, 1) }, 'formattedStartedAt', '2024/04/06'],
    [
      'PickupUser',
      { pickupTime: there(4, 6, 23), eventCollection: { validMinutes: 90 } },
      'formattedPickupStartEndTime',
      '04/06 23:00〜04/07 00:30',
    ],
    ['TicketStatus', { usedAt: there(4, 6, 11) }, 'formattedUsedAt', '2024/04/06 11:00'],
    ['User', { birthday: there(4, 6) }, 'formattedBirthday', '2024/04/06'],
  ])("%s %j has Japan's %s", (type, fields, field, text) => expect(read(type, fields, field)).toBe(text))
})

test.each([
  ['in 30 hours', 30 * hour, null],
  ['in 90 minutes', 1.5 * hour, { hours: 1, minutes: 30, expiring: false }],
  ['in 59.7 minutes', 59.7 * 60_000, { hours: 1, minutes: 0, expiring: false }],
  ['10 minutes ago', -hour / 6, { hours: 0, minutes: 50, expiring: true }],
  ['2 hours ago', -2 * hour, null],
])('a pick-up slot of an hour that began or begins %s', (_, distance, expected) => {
  const user = { pickupTime: noon + distance, eventCollection: { validMinutes: 60 } }
  expect(read('PickupUser', user, 'pickupRemainingTime')).toEqual(expected)
})

test('what is picked up leaves out cancelled serials and counts by variant', () => {
  const serial = (id: string, unitName?: string) => ({ id, sku: { unitName } })
  const order = (id: string, serials: object[], canceledSerialIds: string[] = []) => ({
    item: { id, title: id },
    serials,
    serialIds: serials.map((entry) => (entry as { id: string }).id),
    canceledSerialIds,
  })
  const user = {
    userItemIds: ['shirt', 'badge', 'poster'],
    cartTransactionOrders: [
      {
        totalAmount: 3000,
        cancels: [{ refundedAmount: 1000 }],
        itemOrders: [
          order('shirt', [serial('1', 'S'), serial('2', 'S'), serial('3', 'M')]),
          order('poster', [serial('4')], ['4']),
          order('badge', [serial('5'), serial('6')], ['6']),
          order('elsewhere', [serial('7')]),
        ],
      },
    ],
  }
  expect(read('PickupUser', user, 'itemsString')).toBe('shirt(S)×2、shirt(M)×1、badge×1')
  expect(read('PickupUser', user, 'actualTotalAmount')).toBe(2000)
})
