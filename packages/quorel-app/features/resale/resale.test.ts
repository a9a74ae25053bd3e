import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { getSkuAwarePrice } from '#/components/items/sku'
import { type Deal, feesOf, paymentBill, proceedsBill, type Ticket } from './bills'
import { chosenCountOf, selectableItemCountOf } from './itemCount'
import { findMade } from './recovery'
import { chipOf, entryStateOf, listingStateOf } from './statuses'
import { asDealt } from './steps'

type PreSale = Parameters<typeof selectableItemCountOf>[0]

const ticket = (price: number, feeRatePerTicket: number, bankTransferFeePerOrder = 300) =>
  fixture<Ticket>({
    price,
    metadata: { ticket: { resaleFee: { feeRatePerTicket, bankTransferFeePerOrder, purchaseFee: 330 } } },
  })
const withoutFees = fixture<Ticket>({ price: 5000 })
const typed = (price: number | null) => ({
  ...ticket(5000, 0.1),
  sku: fixture<Ticket['sku']>({ id: 'sku1:a', price }),
})
const amounts = ({ lines, total }: ReturnType<typeof paymentBill>) => [
  ...lines.map(({ amount }) => amount + 0),
  total,
]

test.each<[string, Deal, number[]]>([
  ['two tickets', { item: ticket(5000, 0.1), itemCount: 2 }, [10_000, -1000, -300, 8700]],
  [
    'a listing',
    { item: ticket(1500, 0.1, 220), itemCount: 3, totalItemPrice: 4500 },
    [4500, -450, -220, 3830],
  ],
  ['half a yen of fee', { item: ticket(1005, 0.1), itemCount: 1 }, [1005, -101, -300, 604]],
  ['a half that floats miss', { item: ticket(50, 0.29, 0), itemCount: 1 }, [50, -15, 0, 35]],
  ['no fee settings', { item: withoutFees, itemCount: 2 }, [10_000, 0, 0, 10_000]],
  ['a type with its own price', { item: typed(8000), itemCount: 1 }, [8000, -800, -300, 6900]],
  ['a free ticket, before it is listed', { item: typed(0), itemCount: 1 }, [0, 0, -300, 0]],
  ['a free ticket, listed', { item: typed(0), itemCount: 1, totalItemPrice: 0 }, [0, 0, -300, -300]],
])("the seller's proceeds: %s", (_, listing, expected) => {
  expect(amounts(proceedsBill(listing))).toEqual(expected)
})

test('a deal keeps its price, and its fee, when the ticket is sold for another', () => {
  const deal = { item: typed(9000), skuId: 'sku1:a', itemCount: 2, totalItemPrice: 10_000 }
  const listing = asDealt(deal as typeof deal & { item: ItemDetailBoxFragment })!
  expect(getSkuAwarePrice(listing.item).price).toBe(5000)
  expect(amounts(proceedsBill(listing))).toEqual([10_000, -1000, -300, 8700])
})

test.each<[string, Deal, number[]]>([
  ['the fee is taken once', { item: ticket(5000, 0.1), itemCount: 3 }, [15_000, 330, 15_330]],
  ['a free ticket still costs the fee', { item: typed(0), itemCount: 2 }, [0, 330, 330]],
  ['a type without a price', { item: typed(null), itemCount: 1 }, [5000, 330, 5330]],
  [
    'the price has changed since',
    { item: typed(9000), itemCount: 2, totalItemPrice: 10_000 },
    [10_000, 330, 10_330],
  ],
  ['no fee settings', { item: withoutFees, itemCount: 1 }, [5000, 0, 5000]],
])("the buyer's payment: %s", (_, entry, expected) => {
  expect(amounts(paymentBill(entry))).toEqual(expected)
})

test.each([
  [0.07, 7],
  [0.125, 12.5],
])('a rate of %d reads %d percent', (rate, percentage) => {
  expect(feesOf(ticket(1000, rate)).percentage).toBe(percentage)
})

test.each([
  ['10_open', 'primary', 'cancel', true],
  ['20_matched', 'dark', 'locked', true],
  ['30_no_match', 'light', 'viewTicket', false],
  ['40_sold', 'secondary', 'viewTicket', true],
  ['50_paid', 'secondary', 'viewTicket', true],
  ['60_canceled', 'light', 'viewTicket', false],
  ['70_new', 'primary', 'viewTicket', false],
])('a listing in %s', (status, ...expected) => {
  const { action, hasProceeds } = listingStateOf(status)
  expect([chipOf(status), action, !!hasProceeds]).toEqual(expected)
})

test.each([
  ['10_win', 'error', 'pay', true],
  ['20_applied', 'primary', 'cancel', true],
  ['30_invalid', 'light', undefined, false],
  ['40_canceled', 'primary', undefined, false],
  ['50_lost', 'light', undefined, false],
  ['60_purchased', undefined, undefined, true],
  ['70_new', 'primary', undefined, false],
])('an entry in %s', (status, ...expected) => {
  const { action, hasPayment } = entryStateOf(status)
  expect([chipOf(status), action, !!hasPayment]).toEqual(expected)
})

test.each([
  [{ lottery: { purchasableCount: 4 }, firstComeFirstServed: { purchasableCount: 2 } }, 4],
  [{ lottery: null, firstComeFirstServed: { purchasableCount: 2 } }, 2],
  [{ lottery: { purchasableCount: 0 } }, 0],
  [null, 8],
])('after the sale %j an entry may ask for %d', (preSale, most) => {
  expect(selectableItemCountOf(preSale && fixture<NonNullable<PreSale>>(preSale))).toBe(most)
})

test.each([
  [{ itemId: 'a', itemCount: '3' }, 3],
  [{ itemId: 'b', itemCount: '3' }, 0],
  [{ itemId: 'a', itemCount: '-1' }, 0],
  [{ itemId: 'a', itemCount: '1.5' }, 0],
  [{}, 0],
])('%j counts as %d for the item a', (stored, count) => {
  expect(chosenCountOf(stored, 'a')).toBe(count)
})

test('after a lost answer, only a new record like the request counts as its result', () => {
  const sent = { itemId: 'a', skuId: 'sku1:a', itemCount: 2 }
  const old = { ...sent, id: 'old' }
  const others = [{ itemId: 'b' }, { skuId: 'sku2:a' }, { itemCount: 1 }].map((other) => ({
    ...sent,
    ...other,
    id: 'other',
  }))
  expect(findMade(sent, [old], [old, null, ...others])).toBeUndefined()
  expect(findMade(sent, [old], [old, { ...sent, id: 'new' }])?.id).toBe('new')
})
