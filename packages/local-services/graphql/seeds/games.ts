import type {
  MissionType,
  StepMissionRewardType,
  StepMissionType,
} from '../../../quorel-app/schema/types.generated.ts'
import { dateOf } from '../calendar.ts'
import type { Store } from '../store.ts'
import { type ArtistSeed, artistSeeds, fanIds } from './artists.ts'
import { at, image, inDays, media, place, range } from './make.ts'

const ticketIcon = media('gacha-ticket.svg').uri

const gachaTicket = {
  name: 'ガチャチケット',
  description: 'すべてのアーティストのガチャで使えます。',
  price: 100,
  isPurchasable: true,
  specifiedGachas: [],
  artistId: artistSeeds[0]!.id,
  createdAt: inDays(-300),
  updatedAt: inDays(-10),
  serialNumber: '0001',
  thumbnails: {
    standard: { uri: ticketIcon, smallUri: ticketIcon, mediumUri: ticketIcon },
    reward: image({ scene: 'neon', key: 'gacha-ticket', overlays: ['ticket'] }),
  },
}

const quests: [MissionType, string, string][] = [
  ['quiz', 'ひらめきクイズ', '次のライブの舞台になる海の名前は? ヒントは投稿の中に!'],
  ['item_collect', 'カードを3枚集めよう', '対象のカードを集めると限定カードが届きます。'],
  ['twitter_follow', '公式アカウントをフォロー', '公式アカウントをフォローして最新情報を受け取ろう。'],
  ['twitter_retweet', 'お知らせを広めよう', 'お知らせの投稿をリポストするとガチャチケットを獲得できます。'],
]

const steps: StepMissionType[] = [
  'sum_rarities',
  'completes_collections',
  'sum_cardsets',
  'sum_comments',
  'sum_trades',
  'continuous_membership',
]

// With these, a reward of each type waits to be claimed.
const stepRewards: Record<string, StepMissionRewardType> = {
  'sum_cardsets-3': 'item',
  'sum_comments-1': 'artist_point',
}

function seedMissions(store: Store, artist: ArtistSeed, ticketId: string) {
  for (const index of range(14)) {
    const [type, title, description] = at(quests, index)
    const id = `${artist.key}-mission-${index + 1}`
    const picture = image({ scene: artist.scene, format: 'photo', key: id })
    const item = (order: number) => `${artist.key}-collection-1-item-${order}`
    store.insert('Mission', {
      id,
      artistId: artist.id,
      type,
      title: index < quests.length ? title : `${title} 第${Math.floor(index / quests.length) + 1}弾`,
      description,
      isAccomplished: false,
      isPublished: true,
      noAnswer: false,
      startedAt: inDays(-index - 2),
      createdAt: inDays(-index - 3),
      expiredAt: index === 13 ? inDays(-1) : inDays(6 + index * 3),
      commentCount: 0,
      gpsData: index === 6 ? place : null,
      reward:
        index % 2
          ? { item: { id: item(index + 1), itemId: item(index + 1) }, gachaTicket: null }
          : {
              item: null,
              gachaTicket: { id: ticketId, gachaTicketId: ticketId, count: (index % 3) + 1 },
            },
      content:
        type === 'quiz'
          ? { __typename: 'QuizContent', answer: '星', image: picture }
          : type === 'item_collect'
            ? {
                __typename: 'ItemCollectContent',
                image: picture,
                items: [1, 4, 9].map((order) => ({ itemId: item(order), requiredCount: 1 })),
              }
            : null,
    })
  }
  steps.forEach((type, index) => {
    for (const level of range(3)) {
      const requiredCount = [5, 20, 50][level]!
      const reward = stepRewards[`${type}-${level + 1}`] ?? (level === 1 ? 'gacha_ticket' : 'prepaid_point')
      const progress = [8, 3, 60, 12, 1, 4][index]!
      store.insert('UserStepMission', {
        id: `${artist.key}-step-${type}-${level + 1}`,
        artistId: artist.id,
        type,
        progress: Math.min(progress, requiredCount),
        isAccomplished: progress >= requiredCount,
        isRewardReceived: level === 0 && index === 2,
        accomplishedAt: progress >= requiredCount ? inDays(-4) : null,
        createdAt: inDays(-60),
        updatedAt: inDays(-4),
        organizationId: 'organization',
        step: {
          id: `${artist.key}-step-${type}-${level + 1}-step`,
          requiredCount,
          reward: {
            value: reward.endsWith('point') ? (level + 1) * 100 : 1,
            type: reward,
            metadata: {
              itemId: reward === 'item' ? `${artist.key}-collection-2-item-1` : null,
              gachaTicketId: reward === 'gacha_ticket' ? ticketId : null,
              prepaidPointId: 'point',
            },
          },
        },
      })
    }
  })
}

function seedRanking(store: Store, artist: ArtistSeed, index: number) {
  const id = `${artist.key}-ranking`
  store.insert('Ranking', {
    id,
    artistId: artist.id,
    status: 'active',
    createdAt: inDays(-200),
    updatedAt: inDays(0),
  })
  for (const periodType of ['monthly', 'yearly'] as const) {
    const periodId = `${id}-${periodType}`
    const { year, month, date } = dateOf(Date.now())
    store.insert('RankingPeriod', {
      id: periodId,
      rankingId: id,
      type: 'user',
      periodType,
      period: periodType === 'yearly' ? `${year}` : `${year}-${String(month).padStart(2, '0')}`,
      totalUsers: fanIds.length,
      createdAt: inDays(-date),
    })
    fanIds.forEach((_, order) => {
      const userId = at(fanIds, order + index * 3)
      store.insert('RankingUser', {
        id: `${periodId}-${userId}`,
        userId,
        rankingId: id,
        periodId,
        rank: order + 1,
        previousRank: Math.max(1, order + ((order * 7) % 5) - 1),
        point: Math.round(98_000 / (order + 1.2)) * (periodType === 'yearly' ? 9 : 1),
      })
    })
  }
}

export function seedGames(store: Store, ticketId: string) {
  store.insert('GachaTicket', { ...gachaTicket, id: ticketId })
  artistSeeds.forEach((artist, index) => {
    seedMissions(store, artist, ticketId)
    seedRanking(store, artist, index)
  })
}
