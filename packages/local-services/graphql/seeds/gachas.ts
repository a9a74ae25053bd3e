import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { at, image, inDays, media, place } from './make.ts'

export const ticketPacks = [
  { count: 1, displayCount: 1, price: 100, prepaidPoints: 100 },
  { count: 5, displayCount: 5, price: 500, prepaidPoints: 450 },
  { count: 10, displayCount: 10, price: 1000, prepaidPoints: 850 },
  { count: 30, displayCount: 30, price: 3000, prepaidPoints: 2400 },
]

function clip(name: string) {
  const { uri } = media(name)
  return {
    uri,
    mediumUri: uri,
    smallUri: uri,
    contentType: name.endsWith('.mp4') ? 'video/mp4' : 'image/png',
  }
}

const weights = [0.3, 0.2, 0.15, 0.12, 0.1, 0.08, 0.04, 0.01]

interface Kind extends Partial<Row<'Gacha'>> {
  reward?: string
  standby?: string
  /** How many of each prize are left, of `totalLimitedItemCount`. */
  stock?: number[]
  plan?: string
}

const kinds: Kind[] = [
  { reward: 'capsule.png' },
  { reward: 'reward.mp4', gachaRollType: 'prepaid_point' },
  {
    reward: 'reward.mp4',
    standby: 'standby.mp4',
    price: 0,
    stock: [18, 12, 10, 8, 7, 5, 3, 1],
    totalLimitedItemCount: 200,
  },
  { reward: 'capsule.png', isPremium: true },
  { reward: 'reward.mp4', gpsData: place },
  { gachaRollType: 'prepaid_point' },
  { reward: 'deleted.png' },
  { reward: 'capsule.png', isPremium: true, plan: 'premium-month' },
  { stock: [], totalLimitedItemCount: 200 },
  { stock: [2, 1, 1, 0, 0, 0, 1], totalLimitedItemCount: 100 },
  { reward: 'reward.mp4', standby: 'deleted.mp4' },
  { endAt: inDays(-2) },
]

export function seedGachas(store: Store) {
  for (const artist of artistSeeds) {
    for (const [index, { reward, standby, stock, plan, ...fields }] of kinds.entries()) {
      const id = `${artist.key}-gacha-${index + 1}`
      const rewards = reward ? { animation: { normal: clip(reward), special: clip(reward) } } : null
      store.insert('Gacha', {
        id,
        artistId: artist.id,
        name: `${at(artist.motifs, index)}ガチャ`,
        description: `${artist.name}の描き下ろしカードが必ず当たるガチャです。`,
        createdAt: inDays(-index * 4),
        endAt: inDays(3 + index * 4),
        deliveryDateText: '当選後すぐにお届けします',
        isPremium: false,
        planId: plan ? `${artist.key}-${plan}` : null,
        rollAlgorithm: stock ? 'limited' : 'limitless',
        totalLimitedItemCount: 0,
        price: 300,
        gachaRollType: 'gacha_ticket',
        thumbnail: image({ scene: artist.scene, format: 'wide', key: id, overlays: ['capsules'] }),
        gpsData: null,
        animation: reward ? { roll: clip(reward) } : null,
        standByAnimations: standby ? { single: clip(standby), bulk: clip(standby) } : null,
        rewardAnimations: rewards && { single: rewards, bulk: rewards },
        purchasableGachaTickets: ticketPacks,
        items: weights.map((weight, prize) => ({
          weight,
          count: stock ? (stock[prize] ?? 0) : null,
          itemId: `${artist.key}-collection-${(index % 3) + 2}-item-${prize + 1}`,
        })),
        ...fields,
      })
    }
  }
}
