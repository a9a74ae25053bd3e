import { demoUids } from '../../accounts.ts'
import { changeCart, type Line } from '../resolvers/cartLines.ts'
import { feesOf, itemsTotal, sell } from '../resolvers/orders.ts'
import { bookPickups } from '../resolvers/pickupBookings.ts'
import type { Store } from '../store.ts'
import { artistSeeds } from './artists.ts'
import { day, hour, image, inDays, unitId } from './make.ts'
import { makeOrder } from './purchases.ts'

export type Wanted = [itemId: string, count: number, variant?: number]

const userId = demoUids.fan
const artist = artistSeeds[4]!
const eventId = 'pickup-event'

interface PickupCollection {
  id: string
  title: string
  item: { title: string; price: number }
  purchaseLimitPerPickup: number | null
  fee: number
  /** A slot's start in hours from the one that is under way, and its free places. */
  slots: [hours: number, places: number][]
}

const pickupCollections: PickupCollection[] = [
  {
    id: 'pickup-goods',
    title: '会場限定グッズ',
    item: { title: '会場限定ポストカード', price: 800 },
    purchaseLimitPerPickup: 3,
    fee: 110,
    slots: [
      [-2, 8],
      [0, 12],
      [1, 0],
      [2, 15],
      [3, 5],
      [24, 20],
      [25, 20],
    ],
  },
  {
    id: 'pickup-photos',
    title: '会場限定フォト',
    item: { title: 'サイン入りフォト', price: 1500 },
    purchaseLimitPerPickup: null,
    fee: 0,
    slots: [
      [-1, 4],
      [1, 0],
      [2, 9],
      [24, 20],
    ],
  },
]

const picture = (key: string) => image({ scene: artist.scene, format: 'wide', key })

function seedPickupEvent(store: Store, underWay: number) {
  store.insert('Event', {
    ...store.get('Event', `${artist.key}-event-2`)!,
    id: eventId,
    title: `${artist.name} 会場物販`,
    note: '受け取りの際は、受け取り画面をスタッフにお見せください。\n時間を過ぎるとお渡しできないことがあります。',
    thumbnail: picture(eventId),
    startedAt: underWay - 2 * hour,
    endedAt: underWay + day + 2 * hour,
    closeDate: [],
  })
  for (const collection of pickupCollections) seedPickupCollection(store, eventId, underWay, collection)
}

export function seedPickupCollection(
  store: Store,
  eventId: string,
  underWay: number,
  { id, title, item, purchaseLimitPerPickup, fee, slots }: PickupCollection,
) {
  const model = store.get('Item', `${artist.key}-collection-1-item-9`)!
  store.insert('Collection', {
    ...store.get('Collection', `${artist.key}-collection-3`)!,
    id,
    title,
    createdAt: inDays(-90),
    thumbnail: picture(id),
    fees: fee
      ? [
          {
            id: `${id}:item`,
            per: 'item',
            fee,
            feeName: '会場手数料',
            feeDescription: '1点ごとにかかります。',
          },
        ]
      : [],
  })
  const front = image({ scene: artist.scene, format: 'card', overlays: ['card'], key: id })
  store.insert('Item', {
    ...structuredClone(model),
    ...item,
    id: `${id}-item`,
    paymentType: 'cash',
    collectionId: id,
    collectionOrder: 1,
    images: [],
    thumbnail: { ...model.thumbnail, front: { ...model.thumbnail?.front, ...front } },
  })
  store.insert('EventCollection', {
    id,
    eventId,
    collectionId: id,
    validMinutes: 60,
    pickupLocation: '会場1階 グッズカウンター',
    purchaseLimitPerPickup,
    pickupTime: slots.map(([hours, places]) => ({
      eventId,
      options: {
        eventId,
        time: underWay + hours * hour,
        availableUserNumber: 20,
        currentUserNumber: 20 - places,
      },
    })),
  })
}

export const linesOf = (store: Store, wanted: Wanted[]): Line[] =>
  wanted.map(([itemId, count, variant]) => ({
    item: store.get('Item', itemId)!,
    count,
    skuId: variant ? unitId(itemId, variant) : undefined,
  }))

function seedCart(store: Store, id: string, wanted: Wanted[]) {
  const lines = linesOf(store, wanted)
  const { issuedArtistId: artistId, paymentType } = lines[0]!.item
  const cart = store.insert('UserCart', { id, userId, artistId, paymentType, items: [] })
  for (const line of lines) changeCart(cart, line)
}

export function seedOrder(
  store: Store,
  id: string,
  createdAt: number,
  lines: (Line & { serialIds?: string[] })[],
) {
  const checkoutFees = feesOf(lines, store)
  const order = makeOrder(store, { id, userId, createdAt, isKonbini: false }, lines)
  return Object.assign(order, { checkoutFees, totalAmount: itemsTotal(lines) + checkoutFees.totalFee })
}

export function seedCheckout(store: Store) {
  const fiveMinutes = 300_000
  const underWay = (Math.floor(Date.now() / fiveMinutes) - 1) * fiveMinutes
  seedPickupEvent(store, underWay)

  seedCart(store, 'cart-points', [
    ['store-fees', 2],
    ['store-priced-variant', 1, 1],
    ['store-priced-variant', 1, 2],
  ])
  seedCart(store, 'cart-pickup', [
    ['pickup-goods-item', 2],
    ['pickup-photos-item', 1],
  ])
  seedCart(store, 'cart-sold-out', [
    ['kuma_bakery-collection-1-item-2', 1],
    ['kuma_bakery-collection-1-item-6', 1],
  ])

  const lines = linesOf(store, [['pickup-goods-item', 2]]).map((line) => ({
    ...line,
    serialIds: sell(store, line.item, undefined, line.count, userId).map(({ id }) => id),
  }))
  const eventCollection = store.get('EventCollection', 'pickup-goods')!
  const booking = { eventCollection, time: underWay + 2 * hour, lines }
  bookPickups(seedOrder(store, 'order-pickup', inDays(-0.3), lines), [booking], store)

  const shirtId = 'hinata-collection-2-item-8'
  const refunded = seedOrder(
    store,
    'order-refunded',
    inDays(-3),
    linesOf(store, [
      [shirtId, 1, 1],
      [shirtId, 2, 3],
    ]),
  )
  refunded.cancels = [1, 3].map((variant, index) => ({
    canceledAt: inDays(index - 2),
    canceledCount: 1,
    reason: '商品の不良',
    refundedAmount: itemsTotal(linesOf(store, [[shirtId, 1, variant]])),
    canceledItems: [{ itemId: shirtId, count: 1, skus: [{ skuId: unitId(shirtId, variant), count: 1 }] }],
  }))
}
