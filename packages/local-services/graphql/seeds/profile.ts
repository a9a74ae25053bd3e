import { demoUids } from '../../accounts.ts'
import type { Picture } from '../pictures/drawPicture.ts'
import type { Store } from '../store.ts'
import { artistSeeds } from './artists.ts'
import { issueSerial } from './items.ts'
import { at, image, inDays, protectedMedia, range, unitId } from './make.ts'
import { type Copy, seedCopies } from './mediaItems.ts'

const artist = artistSeeds[4]!
const obtainedAt = inDays(-150)

const avatar = (id: string, title: string, voiceResource: object | null): Copy => {
  const picture: Picture = { scene: 'friends', key: id }
  return [
    id,
    5,
    title,
    () => ({
      thumbnail: { front: image(picture), back: null },
      avatarResources: { avatarResource: image({ ...picture, cutOut: true }), voiceResource },
    }),
  ]
}

const wallpaper = (id: string, title: string, index: number, film = {}): Copy => {
  const picture: Picture = { scene: at(artistSeeds, index).scene, key: id }
  return [
    id,
    6,
    title,
    ({ thumbnail }) => ({
      thumbnail: { ...thumbnail, front: image({ ...picture, format: 'card', overlays: ['card'] }) },
      wallpaperResources: { wallpaperResource: { ...film, ...image(picture) }, audioResource: null },
    }),
  ]
}

const through = 'profile-ticket-through'
const past = 'profile-ticket-past'

const items: Copy[] = [
  avatar('profile-avatar-protected', '限定ボイス付きアバター', protectedMedia('melody.wav')),
  wallpaper('profile-wallpaper-protected', '動く壁紙', 2, protectedMedia('film.webm')),
  ...range(6).map((index) => wallpaper(`profile-wallpaper-${index + 1}`, `季節の壁紙 ${index + 1}`, index)),
  [
    through,
    15,
    '2DAYS 通し券',
    ({ price }) => ({
      skuSettings: {
        keyName: '席種',
        units: ['アリーナ席', 'スタンド席'].map((unitName, index) => ({
          id: unitId(through, index + 1),
          unitName,
          order: index + 1,
          price,
          stock: 60,
          purchasedNumber: 20,
          pendingPurchaseNumber: 0,
          thumbnail: null,
        })),
      },
    }),
  ],
  [past, 7, '春の個展 入場券', () => ({ skuSettings: null })],
]

function seedClosedSale(store: Store, eventId: string, itemId: string) {
  const model = store.get('PreSale', `${artist.key}-event-1-sale-2`)!
  const [startedAt, endedAt] = [inDays(-160), inDays(-140)]
  store.insert('PreSale', {
    ...model,
    id: `${eventId}-sale-closed`,
    eventId,
    startedAt,
    endedAt,
    itemIds: [itemId],
    firstComeFirstServed: {
      ...model.firstComeFirstServed,
      purchasableStartedAt: startedAt,
      purchasableEndedAt: endedAt,
    },
  })
}

/** What the fan can dress the profile with, and the tickets and standings that it shows. */
export function seedProfile(store: Store) {
  seedCopies(store, { artist, id: 'profile-collection', title: 'プロフィールギフト', obtainedAt }, items)
  seedClosedSale(store, `${artist.key}-event-4`, through)
  seedClosedSale(store, `${artist.key}-event-5`, past)
  issueSerial(store, store.get('Item', through)!, demoUids.fan, 2, unitId(through, 2), obtainedAt)
  issueSerial(store, store.get('Item', past)!, demoUids.member, 2, undefined, obtainedAt)

  store.get('Ranking', `${artist.key}-ranking`)!.status = 'inactive'
  for (const period of ['monthly', 'yearly'])
    store.remove('RankingUser', `kuma_bakery-ranking-${period}-${demoUids.fan}`)
}
