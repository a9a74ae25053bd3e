import { demoUids } from '../../accounts.ts'
import { startOfToday } from '../calendar.ts'
import { sell } from '../resolvers/orders.ts'
import { bookPickups } from '../resolvers/pickupBookings.ts'
import { markPickedUp } from '../resolvers/pickups.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { linesOf, seedOrder, seedPickupCollection, type Wanted } from './checkout.ts'
import { day, hour, inDays, unitId } from './make.ts'

const minute = 60_000
const { key, name } = artistSeeds[4]!

/** A paid order of the fan's, and its ticket. */
function seedTicket(store: Store, id: string, time: number, wanted: Wanted[]) {
  const lines = linesOf(store, wanted).map((line) => ({
    ...line,
    serialIds: sell(store, line.item, line.skuId, line.count, demoUids.fan).map((serial) => serial.id),
  }))
  const eventCollection = store.get('EventCollection', lines[0]!.item.collectionId)!
  const { eventId } = eventCollection
  eventCollection.pickupTime?.push({ eventId, options: { eventId, time, availableUserNumber: 20 } })
  const order = seedOrder(store, `order-${id}`, Math.min(time - day, inDays(-4)), lines)
  bookPickups(order, [{ eventCollection, time, lines }], store)
  return { order, ticket: store.get('PickupUser', order.pickupUserIds?.[0])! }
}

function handOver(store: Store, { ticket }: { ticket: Row<'PickupUser'> }) {
  markPickedUp(ticket, true, store)
  ticket.completedAt = ticket.pickupTime! + 7 * minute
}

function cancelLastCopy(store: Store, order: Row<'UserCartTransactionOrder'>) {
  const itemOrder = store.get('ItemOrder', order.itemOrderIds?.at(-1))!
  const serial = store.get('ItemSerial', itemOrder.serialIds?.at(-1))!
  const { itemId, skuId } = serial
  itemOrder.canceledSerialIds = [serial.id]
  Object.assign(serial, { userId: null, ownerId: null })
  order.cancels = [
    {
      canceledAt: inDays(-2),
      canceledCount: 1,
      reason: '在庫の不足',
      refundedAmount: itemOrder.price,
      canceledItems: [{ itemId, count: 1, skus: [{ skuId, count: 1 }] }],
    },
  ]
}

function seedGoods(store: Store, eventId: string, id: string, title: string) {
  const goods = { purchaseLimitPerPickup: null, fee: 0, slots: [] }
  seedPickupCollection(store, eventId, 0, { ...goods, id, title, item: { title: 'ポスター', price: 1200 } })
  const poster = store.get('Item', `${id}-item`)!
  const { thumbnail, thumbnailType, skuSettings } = structuredClone(
    store.get('Item', `${key}-collection-1-item-8`)!,
  )
  const shirtId = `${id}-shirt`
  for (const [index, unit] of skuSettings?.units?.entries() ?? []) unit.id = unitId(shirtId, index + 1)
  store.insert('Item', {
    ...structuredClone(poster),
    ...{ id: shirtId, title: 'ツアーTシャツ', price: 4100, collectionOrder: 2 },
    ...{ thumbnail, thumbnailType, skuSettings },
  })
  // An item without variants may have empty settings too.
  poster.skuSettings = { keyName: null, units: [] }
  return { poster: poster.id, shirt: shirtId }
}

export function seedPickups(store: Store) {
  const now = Math.floor(Date.now() / (5 * minute)) * 5 * minute
  store.insert('Event', {
    ...store.get('Event', 'pickup-event')!,
    id: 'pickup-tour',
    title: `${name} 巡回展`,
    startedAt: inDays(-3),
    endedAt: inDays(2),
  })
  const { poster, shirt } = seedGoods(store, 'pickup-tour', 'tour-goods', '巡回展グッズ')
  const onePoster: Wanted[] = [[poster, 1]]
  handOver(store, seedTicket(store, 'past-used', now - 2 * day, onePoster))
  seedTicket(store, 'past-expired', now - 2 * day + hour, onePoster)
  // Just after midnight it still ends today.
  seedTicket(store, 'expired', Math.max(now - hour, startOfToday()) - hour, onePoster)
  handOver(store, seedTicket(store, 'used', now - 30 * minute, [[shirt, 1, 4]]))
  const running = seedTicket(store, 'running', now - 10 * minute, [
    [poster, 1],
    [shirt, 2, 1],
    [shirt, 2, 3],
  ])
  cancelLastCopy(store, running.order)
  seedTicket(store, 'soon', now + 45 * minute, [[poster, 2]])
  seedTicket(store, 'tomorrow', now + day, [[shirt, 1, 1]])

  const ended = store.get('Event', `${key}-event-5`)!
  ended.location = { ...ended.location, mapUri: null }
  const left = seedGoods(store, ended.id, 'ended-goods', '会期限定グッズ')
  handOver(store, seedTicket(store, 'ended', ended.startedAt! + hour, [[left.poster, 1]]))
}
