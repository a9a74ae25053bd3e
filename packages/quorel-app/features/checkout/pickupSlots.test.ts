/*
 * Checks the times and limits of pick-up slots: when a slot is under way, which slot applies to a
 * cart, and how earlier bookings count against the limit of one pick-up. The current time is
 * passed in as an argument, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import {
  checkPurchaseLimitPerPickup,
  isPickupAvailableNow,
  type PickupPlan,
  slotInForce,
  summarizeMyPickups,
} from './pickupSlots'

const at = (time: string) => Date.parse(`2024-05-01T${time}+09:00`)

/**
 * Each slot has room for 20, and places is what remains; -1 makes 21 users. With 30 valid minutes
 * booking closes 20 minutes after the start.
 */
const plan = (...slots: [time: string, places: number][]) =>
  fixture<PickupPlan>({
    validMinutes: 30,
    pickupTime: slots.map(([time, places]) => ({
      options: { time: at(time), availableUserNumber: 20, currentUserNumber: 20 - places },
    })),
  })

// Both ends are exclusive: a slot of 30 minutes from 14:00 closes at 14:20 sharp. With 10 minutes
// the closing equals the start, as it does with 0 or null, so such a slot is never under way.
test.each([
  [30, '13:59', false],
  [30, '14:00:00.001', true],
  [30, '14:19:59', true],
  [30, '14:20', false],
  [10, '14:00:01', false],
  [0, '14:00:01', false],
  [null, '14:00:01', false],
])('a slot of %s minutes from 14:00 is under way at %s: %s', (validMinutes, now, expected) => {
  expect(isPickupAvailableNow(fixture<PickupPlan>({ validMinutes }), at('14:00'), at(now))).toBe(expected)
})

// At 14:05 the slot of 14:00 is open until 14:20, while those of 13:00 and 13:30 closed at 13:20
// and 13:50. A lone open slot is taken even before it starts, but two still to come leave the
// choice to the user.
test.each([
  ['the slot under way', plan(['14:00', 1], ['15:00', 1]), undefined, '14:00'],
  ['no full one under way', plan(['14:00', 0], ['15:00', 1]), undefined, undefined],
  ['the only open one among ended ones', plan(['13:00', 1], ['15:00', 1]), undefined, '15:00'],
  ['no only one that has ended', plan(['13:00', 1]), undefined, undefined],
  ['no only one that is overbooked', plan(['15:00', -1]), undefined, undefined],
  ['none of several to come', plan(['15:00', 1], ['16:00', 1]), undefined, undefined],
  ['the chosen one', plan(['14:00', 1], ['15:00', 1]), '15:00', '15:00'],
  [
    'no other for a choice that has closed',
    plan(['13:30', 1], ['14:00', 1], ['15:00', 1]),
    '13:30',
    undefined,
  ],
])('at 14:05 stands %s', (_, slots, chosen, expected) => {
  expect(slotInForce(slots, chosen ? at(chosen) : undefined, at('14:05'))).toBe(expected && at(expected))
})

test('an earlier order counts once, each item under its own collection', () => {
  const entry = (id: string, count: number) => ({ count, item: { id: `${id}-item`, collection: { id } } })
  // One order with items of two collections, listed below under the pick-ups of both.
  const both = { items: [entry('a', 1), entry('b', 4)] }
  type Group = Parameters<typeof summarizeMyPickups>[0][number]
  const group = (collectionId: string, ...orders: (typeof both)[]) =>
    fixture<Group>({
      eventCollection: { collectionId, myPickupUsers: [{ pickupTime: 5, cartTransactionOrders: orders }] },
    })
  // Collection a gets 1 from the shared order and 1 from the other, which makes 2. The 4 pieces of
  // b count only under group b. The empty group has no collection to hand over and adds nothing.
  const booked = summarizeMyPickups([{}, group('a', both, { items: [entry('a', 1)] }), group('b', both)])
  expect(booked).toEqual([
    {
      pickupTime: 5,
      items: [
        { itemId: 'a-item', count: 2, collectionId: 'a' },
        { itemId: 'b-item', count: 4, collectionId: 'b' },
      ],
    },
  ])

  // Slot 5 already holds 2 pieces of a: one more reaches the limit of 3, two exceed it. Slot 6 has
  // none booked, so 3 fit. Without a slot only the cart counts, and 4 are too many. A limit of 0
  // lets 9 through.
  const fits = (count: number, start?: number, purchaseLimitPerPickup = 3) =>
    checkPurchaseLimitPerPickup(
      fixture<PickupPlan>({ collectionId: 'a', purchaseLimitPerPickup }),
      [{ count }],
      booked,
      start,
    )
  expect([fits(1, 5), fits(2, 5), fits(3, 6), fits(4), fits(9, 5, 0)]).toEqual([
    true,
    false,
    true,
    false,
    true,
  ])
})
