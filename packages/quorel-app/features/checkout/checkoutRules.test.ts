/*
 * Checks the rules of a checkout in three tables: what still keeps a buyer from ordering, when a
 * count breaks an item's limits, and which stored choices still suit a cart. The bills come from
 * the real checkoutBill, so the fee is part of what is tested.
 */
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { checkoutBill } from '#/components/orders/checkoutBill'
import type { WayToPay } from '#/components/payment/waysToPay'
import { type Buyer, checkoutObstacles, exceedsItemCount, fitChoices } from './checkoutRules'
import type { PickupPlan } from './pickupSlots'

const cart = fixture<Parameters<typeof checkoutBill>[0]>({ checkoutFees: { shipping: { fee: 50 } } })
const card = fixture<Partial<Buyer>>({ paymentSource: { id: 'card' } })

// Each total is 300 + 50 = 350, so a balance of 350 is enough and 349 is not. A name of one space
// counts as none. The last row shows that a typed name does not meet an item's own full_name
// requirement, and the fourth that gender and birthday hold nobody up.
test.each<[WayToPay, Partial<Buyer>, string, string[]]>([
  ['prepaid_point', { balance: 350 }, '', []],
  ['prepaid_point', { balance: 349 }, '', ['noEnoughPointContent']],
  ['credit_card', {}, '', ['registerNote']],
  ['credit_card', { ...card, requirements: ['gender', 'birthday'] }, '', []],
  ['konbini', {}, ' ', ['fullName']],
  ['konbini', { requirements: ['full_name', 'address'] }, '山田', ['full_name', 'address']],
])('paying 300 and a fee of 50 by %s with %j and the name "%s" lacks %j', (way, buyer, name, expected) => {
  const bill = checkoutBill(cart, 300, way)
  expect(checkoutObstacles({ requirements: [], balance: 0, ...buyer }, bill, name)).toEqual(expected)
})

// With a limit of 5 for each user and 4 owned, one more fits and two do not. A limit of 0 means no
// limit.
test.each([
  [3, { purchaseLimitPerOrder: 2 }, true],
  [2, { purchaseLimitByUser: 5, ownedCount: 4 }, true],
  [1, { purchaseLimitByUser: 5, ownedCount: 4 }, false],
  [9, { purchaseLimitByUser: 0, purchaseLimitPerOrder: 0, ownedCount: 4 }, false],
])('%i pieces exceed %j: %s', (count, item, expected) => {
  expect(exceedsItemCount({ count, item })).toBe(expected)
})

const slot = { collectionId: 'a', pickupTime: '2024-05-01T14:00:00+09:00' }

test.each([
  ['none', {}, undefined],
  ['the method of another cart', { purchaseType: 'prepaid_point', pickupTimes: [slot] }, undefined],
  ['no slot', { purchaseType: 'cash', pickupTimes: [] }, undefined],
  [
    'a slot that is gone',
    { purchaseType: 'cash', pickupTimes: [{ ...slot, pickupTime: '2024-05-02T14:00:00+09:00' }] },
    undefined,
  ],
  ['a slot too many', { purchaseType: 'cash', pickupTimes: [slot, { ...slot, collectionId: 'b' }] }, [slot]],
])('stored choices: %s', (_, stored, expected) => {
  // Stored "cash" stands for the card. The undefined plan belongs to a group without pick-up,
  // which must not spoil the match.
  const plan = fixture<PickupPlan>({
    collectionId: 'a',
    pickupTime: [{ options: { time: Date.parse(slot.pickupTime) } }],
  })
  expect(fitChoices(stored, ['credit_card', 'konbini'], [undefined, plan])?.pickupTimes).toEqual(expected)
})
