// @vitest-environment node
import type { GraphQLError } from 'graphql'
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { bookPickups } from './resolvers/pickupBookings.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { store } = service

const ticketId = (name: string) => `order-${name}-tour-goods`

async function handOver(name: string, userId = demoUids.fan) {
  const inputs = `{ eventId: "pickup-tour", collectionId: "tour-goods", pickupUserId: "${ticketId(name)}" }`
  const query = `mutation { serials: useEventPickupTickets(inputs: ${inputs}) { ticketStatus { isUsed } } }`
  const { data, errors } = await service.answer({ query }, userId)
  const { errorCode, code } = (errors?.[0] as GraphQLError | undefined)?.extensions ?? {}
  return errorCode ?? code ?? data
}

test.each([
  ['all', false, ['expired', 'used', 'running', 'soon', 'tomorrow']],
  ['expired', false, ['expired']],
  ['used', false, ['used']],
  ['all', true, ['past-used', 'past-expired']],
  ['expired', true, ['past-expired']],
])('the tickets that are %s, in the history: %s', async (type, isHistory, names) => {
  const query = `{ list: pickupUsersByEvent(eventId: "pickup-tour", options: { type: ${type}, isHistory: ${isHistory} }) {
    edges { node { ... on PickupUser { id } } } } }`
  const { data } = await service.answer({ query }, demoUids.fan)
  expect(data).toEqual({ list: { edges: names.map((name) => ({ node: { id: ticketId(name) } })) } })
})

test('goods are handed over once, to their buyer, without the cancelled copy', async () => {
  const used = { ticketStatus: { isUsed: true } }
  expect(await handOver('running', demoUids.newFan)).toBe('NOT_FOUND')
  expect(await handOver('running')).toEqual({ serials: [used, used, used, used] })
  expect(await handOver('running')).toBe('PICKUP_COMPLETED')
  expect(await handOver('expired')).toEqual({ serials: [used] })
})

test('goods that are not paid for stay at the counter', async () => {
  store.get('UserCartTransactionOrder', 'order-soon')!.pendingPurchaseItem = { status: 'waiting_payment' }
  expect(await handOver('soon')).toBe('PICKUP_UNPAID')
})

test('an order after the hand-over gets a ticket of its own', () => {
  const time = store.get('PickupUser', ticketId('used'))!.pickupTime!
  const order = store.insert('UserCartTransactionOrder', { userId: demoUids.fan })
  bookPickups(
    order,
    [{ eventCollection: store.get('EventCollection', 'tour-goods')!, time, lines: [] }],
    store,
  )
  expect(store.get('PickupUser', order.pickupUserIds?.[0])?.isCompleted).toBe(false)
})
