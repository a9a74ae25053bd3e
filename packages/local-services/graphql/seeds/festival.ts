import { offerAtEvent } from '../resolvers/consoleEvents.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { artistPath, at, day, hour, image, inDays, range } from './make.ts'

// All that is added here comes last in its list: the collections are old, the events far ahead.
const { id: artistId, key, scene, motifs } = artistSeeds[4]!
const eventId = 'festival'

function addItem(store: Store, id: string, model: number, fields: Partial<Row<'Item'>>) {
  const item = structuredClone(store.get('Item', `${key}-collection-1-item-${model}`)!)
  store.insert('Item', { ...item, id, isCollectionSales: true, skuSettings: null, ...fields })
}

/** Title, labels and number of items. Labels share the items evenly. */
const shelves: Record<string, [string, string[], number]> = {
  'festival-goods': ['FORM FES 公式グッズ', ['DAY 1', 'DAY 2'], 50],
  'festival-empty': ['FORM FES 追加グッズ', [], 0],
  ...Object.fromEntries(
    range(10).map((index) => [
      `festival-booth-${index + 1}`,
      [`ブース${index + 1} ${at(motifs, index)}`, [], 1],
    ]),
  ),
}

function seedCollections(store: Store) {
  Object.entries(shelves).forEach(([id, [title, labels, itemCount]], index) => {
    store.insert('Collection', {
      ...store.get('Collection', `${key}-collection-2`)!,
      id,
      title,
      description: 'FORM FES の会場とオンラインで販売するグッズです。',
      isEventPickup: index === 2,
      createdAt: inDays(-200 - index),
      thumbnail: image({ scene, format: 'wide', key: id }),
      labels: labels.map((name, order) => ({ id: `${id}-label-${order + 1}`, name })),
    })
    offerAtEvent(store, eventId, id)
    for (const order of range(itemCount)) {
      const itemId = `${id}-item-${order + 1}`
      const face = image({ scene, format: 'card', key: itemId, overlays: ['card'] })
      addItem(store, itemId, 9, {
        title: `フェスカード No.${order + 1}`,
        thumbnail: { front: { ...face, drm: { encryptingStatus: 'none' } }, back: null },
        isPublished: order !== 2,
        publishedAt: inDays(-200 - order),
        collectionId: id,
        collectionOrder: order + 1,
      })
    }
  })
}

function seedPreSales(store: Store) {
  addItem(store, 'festival-ticket', 7, {
    title: 'FORM FES 最前列チケット',
    issuedNumber: 100,
    purchasedNumber: 100,
    publishedAt: inDays(-200),
    collectionId: null,
  })
  const [lottery, firstCome] = [1, 2].map((number) => store.get('PreSale', `${key}-event-1-sale-${number}`)!)
  const sales: [title: string, model: typeof lottery, opens: number, fields?: Partial<Row<'PreSale'>>][] = [
    ['メンバー先行抽選', lottery, -2, { isPremium: true }],
    ['2次抽選', lottery, 20],
    ['最速抽選', lottery, -30],
    ['最前列 先着販売', firstCome, -2, { isSoldOut: true, itemIds: ['festival-ticket'] }],
    ...range(8).map((index): (typeof sales)[number] => [
      `第${index + 1}期 先着販売`,
      firstCome,
      index * 7 - 2,
    ]),
  ]
  sales.forEach(([title, model, opens, fields], index) => {
    const sale = structuredClone(model!)
    const [startedAt, endedAt, paidFrom, paidBy] = [0, 7, 8, 10].map((days) => inDays(opens + days))
    store.insert('PreSale', {
      ...sale,
      id: `${eventId}-sale-${index + 1}`,
      eventId,
      title,
      itemIds: [`${key}-collection-1-item-7`],
      endedAt: paidBy,
      startedAt: inDays(Math.min(opens, -2)),
      lottery: sale.lottery && {
        ...sale.lottery,
        applicationStartedAt: startedAt,
        applicationEndedAt: endedAt,
        resultNoticedAt: paidFrom,
        purchasableStartedAt: paidFrom,
        purchasableEndedAt: paidBy,
      },
      firstComeFirstServed: sale.firstComeFirstServed && {
        ...sale.firstComeFirstServed,
        purchasableStartedAt: startedAt,
        purchasableEndedAt: endedAt,
      },
      ...fields,
    })
  })
}

const bannerLinks = [
  { externalUrl: 'https://survey.example.com/festival?user={uid}', innerPath: null },
  { externalUrl: null, innerPath: artistPath(artistId, 'store') },
  { externalUrl: 'javascript:alert(1)', innerPath: null },
]

/** An event whose lists are longer than a page, one without a place and one that is hidden. */
export function seedFestival(store: Store) {
  const events: Record<string, Partial<Row<'Event'>>> = {
    [eventId]: {
      title: 'FORM FES',
      description: 'かたちと色と音楽の2日間。\nタイムテーブル https://festival.example.com/timetable',
      banners: bannerLinks.map((link, index) => ({
        order: index + 1,
        link,
        thumbnail: image({ scene, format: 'strip', key: `${eventId}-banner-${index}` }),
      })),
    },
    'festival-online': { title: 'FORM FES オンライン後夜祭', location: null, banners: [] },
    'festival-draft': { title: 'FORM FES 追加公演', status: 'unpublished' },
  }
  Object.entries(events).forEach(([id, fields], index) => {
    const startedAt = Math.floor(inDays(100 + index * 2) / day) * day + 2 * hour
    store.insert('Event', {
      ...structuredClone(store.get('Event', `${key}-event-1`)!),
      id,
      startedAt,
      endedAt: startedAt + day + 8 * hour,
      thumbnail: image({ scene, format: 'event', key: id }),
      ...fields,
    })
  })
  seedCollections(store)
  seedPreSales(store)
}
