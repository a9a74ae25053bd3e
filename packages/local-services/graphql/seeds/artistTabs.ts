import { demoUids, otherArtistUids } from '../../accounts.ts'
import { dateOf, startOfDate } from '../calendar.ts'
import { postThumbnail } from '../pictures/drawPicture.ts'
import type { Store } from '../store.ts'
import { artistSeeds, newArtist, newUser } from './artists.ts'
import { at, hour, image, inDays, media, range } from './make.ts'

// The fan is no member of this artist. All that is added here is older than the rest.
const { id: artistId, key, scene, motifs } = artistSeeds.find(({ id }) => id === otherArtistUids.kuma_bakery)!

function seedPosts(store: Store) {
  const model = store.get('Post', `${key}-post-1`)!
  for (const index of range(24)) {
    const id = `${key}-old-post-${index + 1}`
    const isVideo = index % 2 === 0
    const { uri } = image({ scene, format: 'photo', key: id })
    const thumbnail = postThumbnail(uri)
    store.insert('Post', {
      ...model,
      id,
      content: `「${at(motifs, index)}」ができるまで その${index + 1}`,
      resourceType: isVideo ? 'video' : 'image',
      isPremium: index === 2 || index === 4,
      planId: index === 4 ? `${key}-premium-month` : null,
      publishedAt: inDays(-40 - index),
      createdAt: inDays(-40 - index),
      resources: isVideo ? [] : [{ uri, videoId: null }],
      // The last video is still being converted.
      resource: isVideo ? { uri: index === 22 ? null : media('film.webm').uri, videoId: null } : null,
      videoThumbnail: isVideo ? thumbnail : null,
      imageThumbnail: isVideo ? null : thumbnail,
    })
  }
  store.get('Artist', artistId)!.postCategory!.categories!.push({
    id: `${key}-category-empty`,
    name: 'これから',
    description: '新しいシリーズを準備しています',
    createdAt: inDays(-1),
    updatedAt: inDays(-1),
  })
}

/** Noon of a day of the month that is so many from this one. */
function dayOf(months: number, date: number) {
  const { year, month } = dateOf(Date.now())
  return startOfDate(year, month + months, date) + 12 * hour
}

function seedEvents(store: Store) {
  const model = store.get('Event', `${key}-event-1`)!
  const events = [
    ['開店記念フェア', null, dayOf(-1, 5), []],
    ['パンまつり', dayOf(-1, 26), dayOf(0, 4), [dayOf(0, 2)]],
    ['おやつの時間 原画展', dayOf(0, 20), dayOf(0, 26), [dayOf(0, 23)]],
    ['常設カフェ', dayOf(1, 10), null, [dayOf(1, 15), dayOf(1, 22)]],
  ] as const
  events.forEach(([title, startedAt, endedAt, closed], index) => {
    const id = `${key}-calendar-${index + 1}`
    const thumbnail = image({ scene, format: 'wide', key: id })
    store.insert('Event', { ...model, id, title, startedAt, endedAt, closeDate: [...closed], thumbnail })
  })
}

function seedMissions(store: Store) {
  const model = store.get('Mission', `${key}-mission-1`)!
  for (const index of range(6))
    store.insert('Mission', {
      ...model,
      id: `${key}-old-mission-${index + 1}`,
      title: `${at(motifs, index)}クイズ`,
      startedAt: inDays(-30 - index),
      createdAt: inDays(-30 - index),
    })
}

function seedTrades(store: Store) {
  const serials = store.filter(
    'ItemSerial',
    ({ itemId, userId }) => !!itemId?.startsWith(`${key}-collection-1-`) && userId !== demoUids.fan,
  )
  const statuses = ['dropped', 'completed', 'error', 'agreed', 'broken_off'] as const
  for (const index of range(10)) {
    const id = `${key}-old-trade-${index + 1}`
    const offered = at(serials, index * 7)
    const wanted = serials.find(
      ({ itemId, userId }) => itemId !== offered.itemId && userId !== offered.userId,
    )!
    const side = ({ id, itemId }: typeof offered) => [{ itemId, itemSerialId: id }]
    store.insert('TradeNegotiation', {
      id,
      artistId,
      status: at(statuses, index),
      createdAt: inDays(-30 - index),
      expiredAt: inDays(-23 - index),
      request: { id: `${id}-request`, requestedByUserId: offered.userId, providableItems: side(offered) },
      // Who was asked for the last one has left.
      candidates:
        index === 9 ? [] : [{ id: `${id}-candidate`, userId: wanted.userId, candidateItems: side(wanted) }],
    })
  }
}

/** One artist whose every list is longer than a page, and one who has nothing yet. */
export function seedArtistTabs(store: Store) {
  for (const seed of [seedPosts, seedEvents, seedMissions, seedTrades]) seed(store)
  const newcomer = newUser(otherArtistUids.newcomer, '春野ふたば', 'newcomer@example.com')
  store.insert(
    'Artist',
    newArtist(store.insert('User', { ...newcomer, accountId: 'newcomer', avatar: null })),
  )
}
