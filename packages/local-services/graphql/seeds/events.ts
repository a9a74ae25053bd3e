import type { PreSaleType } from '../../../quorel-app/schema/types.generated.ts'
import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { artistPath, at, day, hour, image, inDays, range, unitId } from './make.ts'

const places = [
  { approximateAddress: '東京都渋谷区神宮前1-2-3 みどりホール', latitude: 35.6702, longitude: 139.7027 },
  {
    approximateAddress: '神奈川県横浜市西区みなとみらい2-1 海辺ギャラリー',
    latitude: 35.4566,
    longitude: 139.6319,
  },
  { approximateAddress: '大阪府大阪市北区中之島4-5 川のほとり劇場', latitude: 34.6913, longitude: 135.4909 },
]

// Days from now to the first day, and how many days the event lasts.
const dates = [
  [9, 3],
  [-1, 5],
  [33, 1],
  [58, 10],
  [-40, 2],
] as const

const saleTypes: PreSaleType[] = ['lottery', 'first_come_first_served']

export function seedEvents(store: Store) {
  artistSeeds.forEach((artist, artistIndex) => {
    dates.forEach(([start, length], index) => {
      const id = `${artist.key}-event-${index + 1}`
      const startedAt = Math.floor(inDays(start + artistIndex) / day) * day + 2 * hour
      const endedAt = startedAt + (length - 1) * day + 8 * hour
      const place = at(places, index + artistIndex)
      const collectionId = `${artist.key}-collection-3`
      store.insert('Event', {
        id,
        artistId: artist.id,
        title: `${at(artist.motifs, index)} ${at(['ポップアップストア', 'ワンマンライブ', '展示会', 'サイン会'], index + artistIndex)}`,
        description: `${artist.name}の世界をまるごと楽しめるイベントです。会場だけの限定グッズもご用意しています。`,
        note: '混雑時は入場をお待ちいただくことがあります。',
        status: 'published',
        startedAt,
        endedAt,
        closeDate: length > 4 ? [startedAt + 2 * day] : [],
        createdAt: inDays(start < -30 ? -55 : -50),
        updatedAt: inDays(-5),
        thumbnail: image({ scene: artist.scene, format: 'event', key: id }),
        location: { ...place, radius: 300, mapUri: 'https://maps.example.com/?q=35.67,139.70' },
        banners: [
          {
            order: 1,
            thumbnail: image({ scene: artist.scene, format: 'strip', key: id }),
            link: { externalUrl: null, innerPath: artistPath(artist.id, 'home') },
          },
        ],
      })
      // A collection belongs to one event, which knows it by its own id.
      if (index === 1)
        store.insert('EventCollection', {
          id: collectionId,
          eventId: id,
          collectionId,
          validMinutes: 30,
          pickupLocation: '会場1階 グッズカウンター',
          purchaseLimitPerPickup: 5,
          pickupTime: range(8).map((slot) => ({
            eventId: id,
            options: {
              eventId: id,
              time: startedAt + 3 * day + slot * hour,
              availableUserNumber: 20,
              currentUserNumber: slot === 2 ? 20 : slot * 2,
            },
          })),
        })
      if (index > 2) return
      saleTypes.forEach((type, order) => {
        const opened = inDays(-5 + order * 2)
        const closed = inDays(start + 4)
        const period = {
          purchasableStartedAt: opened,
          purchasableEndedAt: closed,
          purchasableCount: 4,
          personalInformationRequirements: ['full_name' as const, 'phone_number' as const],
        }
        store.insert('PreSale', {
          id: `${id}-sale-${order + 1}`,
          eventId: id,
          artistId: artist.id,
          type,
          title: order ? '一般先着販売' : 'ファン先行抽選',
          description: order ? '先着順で販売します。' : 'お一人さま第3希望までお申し込みいただけます。',
          note: 'お申し込み後の変更はできません。',
          isPublished: true,
          startedAt: opened,
          endedAt: closed,
          itemIds: range(3).map((item) => `${artist.key}-collection-1-item-${7 + item * 8}`),
          paymentMethods: ['credit_card', 'konbini'],
          isPremium: false,
          planId: null,
          lottery: order
            ? null
            : {
                ...period,
                applicationStartedAt: opened,
                applicationEndedAt: inDays(start + 1),
                purchasableStartedAt: inDays(start + 2),
                purchasableEndedAt: inDays(start + 4),
                resultNoticedAt: inDays(start + 2),
                resultNoticeStatus: 'none',
                maxChoice: 3,
              },
          firstComeFirstServed: order ? period : null,
        })
      })
    })
    for (const [index, userId] of fanIds.entries()) {
      if (userId === demoUids.fan && artistIndex > 0) continue
      const preSaleId = `${artist.key}-event-${(index % 2) + 1}-sale-1`
      const first = `${artist.key}-collection-1-item-7`
      store.insert('PreSaleLotteryApplicant', {
        id: `${preSaleId}-${userId}`,
        preSaleId,
        userId,
        status: '30_waiting_lottery',
        winChoiceNumber: null,
        paymentMethod: index % 2 ? 'konbini' : 'credit_card',
        choices: [unitId(first, 1)],
        purchaseCountChoices: [(index % 3) + 1],
        appliedAt: inDays(-3) - index * hour,
        isPaymentError: false,
        cartTransactionOrder: null,
        choiceItemDetails: [{ count: (index % 3) + 1, itemId: first, skuId: unitId(first, 1) }],
      })
    }
  })
}
