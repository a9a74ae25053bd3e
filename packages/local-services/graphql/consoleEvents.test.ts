// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { artistSeeds } from './seeds/artists.ts'
import { createTestService } from './testService.ts'

const service = createTestService('artist')
const ask = (query: string, uid: string = demoUids.artist) => service.ask(query, uid)

const counter = 'eventId: "hinata-event-2", collectionId: "hinata-collection-3"'
const slotFields = 'pickupTime { options { time availableUserNumber currentUserNumber } }'
const iso = (time: number) => new Date(time).toISOString()
const saveSlots = (validMinutes: number, times: number[]) =>
  ask(`mutation { saved: updateEventCollectionPickupTime(inputs: { ${counter}, validMinutes: ${validMinutes}, pickupTime: [
    ${times.map((time) => `{ options: { time: "${iso(time)}", availableUserNumber: 7 } }`)}] }) { ${slotFields} } }`)

test('slots outside the event are refused one by one, and a save keeps the bookings', async () => {
  const { event } = (
    await ask(
      `{ event(id: "hinata-event-2") { startedAt endedAt eventCollections { edges { node { ... on EventCollection { ${slotFields} } } } } } }`,
    )
  ).data
  const { errors } = await saveSlots(9, [event.startedAt - 60_000, event.startedAt, event.endedAt + 60_000])
  expect(errors[0].extensions.exception.errors).toMatchObject([
    { errorCode: 'INVALID_DATE', pickupTime: iso(event.startedAt - 60_000) },
    { errorCode: 'INVALID_DATE', pickupTime: iso(event.endedAt + 60_000) },
    { errorCode: 'INVALID_VALID_MINUTES' },
  ])
  const { time } = event.eventCollections.edges[0].node.pickupTime[1].options
  expect((await saveSlots(30, [time, event.endedAt])).data.saved.pickupTime).toEqual([
    { options: { time, availableUserNumber: 7, currentUserNumber: 4 } },
    { options: { time: event.endedAt, availableUserNumber: 7, currentUserNumber: 0 } },
  ])
})

test.each([
  ['isHistory: false', 12],
  ['isHistory: true', 4],
  ['isHistory: false, type: used', 3],
  ['isHistory: false, searchTerm: "いとうめい"', 1],
  ['isHistory: false, searchTerm: "サトウ"', 0],
  ['isHistory: true, searchTerm: "ｻﾄｳ"', 1],
  ['isHistory: false, searchTerm: "080-5555-0105"', 1],
])('receipts with %s: %i', async (options, hits) => {
  const { data } = await ask(
    `{ list: artistEventPickupUsers(${counter}, options: { ${options} }) { pageInfo { hits } } }`,
  )
  expect(data.list.pageInfo.hits).toBe(hits)
})

test("another artist neither reads nor marks a counter's buyers, not through an own event either", async () => {
  const ticket = 'pickupUserId: "order-buyer05-hinata-collection-3"'
  const own = 'eventId: "mizuki-event-2", collectionId: "mizuki-collection-3"'
  for (const place of [counter, own]) {
    const { id } = artistSeeds[1]!
    expect(
      (await ask(`{ artistPickupUser(${place}, ${ticket}) { id } }`, id)).data.artistPickupUser,
    ).toBeNull()
    const { errors } = await ask(
      `mutation { artistUseEventPickupTickets(inputs: { ${place}, ${ticket} }) { id } }`,
      id,
    )
    expect(errors[0].extensions.code).toBe('NOT_FOUND')
  }
})

test('a collection belongs to one event, and is free again when that is deleted', async () => {
  const add = () =>
    ask(
      'mutation { artistAddCollectionsToEvent(inputs: { eventId: "hinata-event-1", collectionIds: ["draft-booth-1"] }) { id } }',
    )
  expect((await add()).errors[0].extensions.errorCode).toBe('COLLECTION_TAKEN')
  await ask('mutation { artistDeleteEvent(id: "event-draft") { id } }')
  expect((await add()).errors).toBeUndefined()
})

test('an update empties what is sent as null and keeps what is not sent', async () => {
  const { data } = await ask(
    'mutation { event: artistUpdateEvent(id: "hinata-event-3", inputs: { endedAt: null }) { startedAt endedAt location { latitude } thumbnail { uri } } }',
  )
  expect(data.event).toEqual({
    startedAt: expect.any(Number),
    endedAt: null,
    location: { latitude: expect.any(Number) },
    thumbnail: { uri: expect.stringContaining('hinata-event-3') },
  })
})

test("an event's ticket figures follow a purchase and its use, and count a ticket of two sales once", async () => {
  const itemId = 'presale-ten'
  const { eventId } = (await ask('{ sale: preSale(id: "presale-open") { eventId } }')).data.sale
  const figures = async () => {
    const { data } = await ask(
      `{ event(id: "${eventId}") { preSalesAggregation { aggregation {
        purchases { purchasedNumber } ticketUsage { ticketUsedCount ticketUnusedCount } } } } }`,
      artistSeeds[2]!.id,
    )
    const { purchases, ticketUsage } = data.event.preSalesAggregation.aggregation
    return [purchases.purchasedNumber, ticketUsage.ticketUsedCount, ticketUsage.ticketUnusedCount]
  }
  const [bought, used, unused] = await figures()
  const { data } = await ask(
    `mutation { order: purchaseItemImmediately(inputs: { preSaleId: "presale-open", itemId: "${itemId}", count: 2, price: 13700 }) { itemOrders { serialIds } } }`,
    demoUids.fan,
  )
  const [serialId] = data.order.itemOrders[0].serialIds
  await ask(
    `mutation { useTickets(inputs: { items: [{ itemId: "${itemId}", serialIds: ["${serialId}"] }] }) { id } }`,
    demoUids.fan,
  )
  expect(await figures()).toEqual([bought + 2, used + 1, unused + 1])
})

test("the counter's day is Japan's, from its first minute to its last", async () => {
  const times = ['2030-05-01T00:00+09:00', '2030-05-01T23:59+09:00', '2030-05-02T00:00+09:00'].map(Date.parse)
  for (const pickupTime of times)
    service.store.insert('PickupUser', {
      eventId: 'hinata-event-2',
      collectionId: 'hinata-collection-3',
      pickupTime,
    })
  const { data } = await ask(
    `{ slots: artistAggregatePickupTimeItems(${counter}, pickupDate: "2030-05-01T00:00:00.000Z") { pickupTime } }`,
  )
  expect(data.slots).toEqual(times.slice(0, 2).map((pickupTime) => ({ pickupTime })))
})
