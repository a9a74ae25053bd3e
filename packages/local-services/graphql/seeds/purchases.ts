import { demoUids } from '../../accounts.ts'
import { expectDelivery } from '../resolvers/deliveries.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { artistPath, at, image, inDays, range } from './make.ts'

const pack = (points: number) => ({
  points,
  price: Math.round(points * 1.1),
  description: points === 3000 ? '一番人気' : '',
})

/** An order with one entry an item, and a single order for each line. */
export function makeOrder(
  store: Store,
  order: {
    id?: string
    userId: string
    createdAt: number
    isKonbini: boolean
    paymentType?: Row<'Item'>['paymentType']
  },
  lines: { item: Row<'Item'>; skuId?: string; count: number; serialIds?: string[] }[],
) {
  const priceOf = ({ item, skuId }: (typeof lines)[number]) =>
    item.skuSettings?.units?.find(({ id }) => id === skuId)?.price ?? item.price ?? 0
  const total = lines.reduce((sum, line) => sum + priceOf(line) * line.count, 0)
  const fee = order.isKonbini ? 200 : 0
  const paymentType = order.paymentType ?? lines[0]?.item.paymentType ?? null
  const transaction = store.insert('UserCartTransactionOrder', {
    ...order,
    artistId: lines[0]?.item.issuedArtistId ?? undefined,
    paymentType,
    totalAmount: total + fee,
    totalAmountWithoutFee: total,
    storeFee: Math.round(total * 0.1),
    cancels: [],
    pickupUserIds: [],
    pendingPurchaseItem: null,
    checkoutFees: {
      totalFee: fee,
      shipping: null,
      collections: [],
      konbini: fee
        ? {
            id: 'konbini',
            fee,
            feeName: 'コンビニ決済手数料',
            feeType: 'konbini',
            per: 'order',
            feeDescription: '',
          }
        : null,
    },
    items: [...new Set(lines.map(({ item }) => item))].map((item) => {
      const own = lines.filter((line) => line.item === item)
      return {
        itemId: item.id,
        count: own.reduce((sum, { count }) => sum + count, 0),
        amount: own.reduce((sum, line) => sum + priceOf(line) * line.count, 0),
        skus: own.flatMap(({ skuId, count }) =>
          skuId ? { skuId, count, sku: item.skuSettings?.units?.find(({ id }) => id === skuId) } : [],
        ),
      }
    }),
  })
  transaction.itemOrderIds = lines.map((line, index) => {
    const itemOrder = store.insert('ItemOrder', {
      id: `${transaction.id}-${index + 1}`,
      itemId: line.item.id,
      userId: order.userId,
      createdAt: order.createdAt,
      price: priceOf(line),
      prepaidPoint: paymentType === 'prepaid_point' ? priceOf(line) : null,
      totalAmount: priceOf(line) * line.count,
      purchaseNumber: line.count,
      serialIds: line.serialIds ?? [],
      canceledSerialIds: [],
    })
    return itemOrder.id
  })
  return transaction
}

// One ticket that anybody may receive, one that the fan received and one that the fan hands on.
function seedSharedTickets(store: Store) {
  const [own, , , open, received] = artistSeeds.map(({ key }) => `${key}-collection-1-item-7`)
  for (const [serialId, token, receiverId] of [
    [`${open}-serial-1`, 'demo-ticket', null],
    [`${received}-serial-1`, 'demo-received', demoUids.fan],
    [`${own}-serial-100`, 'demo-shared', null],
  ] as const) {
    const serial = store.get('ItemSerial', serialId)!
    serial.ticketDistributionLink = store.insert('TicketDistributionLink', {
      id: token,
      distributionId: token,
      token,
      itemId: serial.itemId,
      serialId,
      userId: receiverId,
      expiredAt: inDays(3),
    })
    if (receiverId) serial.userId = receiverId
  }
}

/** Three of the fan's shirts, one in each state of a delivery. */
function seedFanDeliveries(store: Store) {
  const { fullName, phoneNumber, address } = store.get('User', demoUids.fan)!
  const applied = { appliedAt: inDays(-6), deliveryInfo: { fullName, phoneNumber, address: { ...address } } }
  const states = [
    { status: 'unapplied' },
    { status: 'arranging', ...applied },
    { status: 'shipped', ...applied, shippedAt: inDays(-2) },
  ]
  for (const [index, state] of states.entries()) {
    const serial = store.get('ItemSerial', `${at(artistSeeds, index).key}-collection-3-item-8-serial-100`)!
    Object.assign(expectDelivery(store, serial), state)
  }
}

