import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { at, image, inDays, range } from './make.ts'

const titles = [
  'サマーカードフェス',
  'No.1ファン決定戦',
  '星空ガチャグランプリ',
  'はじめてのコレクション応援',
]

const byActs: Row<'Campaign'>['acquisitionPoints'] = [
  { type: 'gacha_roll', point: 10 },
  { type: 'item_buy', point: 30 },
]
const byCards: Row<'Campaign'>['acquisitionPoints'] = [
  { type: 'item_rarity_common', point: 5 },
  { type: 'item_rarity_superrare', point: 50 },
]

/** Days from now: twelve are running, two have ended, two are to come and have no rankers. */
const periodOf = (index: number) =>
  index < 12
    ? [index - 14, 12 + index * 4]
    : index === 13 || index === 14
      ? [-30, -3]
      : [index - 5, index + 9]

const asksFor = (superrare: number, rare: number, common: number) => ({
  description: `カードの画像を${superrare + rare + common}枚ご用意ください。`,
  items: {
    common: { count: common, type: 'wallpaper' },
    rare: { count: rare, type: 'wallpaper' },
    superrare: { count: superrare, type: 'video' },
  },
})

function scoresOf(index: number, entrantIds: string[]) {
  // The demo fan, who is the first of all fans, takes part in two campaigns.
  const others = fanIds.slice(1)
  const fans =
    index < 2 ? [...others.slice(0, 4 + index * 3), fanIds[0]!, ...others.slice(4 + index * 3)] : others
  return fans.map((userId, place) => ({
    userId,
    artistId: at(entrantIds, place + index),
    point: Math.round(1200 / (place + 1)) * 10,
  }))
}

export function seedCampaigns(store: Store) {
  const artistIds = artistSeeds.map(({ id }) => id)
  for (const index of range(16)) {
    const [start = 0, end = 0] = periodOf(index)
    const round = Math.floor(index / titles.length)
    // The demo artist has entered the first alone.
    const entrantIds = start > 0 ? [] : artistIds.slice(index ? 1 : 0)
    store.insert('Campaign', {
      id: `campaign-${index + 1}`,
      title: at(titles, index) + (round ? ` 第${round + 1}弾` : ''),
      description: '期間中に集めたポイントで順位が決まります。\n上位の方には限定カードをプレゼント。',
      rankingType: at(['both', 'user', 'artist'] as const, index),
      startedAt: inDays(start),
      endedAt: inDays(end),
      open: start < 0 && end > 0,
      entrantIds,
      scores: entrantIds.length ? scoresOf(index, entrantIds) : [],
      thumbnail: image({ scene: at(artistSeeds, index).scene, format: 'wide', key: `campaign-${index}` }),
      acquisitionPoints: index === 2 ? byActs : byCards,
      entryCondition: index === 12 ? asksFor(1, 2, 3) : asksFor(1, 1, 1),
      unframedRarity: index === 15 ? 'common' : undefined,
    })
  }
}
