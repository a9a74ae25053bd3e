import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { addComments } from './community.ts'
import { inDays } from './make.ts'
import { seedCopies } from './mediaItems.ts'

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

const quiz = (answer: string) =>
  ({ __typename: 'QuizContent', answer, image: null }) as Row<'Mission'>['content']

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
    content: quiz(''),
  },
  'mission-endless': { title: 'いつでもクイズ', expiredAt: null },
  'mission-comments': { title: 'みんなで考えるクイズ' },
  'mission-draft': { title: '準備中のクイズ', isPublished: false },
}

// The demo artist's, for her console.
const consoleMissions: typeof missions = {
  'mission-coming': {
    title: '新曲タイトル当てクイズ',
    description: '来週公開する新曲のタイトルに入る漢字は?',
    startedAt: inDays(7),
  },
  'mission-no-picture': {
    title: '合言葉を入力しよう',
    description: '配信で発表した合言葉を入力してください。',
    content: quiz('星'),
    reward: itemReward('hinata-collection-1-item-2'),
    expiredAt: null,
  },
  'mission-visit': {
    title: '植物園にチェックイン',
    description: '会場でボタンを押すだけで記念のカードがもらえます。',
    noAnswer: true,
    content: quiz(''),
    gpsData,
    reward: itemReward('hinata-collection-1-item-3'),
  },
}

function addCopies(store: Store, modelId: string, copies: typeof missions) {
  Object.entries(copies).forEach(([id, fields], index) => {
    const model = structuredClone(store.get('Mission', modelId)!)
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
}

export function seedMissionCases(store: Store) {
  addCopies(store, `${key}-mission-1`, missions)
  addCopies(store, 'hinata-mission-1', consoleMissions)
  addComments(store, 'mission-comments', 75, artistId)
}

const collecting = (title: string, ...wanted: Parameters<typeof asks>) => ({
  title,
  description: '対象のカードをそろえると、ガチャチケットがもらえます。',
  type: 'item_collect' as const,
  content: asks(...wanted),
})

/** The missions of one card of the fan's, in every state. */
export function seedItemMissions(store: Store) {
  const artist = artistSeeds[4]!
  const [sun, moon] = ['quest-sun', 'quest-moon']
  seedCopies(store, { artist, id: 'quest-collection', title: '太陽と月', obtainedAt: inDays(-170) }, [
    [sun, 1, '太陽のカード'],
    [moon, 9, '月のカード'],
  ])
  addCopies(store, `${artist.key}-mission-5`, {
    'quest-ready': collecting('太陽と月をそろえよう', [sun, 1], [moon, 1]),
    'quest-lacking': collecting('太陽と月をもっと集めよう', [sun, 2], [moon, 3]),
    'quest-endless': { ...collecting('太陽を持っていよう', [sun, 1]), expiredAt: null },
    'quest-area': {
      ...collecting('太陽を持って植物園へ', [sun, 1]),
      description: '対象のカードを持って植物園を訪れると、月のカードがもらえます。',
      gpsData,
      reward: itemReward(moon),
    },
    'quest-cleared': collecting('はじめての太陽', [sun, 1]),
    'quest-ended': { ...collecting('夏の太陽', [sun, 1]), expiredAt: inDays(-5) },
  })
  store.marks.add(`accomplish ${demoUids.fan} quest-cleared`)
}
