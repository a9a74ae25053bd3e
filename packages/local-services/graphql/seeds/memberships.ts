import { demoUids } from '../../accounts.ts'
import { admit, pendingJoin, planOf } from '../resolvers/memberships.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, newUser } from './artists.ts'
import { inDays } from './make.ts'

type Held = [planId: string, fields?: Partial<Row<'Patron'>>]

const artistOf = (planId: string) => artistSeeds.find(({ key }) => planId.startsWith(`${key}-`))!.id
const inStore = (store: string) => ({ type: 'iap', iapSubscription: { store } })
const atKonbini = (days: number) => ({ paymentMethod: 'konbini' as const, expiredAt: inDays(days) })

const held: Record<string, Held[]> = {
  [demoUids.cardMember]: [
    ['hinata-standard-month'],
    ['mizuki-standard-year', { expiredAt: inDays(265) }],
    ['neon_parade-premium-month', { downgradeAtNextPeriod: true }],
    ['kuma_bakery-standard-month', { cancelAtPeriodEnd: true }],
    ['ryo_kanzaki-standard-month', inStore('app_store')],
  ],
  [demoUids.konbiniMember]: [
    ['hinata-standard-year', atKonbini(265)],
    ['mizuki-premium-year', atKonbini(5)],
    ['neon_parade-premium-year', atKonbini(40)],
    ['ryo_kanzaki-standard-month', inStore('play_store')],
  ],
}

const expired = { status: 'failed' as const, createdAt: inDays(-9), expiredAt: inDays(-6) }
const pendingJoins: [id: string, planId: string, fields?: Partial<Row<'PendingPurchaseItem'>>][] = [
  ['pending-renewal', 'mizuki-premium-year'],
  ['pending-renewal-expired', 'neon_parade-premium-year', expired],
  ['pending-join-expired', 'kuma_bakery-standard-year', expired],
]

/** Two members who between them hold a membership in every state, and a product without a yearly plan. */
export function seedMemberships(store: Store) {
  const { cardMember, konbiniMember } = demoUids
  const { credit } = store.get('User', demoUids.fan)!
  store.insert('User', {
    ...newUser(cardMember, 'かなで', 'card@example.com'),
    credit: { ...credit, id: 'card-kanade', name: 'KANADE MORI' },
  })
  store.insert('User', newUser(konbiniMember, 'こはる', 'konbini@example.com'))

  store.get('Artist', artistSeeds[4]!.id)!.subscription!.products!.push({
    productId: 'ryo_kanzaki-light',
    title: 'ライト',
    content: 'ひと月ずつ、気軽に応援できるプランです。',
    annualContent: '',
    annualDiscountText: '',
    plans: [
      {
        planId: 'ryo_kanzaki-light-month',
        amount: 300,
        status: 'active',
        interval: 'month',
        appstore: null,
        playstore: null,
      },
    ],
  })

  for (const [userId, plans] of Object.entries(held)) {
    for (const [planId, fields] of plans) {
      const artistId = artistOf(planId)
      const dates = { createdAt: inDays(-100), updatedAt: inDays(-10), expiredAt: inDays(20) }
      const member = { artistId, userId, isPersonalInformationRequired: false, ...dates, ...fields }
      const patron = admit(member, planOf(artistId, planId, store), store)
      if (patron.downgradeAtNextPeriod)
        patron.subscription!.downgradePlanId = planId.replace('premium', 'standard')
    }
  }

  for (const [id, planId, fields] of pendingJoins)
    store.insert('PendingPurchaseItem', {
      id,
      ...pendingJoin(konbiniMember, artistOf(planId), planId),
      ...fields,
    })

  // The pack is an item of this purchase alone: no store lists it.
  const pack = { ...store.get('Item', 'store-fees')!, id: 'point-pack', title: 'ポイントパック', price: 3300 }
  store.insert('PendingPurchaseItem', {
    ...pendingJoin(konbiniMember, pack.issuedArtistId!, ''),
    id: 'pending-points',
    createdAt: inDays(-1),
    metadata: null,
    // The list of payments reads the points from the price.
    points: pack.price,
    items: [{ itemId: pack.id, item: pack, count: 1, skus: [] }],
  })
}
