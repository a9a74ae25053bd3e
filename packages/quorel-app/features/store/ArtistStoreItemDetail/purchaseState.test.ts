import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import {
  type Buyer,
  drawerButton,
  orderBill,
  type PurchaseState,
  purchaseState,
  type SoldItem,
  type Unit,
} from './purchaseState'

type Fields = DeepPartial<SoldItem>

const fan: Buyer = { id: 'fan', hasWallet: false }
const stateOf = (item: Fields, unit?: DeepPartial<Unit>, user: Buyer | null = fan, hasCart = true) =>
  purchaseState(
    fixture<SoldItem>({ price: 300, salesStatus: 'active', ...item }),
    unit && fixture<Unit>({ id: 'a:1', ...unit }),
    user,
    hasCart,
  )

/** The buttons as they read; in brackets when they can't be pressed. */
const shown = ({ buttons, disabled }: PurchaseState) =>
  buttons.map(({ label, action }) => (disabled || !action ? `(${label})` : label)).join(' ')

const soldOut = { issuedNumber: 10, purchasedNumber: 10 }
const limited = { issuedNumber: 10, purchasedNumber: 5 }
const hasAll = { purchaseLimitByUser: 2, purchasedByPointNumber: 2 }
const nft = { nft: { chains: [] } }

test.each<[string, PurchaseState, string]>([
  ['a priced item', stateOf({}), 'addToCart purchaseNow'],
  ['without the cart', stateOf({}, undefined, fan, false), 'purchaseNow'],
  ['picked up at an event', stateOf({ collection: { isEventPickup: true } }), 'addToCart'],
  ['a free item', stateOf({ price: 0 }), 'openAcquire'],
  ['a variant without a price is not free', stateOf({}, { price: null }), 'addToCart purchaseNow'],
  ['a variant at 0 is', stateOf({}, { price: 0 }), 'openAcquire'],
  ['a priced variant of a free item', stateOf({ price: 0 }, { price: 400 }), 'addToCart purchaseNow'],
  ['the first variant counts only once chosen', stateOf({ sku: { price: 0 } }), 'addToCart purchaseNow'],
  ['sold out', stateOf(soldOut), '(soldOut)'],
  ['more than sold out', stateOf({ ...soldOut, pendingPurchaseNumber: 2 }), '(soldOut)'],
  ['stopped and sold out', stateOf({ ...soldOut, salesStatus: 'stopped' }), '(stopSelling)'],
  ['stopped after the user had all', stateOf({ ...hasAll, salesStatus: 'stopped' }), '(purchased)'],
  ['a free item that the user has', stateOf({ ...hasAll, price: 0 }), '(earned)'],
  [
    'a sold-out variant',
    stateOf(limited, { stock: 5, purchasedNumber: 3, pendingPurchaseNumber: 2 }),
    '(soldOut)',
  ],
  ['a variant without a stock follows the item', stateOf(limited, { stock: null }), 'addToCart purchaseNow'],
  ['also to its end', stateOf(soldOut, { stock: null }), '(soldOut)'],
  [
    'no issued number',
    stateOf({ issuedNumber: 0 }, { stock: 1, purchasedNumber: 1 }),
    'addToCart purchaseNow',
  ],
  ['an NFT without a wallet', stateOf(nft), '(addToCart) (purchaseNow)'],
  ['an NFT with one', stateOf(nft, undefined, { ...fan, hasWallet: true }), 'addToCart purchaseNow'],
  ['an NFT for a visitor', stateOf(nft, undefined, null), 'addToCart purchaseNow'],
])('buttons: %s', (_, state, expected) => {
  expect(shown(state)).toBe(expected)
})

test('beside a sold-out variant another one can be chosen', () => {
  expect(stateOf(limited, { stock: 5, purchasedNumber: 5 }).disabled).toBe(false)
})

test.each<[string, PurchaseState, PurchaseState['lack']]>([
  ['nothing', stateOf({}), undefined],
  ['a variant', stateOf({ skuSettings: { units: [{ id: 'a:1' }] } }), 'types'],
  ['a stock', stateOf(soldOut), 'soldOut'],
  ['the sale', stateOf({ salesStatus: 'stopped' }), 'stopSelling'],
  ['a wallet', stateOf(nft), 'nftConnectTitle'],
])('an order lacks %s', (_, { lack }, key) => {
  expect(lack).toBe(key)
})

test('the drawer sells nothing at once that must be picked up', () => {
  const pickedUp = { price: 0, collection: { isEventPickup: true } }
  expect(drawerButton(stateOf(pickedUp, { price: 0 }), 'buyNow').action).toBe('buyNow')
  expect(drawerButton(stateOf(pickedUp, { price: 400 }), 'buyNow').action).toBe('cart')
})

const listed = (purchasableCount: number | null, userId = 'fan') => ({
  purchasableUsers: [{ userId, purchasableCount }],
})

test.each<[string, Fields, number, number]>([
  ['no limits', {}, 0, 10],
  ['an allowance below the limit', { purchaseLimitByUser: 5, ...listed(2) }, 2, 2],
  ['a limit below the allowance', { purchaseLimitByUser: 3, ...listed(8) }, 3, 3],
  ['listed without an allowance', { purchaseLimitByUser: 4, ...listed(null) }, 4, 4],
  ['a limit per order', { purchaseLimitByUser: 5, purchaseLimitPerOrder: 2 }, 5, 2],
  ['a pre-sale', { purchaseLimitPerOrder: 2, preSale: { lottery: { purchasableCount: 4 } } }, 0, 4],
])('figure per user and maximum: %s', (_, item, limitByUser, maximum) => {
  expect(stateOf(item)).toMatchObject({ limitByUser, maximum })
})

test.each<[string, PurchaseState, PurchaseState['notice'], PurchaseState['bar']]>([
  ['listed', stateOf(listed(1)), null, 'purchase'],
  ['not listed', stateOf(listed(1, 'other')), 'restricted', null],
  ['a visitor is on no list', stateOf(listed(1), undefined, null), 'restricted', null],
  ['stopped', stateOf({ salesStatus: 'stopped' }), 'stopped', 'purchase'],
  ['a pre-sale', stateOf({ preSale: { id: 'sale' }, salesStatus: 'stopped' }), null, 'preSale'],
  ['in resale', stateOf({ ...soldOut, isResaleAvailable: true }), 'resale', 'resale'],
  [
    'resale of a stopped item',
    stateOf({ willResaleAvailable: true, salesStatus: 'stopped' }),
    'stopped',
    null,
  ],
])('notice and bar: %s', (_, state, notice, bar) => {
  expect(state).toMatchObject({ notice, bar })
})

const fees = {
  collections: [
    { fee: 20, per: 'item' },
    { fee: 50, per: 'order' },
    { fee: null, per: 'order' },
  ],
  shipping: { fee: 600, per: 'item' },
  konbini: { fee: 200 },
}

test.each([
  ['image', 690],
  ['merch', 1290],
] as const)('two of a 300 %s cost %i: shipping once and for goods alone', (type, total) => {
  expect(orderBill(fixture<SoldItem>({ type, fees }), 300, 2, '').total).toBe(total)
})