export function seedPurchases(store: Store, ticketId: string) {
  for (const [platform, amounts] of Object.entries({
    web: [500, 1000, 3000, 5000, 10_000],
    ios: [480, 980, 2900],
    android: [480, 980, 2900],
  })) {
    for (const points of amounts) {
      store.insert('PurchasablePrepaidPoint', {
        id: `${platform}-points-${points}`,
        ...pack(points),
        prepaidPointId: 'point',
        metadata: { id: `points.${points}`, platform },
      })
    }
  }

  for (const [index, userId] of [...range(23).map(() => demoUids.fan), ...fanIds.slice(1)].entries()) {
    const artist = at(artistSeeds, userId === demoUids.fan ? index % 3 : index)
    const items = [1, 7, 8].map((number) => store.get('Item', `${artist.key}-collection-2-item-${number}`)!)
    const item = at(items, index)
    makeOrder(
      store,
      {
        id: `order-${index + 1}`,
        userId,
        createdAt: inDays(-index * 1.5 - 1),
        isKonbini: item.paymentType === 'cash' && index % 4 === 1,
      },
      [{ item, count: (index % 2) + 1, skuId: item.skuSettings?.units?.[0]?.id }],
    )
  }

  for (const [index, artist] of artistSeeds.slice(0, 3).entries()) {
    const id = `cart-${artist.key}`
    const shirt = store.get('Item', `${artist.key}-collection-1-item-8`)!
    const ticket = store.get('Item', `${artist.key}-collection-1-item-7`)!
    store.insert('UserCart', {
      id,
      userId: demoUids.fan,
      artistId: artist.id,
      paymentType: 'cash',
      totalCount: index ? 1 : 3,
      items: [shirt, ticket].slice(0, index ? 1 : 2).map((item, order) => {
        const sku = item.skuSettings?.units?.[order ? 0 : 2]
        const count = order + 1
        return { itemId: item.id, count, skus: sku ? [{ skuId: sku.id, count, sku }] : [] }
      }),
    })
    store.insert('PendingPurchaseItem', {
      id: `pending-${artist.key}`,
      userId: demoUids.fan,
      artistId: artist.id,
      status: index === 2 ? 'completed' : 'waiting_payment',
      createdAt: inDays(-1 - index),
      expiredAt: inDays(2 - index),
      cartTransactionOrderId: `order-${index + 2}`,
      purchaseNumber: 1,
      metadata: null,
      checkoutFees: {
        totalFee: 200,
        shipping: null,
        collections: [],
        konbini: {
          id: 'konbini',
          fee: 200,
          feeName: 'コンビニ決済手数料',
          feeType: 'konbini',
          per: 'order',
          feeDescription: '',
        },
      },
      items: [
        {
          itemId: shirt.id,
          count: 1,
          skus: [{ skuId: shirt.skuSettings?.units?.[0]?.id, count: 1, sku: shirt.skuSettings?.units?.[0] }],
        },
      ],
    })
  }
  seedFanDeliveries(store)

  const movements = [
    ['get:charge', 3000],
    ['consume:purchase', -500],
    ['consume:gacha', -300],
    ['get:login', 30],
    ['get:missionReward', 100],
    ['consume:tip', -200],
  ] as const
  let balance = 24_800
  for (const index of range(26)) {
    const [type, points] = at(movements, index)
    store.insert('PrepaidPointTransaction', {
      id: `points-${index + 1}`,
      userId: demoUids.fan,
      type,
      prepaidPointId: 'point',
      transactionPrepaidPoint: points,
      prepaidPointBalance: balance,
      prepaidPointBalanceBefore: balance - points,
      expiredPrepaidPoint: 0,
      createdAt: inDays(-index * 1.2),
    })
    balance -= points
    store.insert('GachaTicketOrder', {
      id: `ticket-order-${index + 1}`,
      userId: demoUids.fan,
      orderType: at(['purchase', 'gacha:roll', 'mission:reward', 'login:bonus'], index),
      count: at([10, -1, 1, 1], index),
      gachaTicketId: ticketId,
      gachaId: `${at(artistSeeds, index).key}-gacha-1`,
      createdAt: inDays(-index * 1.1),
    })
  }

  seedSharedTickets(store)
  for (const [index, artist] of artistSeeds.entries()) {
    for (const number of range(13)) {
      const [mine, theirs] = [number + 1, ((number + 4) % 20) + 1].map(
        (order) => `${artist.key}-collection-1-item-${order}`,
      ) as [string, string]
      const isMine = number < 4 && index < 3
      const asked = number > 3 && number < 7 && index < 3 ? demoUids.fan : at(fanIds, number + 3)
      const id = `${artist.key}-trade-${number + 1}`
      const requestedByUserId = isMine ? demoUids.fan : at(fanIds, number + 9)
      const copy = (itemId: string, userId: string) => ({
        itemId,
        itemSerialId: issueSerial(store, store.get('Item', itemId)!, userId, 500 + number).id,
      })
      store.insert('TradeNegotiation', {
        id,
        artistId: artist.id,
        status: at(['in_progress', 'agreed', 'broken_off', 'in_progress'] as const, number),
        createdAt: inDays(-number - 1),
        expiredAt: inDays(6 - number),
        request: {
          id: `${id}-request`,
          requestedByUserId,
          providableItems: [copy(mine, requestedByUserId)],
        },
        candidates: [
          {
            id: `${id}-candidate`,
            userId: asked,
            candidateItems: [copy(theirs, asked)],
          },
        ],
      })
    }
  }
}

export const organizationBanners = () =>
  artistSeeds.map((artist, index) => ({
    order: index + 1,
    text: `${artist.name} ${at(['新しいコレクションを公開', '先行抽選を受付中', '限定ガチャ開催中'], index)}`,
    thumbnail: image({ scene: artist.scene, format: 'wide', key: `home-${index}` }),
    link: { innerPath: artistPath(artist.id, 'home'), externalUrl: null },
  }))
