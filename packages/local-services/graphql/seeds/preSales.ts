import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { image, inDays, unitId } from './make.ts'

type Item = Partial<Row<'Item'>>
type Terms = NonNullable<Row<'PreSale'>['firstComeFirstServed']>

const artist = artistSeeds[2]!
const collectionId = 'presale-collection'

export const left = (count: number): Item => ({ issuedNumber: 200, purchasedNumber: 200 - count })

export const types = (
  id: string,
  units: [unitName: string, price: number | null, left: number | null][],
): Item => ({
  skuSettings: {
    keyName: '席種',
    units: units.map(([unitName, price, remaining], index) => ({
      id: unitId(id, index + 1),
      order: index + 1,
      unitName,
      price,
      stock: remaining === null ? null : 40,
      purchasedNumber: 40 - (remaining ?? 40),
      pendingPurchaseNumber: 0,
      thumbnail: null,
    })),
  },
})

const tickets: Record<string, Item> = {
  'presale-standing': { title: 'スタンディング', issuedNumber: null },
  'presale-ten': { title: '2階 指定席', price: 6500, ...left(10) },
  'presale-nine': { title: '2日通し券', price: 9000, ...left(9) },
  'presale-seats': {
    title: '1階 指定席',
    price: 7000,
    ...left(60),
    resaleEnabled: true,
    ...types('presale-seats', [
      ['最前ブロック', 12000, 0],
      ['前方ブロック', 8500, 2],
      ['後方ブロック', null, null],
      ['お子さま', 0, 20],
    ]),
  },
  'presale-resale': { title: 'バルコニー席', price: 8000, ...left(0), resaleEnabled: true },
  'presale-gone': { title: 'リハーサル見学つき', price: 15000, ...left(0) },
}

const sales: [id: string, fields: Partial<Row<'PreSale'>>, terms?: Terms][] = [
  ['presale-open', { title: 'オフィシャル先行' }],
  ['presale-before', { title: '2次先行' }, { purchasableStartedAt: inDays(3) }],
  ['presale-after', { title: '最速先行' }, { purchasableEndedAt: inDays(-1) }],
  ['presale-sold-out', { title: '特別席 先行', itemIds: ['presale-resale', 'presale-gone'] }],
  ['presale-link', { title: 'ご招待者先行', link: { clientId: 'demo-client', token: 'demo-token' } }],
  [
    'presale-konbini',
    { title: 'コンビニ先行', paymentMethods: ['konbini'] },
    { purchasableEndedAt: inDays(2) },
  ],
  [
    'presale-personal',
    { title: '記念品つき先行' },
    { personalInformationRequirements: ['full_name', 'phone_number', 'address'] },
  ],
]

/** Adds tickets to the concert's collection. */
export function seedSaleTickets(store: Store, preSaleId: string, added: Record<string, Item>) {
  const before = store.by('Item', 'collectionId', collectionId).length
  for (const [index, [id, fields]] of Object.entries(added).entries()) {
    // The 15th item of a collection is a through ticket, the 7th a plain one.
    const model = fields.title?.includes('通し券') ? 15 : 7
    store.insert('Item', {
      ...structuredClone(store.get('Item', `${artist.key}-collection-1-item-${model}`)!),
      id,
      price: 5000,
      publishedAt: inDays(-90),
      purchaseLimitByUser: null,
      purchaseLimitPerOrder: null,
      resaleEnabled: false,
      skuSettings: null,
      collectionId,
      collectionOrder: before + index + 1,
      preSaleId,
      ...fields,
    })
  }
}

/** First-come sales of one concert, one for each way in which they differ. */
export function seedPreSales(store: Store) {
  store.insert('Collection', {
    ...store.get('Collection', `${artist.key}-collection-2`)!,
    id: collectionId,
    title: '公演チケット',
    createdAt: inDays(-90),
    thumbnail: image({ scene: artist.scene, format: 'wide', key: collectionId }),
    fees: [
      { per: 'order', fee: 300, feeName: 'システム手数料', feeDescription: '1回のご注文ごとにかかります。' },
      { per: 'item', fee: 200, feeName: '発券手数料', feeDescription: '1枚ごとにかかります。' },
    ].map((fee) => ({ ...fee, id: `${collectionId}:${fee.per}` })),
  })

  seedSaleTickets(store, 'presale-open', tickets)

  for (const [id, fields, terms] of sales) {
    store.insert('PreSale', {
      ...store.get('PreSale', `${artist.key}-event-3-sale-2`)!,
      id,
      description: '先着順で販売します。予定枚数に達し次第、受付を終了します。',
      note: '・1回のご注文につき4枚まで購入できます。\n・ご購入後の変更、キャンセルはできません。\n・3歳以上のお子さまはチケットが必要です。',
      itemIds: Object.keys(tickets),
      firstComeFirstServed: {
        purchasableStartedAt: inDays(-3),
        purchasableEndedAt: inDays(20),
        purchasableCount: 4,
        personalInformationRequirements: [],
        ...terms,
      },
      ...fields,
    })
  }
}
