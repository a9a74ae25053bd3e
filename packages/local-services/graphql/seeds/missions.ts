import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { addComments } from './community.ts'
import { inDays } from './make.ts'

const { id: artistId, key } = artistSeeds[1]!
const gpsData = { approximateAddress: 'みどり植物園', latitude: 35.6702, longitude: 139.7027, radius: 100 }
const item = (number: number) => `${key}-collection-1-item-${number}`

const itemReward = (itemId: string) => ({ item: { id: itemId, itemId }, gachaTicket: null })

const asks = (...wanted: [itemId: string, requiredCount: number][]) =>
  ({
    __typename: 'ItemCollectContent',
    image: null,
    items: wanted.map(([itemId, requiredCount]) => ({ itemId, requiredCount })),
  }) as Row<'Mission'>['content']

// Each starts as a copy of the artist's first mission, a quiz for a gacha ticket.
const missions: Record<string, Partial<Row<'Mission'>>> = {
  'mission-area-quiz': {
    title: '温室のクイズラリー',
    description: '温室の天井に描かれているものは? 漢字1文字で答えてください。',
    gpsData,
    reward: itemReward(`${key}-collection-4-item-1`),
  },
  'mission-area-items': {
    title: 'カードを持って植物園へ',
    description: '対象のカードを持って植物園を訪れると、ガチャチケットがもらえます。',
    type: 'item_collect',
    gpsData,
    content: asks([item(1), 2], [item(3), 1]),
  },
  'mission-lacking-items': {
    title: '花のカードを集めよう',
    description: '対象のカードをすべて集めると、ガチャチケットがもらえます。',
    type: 'item_collect',
    content: asks([item(2), 3], [item(4), 4]),
  },
  'mission-no-question': {
    title: 'ごあいさつのプレゼント',
    description: 'ボタンを押すだけでガチャチケットがもらえます。',
    noAnswer: true,
  },
  'mission-endless': { title: 'いつでもクイズ', expiredAt: null },
  'mission-comments': { title: 'みんなで考えるクイズ' },
  'mission-draft': { title: '準備中のクイズ', isPublished: false },
}

export function seedMissionCases(store: Store) {
  Object.entries(missions).forEach(([id, fields], index) => {
    const model = structuredClone(store.get('Mission', `${key}-mission-1`)!)
    const since = inDays(-40 - index)
    store.insert('Mission', {
      ...model,
      id,
      startedAt: since,
      createdAt: since,
      expiredAt: inDays(30),
      ...fields,
    })
  })
  addComments(store, 'mission-comments', 75, artistId)
}
