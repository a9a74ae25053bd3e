import { startOfToday } from '../calendar.ts'
import { offerAtEvent } from '../resolvers/consoleEvents.ts'
import { sell } from '../resolvers/orders.ts'
import { bookPickups } from '../resolvers/pickupBookings.ts'
import { markPickedUp } from '../resolvers/pickups.ts'
import type { Store } from '../store.ts'
import { artistSeeds, newUser } from './artists.ts'
import { linesOf, type Wanted } from './checkout.ts'
import { at, day, hour, image, inDays } from './make.ts'
import { makeOrder } from './purchases.ts'

const { key, scene } = artistSeeds[0]!
const collectionId = `${key}-collection-3`

function seedOtherStatuses(store: Store) {
  const ended = store.get('Event', `${key}-event-5`)!
  store.insert('Event', {
    ...structuredClone(ended),
    id: 'event-archived',
    title: '1周年記念フェア',
    status: 'archived',
    createdAt: inDays(-90),
  })
  const { id: eventId } = store.insert('Event', {
    ...structuredClone(ended),
    id: 'event-draft',
    title: '春のファンミーティング(準備中)',
    status: 'unpublished',
    startedAt: null,
    endedAt: null,
    location: null,
    createdAt: inDays(-60),
  })
  for (const [index, booth] of ['グッズ', 'サイン会'].entries()) {
    const id = `draft-booth-${index + 1}`
    store.insert('Collection', {
      ...structuredClone(store.get('Collection', `${key}-collection-5`)!),
      id,
      title: `ファンミーティング ${booth}ブース`,
      description: '春のファンミーティングの会場でお渡しするアイテムです。',
      createdAt: inDays(-50 - 5 * index),
      thumbnail: image({ scene, format: 'wide', key: id }),
    })
    offerAtEvent(store, eventId, id)
  }
}

const names = [
  'サトウ ミク',
  'スズキ ハルト',
  'タカハシ ユイ',
  'タナカ ソウタ',
  'イトウ メイ',
  'ワタナベ レン',
  'ナカムラ リン',
  'コバヤシ ユウ',
  'カトウ アオイ',
  'ヨシダ ミナト',
  'ヤマグチ ツムギ',
  'マツモト イツキ',
  'イノウエ ヒナ',
  'キムラ ダイチ',
  'ハヤシ サラ',
  'シミズ カイ',
]

const ticketId = `${collectionId}-item-7`

// Two variants by card, points, one variant by card.
const baskets: Wanted[][] = [
  [
    [ticketId, 2, 1],
    [ticketId, 1, 3],
  ],
  [[`${collectionId}-item-2`, 2]],
  [[ticketId, 1, 3]],
]

function seedBuyer(store: Store, fullName: string, index: number) {
  const number = String(index + 1).padStart(2, '0')
  return store.insert('User', {
    ...newUser(`buyer${number}`, fullName.split(' ')[1]!, `buyer${number}@example.com`),
    fullName,
    phoneNumber: `080555501${number}`,
    address:
      index % 3 === 1
        ? null
        : {
            postalCode: '1500001',
            prefecture: '東京都',
            city: '渋谷区',
            line1: `神宮前2-${index + 1}-5`,
            line2: null,
          },
  })
}

function seedCounter(store: Store) {
  const eventCollection = store.get('EventCollection', collectionId)!
  const event = store.get('Event', eventCollection.eventId)!
  const { id: eventId } = event
  const today = startOfToday()
  event.closeDate = event.closeDate?.filter((closed) => closed < today || closed >= today + day)
  const times = [event.startedAt! + hour, ...[11, 13, 15].map((hours) => today + hours * hour)]
  eventCollection.pickupTime?.unshift(
    ...times.map((time) => ({ eventId, options: { eventId, time, availableUserNumber: 20 } })),
  )

  names.forEach((name, index) => {
    const { id: userId } = seedBuyer(store, name, index)
    const lines = linesOf(store, at(baskets, index)).map((line) => ({
      ...line,
      serialIds: sell(store, line.item, line.skuId, line.count, userId).map(({ id }) => id),
    }))
    const order = makeOrder(
      store,
      { id: `order-${userId}`, userId, createdAt: inDays(-45), isKonbini: false },
      lines,
    )
    bookPickups(order, [{ eventCollection, time: times[Math.floor(index / 4)]!, lines }], store)
    if (index < 2 || index % 4 === 3)
      markPickedUp(store.get('PickupUser', order.pickupUserIds?.[0])!, true, store)
  })
}

export function seedConsoleEvents(store: Store) {
  seedOtherStatuses(store)
  seedCounter(store)
}
