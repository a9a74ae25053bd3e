import { demoUids } from '../../accounts.ts'
import { endOfDay } from '../calendar.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays, range, unitId } from './make.ts'
import { type Copy, seedCopies } from './mediaItems.ts'

type Item = Partial<Row<'Item'>>
type Terms = NonNullable<Item['metadata']>['ticket']

const ticket = (id: string, title: string, terms?: Terms, fields?: Item): Copy => [
  id,
  7,
  title,
  ({ metadata }) => ({
    price: 5000,
    issuedNumber: 200,
    purchasedNumber: 200,
    skuSettings: null,
    metadata: {
      ...metadata,
      ticket: {
        ...metadata?.ticket,
        resalePeriod: { startedAt: inDays(-20), endedAt: inDays(40) },
        ...terms,
      },
    },
    ...fields,
  }),
]

const types = (id: string): Item => ({
  skuSettings: {
    keyName: '席種',
    units: [8000, 6000].map((price, index) => ({
      id: unitId(id, index + 1),
      order: index + 1,
      unitName: `${'SA'[index]}席`,
      price,
      stock: 100,
      purchasedNumber: 100,
      pendingPurchaseNumber: 0,
      thumbnail: null,
    })),
  },
})

const tickets = [
  ticket('resale-pair', '個展 オープニングナイト'),
  ticket('resale-types', '朗読会 東京公演', {}, types('resale-types')),
  ticket('resale-seats', 'トークショー 指定席', { assignedNumberType: 'seat' }),
  ticket('resale-no-fees', 'ワークショップ 参加券', { resaleFee: null }),
  ticket('resale-closed', '冬の原画展', { resalePeriod: { startedAt: inDays(-20), endedAt: inDays(-2) } }),
  ticket('resale-off', '来春の原画展', {}, { resaleEnabled: false, purchasedNumber: 80 }),
  ticket('resale-listed', '朗読会 大阪公演', {}, types('resale-listed')),
  ticket('resale-applied', 'ライブペイント 観覧券'),
  ticket('resale-won', 'サイン会 参加券'),
]

const { fan } = demoUids
const other = fanIds[1]!

/** A listing and an entry for the same two tickets. The fan's side is named by its status. */
type Deal = [fanIs: 'seller' | 'buyer', itemId: string, listing: string | null, entry: string | null]

const deals: Deal[] = [
  ['seller', 'resale-listed', '10_open', null],
  ['seller', 'resale-listed', '20_matched', '10_win'],
  ['seller', 'resale-closed', '30_no_match', null],
  ['seller', 'resale-listed', '40_sold', '60_purchased'],
  ['seller', 'resale-listed', '50_paid', '60_purchased'],
  ['seller', 'resale-listed', '60_canceled', null],
  ['buyer', 'resale-won', '20_matched', '10_win'],
  ['buyer', 'resale-applied', '10_open', '20_applied'],
  ['buyer', 'resale-applied', '10_open', '30_invalid'],
  ['buyer', 'resale-applied', null, '40_canceled'],
  ['buyer', 'resale-closed', null, '50_lost'],
  ['buyer', 'resale-won', '40_sold', '60_purchased'],
  ...['resale-types', 'resale-seats', 'resale-no-fees', 'store-resale'].map(
    (id): Deal => ['buyer', id, '10_open', null],
  ),
]

/** The fan's part in the resale market, in every status, and tickets that are still to be listed or applied for. */
export function seedResales(store: Store) {
  seedCopies(store, { artist: artistSeeds[1]!, id: 'resale-collection', title: '完売イベント' }, tickets)

  function give(itemId: string, userId: string, count: number, skuId?: string | null) {
    return range(count).map(() => {
      const item = store.get('Item', itemId)!
      const number = store.by('ItemSerial', 'itemId', itemId).length + 1
      const serial = issueSerial(store, item, userId, number, skuId ?? undefined, inDays(-100))
      if (item.metadata?.ticket?.assignedNumberType === 'seat')
        serial.formattedAssignedNumber = `1階 D列 ${number}番`
      return serial
    })
  }

  for (const id of ['pair', 'seats', 'no-fees', 'off']) give(`resale-${id}`, fan, 2)
  Object.assign(give('resale-pair', fan, 1)[0]!.ticketStatus!, { isUsed: true, usedAt: inDays(-30) })
  for (const order of [1, 2]) give('resale-types', fan, order, unitId('resale-types', order))

  for (const [index, [fanIs, itemId, listing, entry]] of deals.entries()) {
    const [seller, buyer] = fanIs === 'seller' ? [fan, other] : [other, fan]
    const idOf = (kind: string, userId: string, status: string) =>
      `${kind}-${userId === fan ? status.slice(3).replace('_', '-') : index}`
    const item = store.get('Item', itemId)!
    const unit = item.skuSettings?.units?.at(-1)
    const skuId = unit?.id ?? null
    const deal = { itemId, skuId, itemCount: 2, totalItemPrice: 2 * (unit?.price ?? item.price!) }
    const listed =
      listing &&
      store.insert('ResaleItem', {
        ...deal,
        id: idOf('listing', seller, listing),
        userId: seller,
        status: listing,
        serialIds: give(itemId, entry === '60_purchased' ? buyer : seller, 2, skuId).map(({ id }) => id),
        listedAt: inDays(-index - 3),
        // Tomorrow's end: a service that starts shortly before midnight would lose the win at once.
        paymentExpiredAt: listing === '20_matched' ? endOfDay(inDays(1)) : null,
      })
    if (entry)
      store.insert('ItemResaleRaffleUser', {
        ...deal,
        id: idOf('entry', buyer, entry),
        userId: buyer,
        status: entry,
        createdAt: inDays(-index - 2),
        updatedAt: inDays(-index - 1),
        resaleItemIds: listed && listing !== '10_open' ? [listed.id] : [],
      })
  }
}
