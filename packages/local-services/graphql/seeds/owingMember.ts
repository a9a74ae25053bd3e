import { demoUids } from '../../accounts.ts'
import { expectDelivery } from '../resolvers/deliveries.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, newUser } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays, range, unitId } from './make.ts'

const until = (days: number) => ({ receptionPeriod: { startedAt: inDays(-40), endedAt: inDays(days) } })
const plain = { skuSettings: null }

const goods: [id: string, title: string, copies: number, fields: Partial<Row<'Item'>>][] = [
  ['goods-variant', 'ツアーTシャツ', 1, until(30)],
  ['goods-hidden-serial', 'サイン入りポスター', 1, { ...plain, ...until(30), hideSalesNumber: true }],
  ['goods-late', '初回特典トートバッグ', 1, { ...plain, ...until(-3) }],
  ['goods-badge', '缶バッジ', 22, { ...plain, ...until(60) }],
]

/** A member without an address, who owes the membership their information and has goods to ask for. */
export function seedOwingMember(store: Store) {
  const userId = demoUids.member
  const artistId = demoUids.artist
  store.insert('User', {
    ...newUser(userId, 'みなと', 'member@example.com'),
    accountId: 'minato',
    phoneNumber: '08011112222',
  })
  store.insert('Follower', { id: `${artistId}-${userId}`, artistId, userId })
  const { subscription, ...patron } = store.get('Patron', `patron-hinata-${demoUids.fan}`)!
  store.insert('Patron', {
    ...patron,
    id: `patron-hinata-${userId}`,
    userId,
    isPersonalInformationRequired: true,
    subscription: { ...subscription, subscriptionId: 'subscription-hinata-owing' },
  })

  const model = store.find(
    'Item',
    ({ type, issuedArtistId, skuSettings }) =>
      type === 'merch' && issuedArtistId === artistSeeds[4]!.id && !!skuSettings?.units?.length,
  )!
  for (const [id, title, copies, fields] of goods) {
    const offStore = { id, title, collectionId: null, isPublished: false, hideSalesNumber: false }
    const item = store.insert('Item', { ...structuredClone(model), ...offStore, ...fields })
    for (const [index, unit] of item.skuSettings?.units?.entries() ?? []) unit.id = unitId(id, index + 1)
    for (const index of range(copies)) expectDelivery(store, issueSerial(store, item, userId, index + 1))
  }
}
