import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { image, inDays } from './make.ts'

type Item = Partial<Row<'Item'>>

const artist = artistSeeds[1]!
const feeCollectionId = 'store-collection'

// Each offer starts as a copy of one of the artist's ordinary items, by its place in the first collection.
const card = 9
const ticket = 7
const shirt = 8

const variants = (id: string, units: { unitName: string; price?: number; stock?: number }[]): Item => ({
  skuSettings: {
    keyName: '絵柄',
    units: units.map((unit, index) => ({
      id: `sku${index + 1}:${id}`,
      order: index + 1,
      price: null,
      stock: null,
      purchasedNumber: 0,
      pendingPurchaseNumber: 0,
      thumbnail: null,
      ...unit,
    })),
  },
})

const soldOut: Item = { issuedNumber: 100, purchasedNumber: 100, resaleEnabled: true }

/** One item for each way in which the store sells, or doesn't. */
const offers: [id: string, model: number, fields: Item][] = [
  ['store-fees', card, { title: '花の便り', price: 300, collectionId: feeCollectionId }],
  ['store-free', card, { title: 'ごあいさつカード', price: 0, paymentType: null }],
  [
    'store-variants',
    card,
    {
      title: '押し花のしおり',
      price: 1200,
      paymentType: 'cash',
      issuedNumber: 30,
      purchasedNumber: 22,
      ...variants('store-variants', [{ unitName: 'すみれ' }, { unitName: 'ミモザ' }]),
    },
  ],
  [
    'store-free-variants',
    card,
    {
      title: '季節の待ち受け',
      price: 500,
      ...variants('store-free-variants', [
        { unitName: '春', price: 0 },
        { unitName: '秋', price: 0 },
      ]),
    },
  ],
  [
    'store-priced-variant',
    card,
    {
      title: 'スケッチの習作',
      price: 0,
      ...variants('store-priced-variant', [{ unitName: '線画' }, { unitName: '着彩', price: 400 }]),
    },
  ],
  ['store-shipped', shirt, { title: 'アトリエのTシャツ', price: 3500 }],
  ['store-members', card, { title: 'メンバー限定の原画', isPremium: true }],
  ['store-stopped', card, { title: '去年の花ごよみ', salesStatus: 'stopped' }],
  [
    'store-restricted',
    card,
    {
      title: '当選者限定サイン入りカード',
      purchaseLimitByUser: 5,
      purchasableUsers: [demoUids.fan, fanIds[1]].map((userId) => ({
        userId,
        purchasableCount: 2,
        purchasedCount: 0,
      })),
    },
  ],
  [
    'store-collection-sale',
    card,
    { title: '花の便り 特装版', collectionId: feeCollectionId, isCollectionSales: true },
  ],
  ['store-pre-sale', ticket, { title: '原画展 先行チケット' }],
  ['store-resale', ticket, { title: '原画展 初日チケット', ...soldOut }],
  ['store-before-resale', ticket, { title: '原画展 最終日チケット', ...soldOut }],
  ['store-nft', card, { title: '一輪の原画 NFT', nft: { chains: [{ chainName: 'polygon', royalty: 10 }] } }],
]

function seedOffers(store: Store) {
  for (const [index, [id, model, fields]] of offers.entries()) {
    const item = structuredClone(store.get('Item', `${artist.key}-collection-1-item-${model}`)!)
    const picture = { scene: artist.scene, key: id }
    const front = image(
      model === card
        ? { ...picture, format: 'card', overlays: ['card'] }
        : { ...picture, format: 'square', overlays: [model === ticket ? 'ticket' : 'shirt'] },
    )
    store.insert('Item', {
      ...item,
      id,
      description: `${artist.name}がストアのために用意した一品です。`,
      thumbnail: { ...item.thumbnail, front: { ...item.thumbnail?.front, ...front } },
      images: [],
      publishedAt: inDays(-0.5) - index,
      issuedNumber: 200,
      purchasedNumber: 40,
      purchaseLimitByUser: null,
      purchaseLimitPerOrder: null,
      purchasableUsers: [],
      isPremium: false,
      skuSettings: null,
      collectionId: null,
      collectionOrder: index + 1,
      ...fields,
    })
  }

  const preSale = store.get('PreSale', `${artist.key}-event-1-sale-2`)!
  preSale.itemIds?.push('store-pre-sale')
  store.get('Item', 'store-pre-sale')!.preSaleId = preSale.id
  store.get('Item', 'store-before-resale')!.metadata!.ticket!.resalePeriod!.startedAt = inDays(5)
}

export function seedStore(store: Store) {
  store.insert('Collection', {
    ...store.get('Collection', `${artist.key}-collection-2`)!,
    id: feeCollectionId,
    title: '花の便り',
    createdAt: inDays(-90),
    thumbnail: image({ scene: artist.scene, format: 'wide', key: feeCollectionId }),
    fees: [
      { per: 'item', fee: 20, feeName: '発行手数料', feeDescription: '1点ごとにかかります。' },
      { per: 'order', fee: 50, feeName: 'システム手数料', feeDescription: '1回のご注文ごとにかかります。' },
    ].map((fee) => ({ ...fee, id: `${feeCollectionId}:${fee.per}` })),
  })
  seedOffers(store)

  const userId = demoUids.fan
  for (const { key } of artistSeeds.slice(0, 2)) {
    for (const number of [1, 2]) {
      const collectionId = `${key}-collection-${number}`
      store.insert('RecentlyViewedCollection', { id: `${userId}-${collectionId}`, userId, collectionId })
    }
  }
}
