import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { at, hour, inDays, media, protectedMedia, range } from './make.ts'
import { type Copy, protectedFront } from './mediaItems.ts'

const [picture, video, audio, wallpaper, ticket, throughTicket] = [1, 2, 3, 14, 7, 15]
const doorCount = 70

const items: Copy[] = [
  ['console-door', ticket, 'ワンマンライブ 入場チケット', () => ({ skuSettings: null, issuedNumber: 120 })],
  ['console-unsold', audio, '新曲のデモ'],
  ['console-unsold-video', video, '新曲のミュージックビデオ'],
  ['console-draft', picture, 'ジャケットの下書き', () => ({ isPublished: false, salesStatus: 'stopped' })],
  ['console-stopped', audio, '初期のデモ音源', () => ({ salesStatus: 'stopped', purchasedNumber: 12 })],
  ['console-audio-protected', audio, '会員限定の新曲', () => ({ resource: protectedMedia('melody.wav') })],
  [
    'console-video-protected',
    video,
    '会員限定のライブ映像',
    () => ({ resource: protectedMedia('film.webm') }),
  ],
  ['console-picture-protected', picture, '会員限定のフォト', protectedFront],
  [
    'console-wallpaper-sound',
    wallpaper,
    '音の鳴る壁紙',
    ({ wallpaperResources }) => ({
      wallpaperResources: { ...wallpaperResources, audioResource: media('melody.wav') },
    }),
  ],
  [
    'console-named-buyers',
    picture,
    '当選者限定のサイン入りカード',
    () => ({
      purchasableUsers: fanIds
        .slice(1, 13)
        .map((userId, index) => ({ userId, purchasableCount: 1 + (index % 3), purchasedCount: null })),
    }),
  ],
  ['console-through-unsold', throughTicket, '昼夜通し券'],
]

/** Every third guest is in already; the second ticket is the artist's own. */
function sellAtTheDoor(store: Store, item: Row<'Item'>) {
  for (const index of range(doorCount)) {
    const serial = issueSerial(
      store,
      item,
      index === 1 ? demoUids.artist : at(fanIds.slice(1), index),
      index + 1,
    )
    if (index % 3 === 0)
      serial.ticketStatus = {
        ...serial.ticketStatus,
        isUsed: true,
        usedAt: inDays(0) - hour + index * 30_000,
      }
  }
  Object.assign(item, { purchasedNumber: doorCount, usedNumber: Math.ceil(doorCount / 3) })
}

/** Items of the demo artist in the states that only the console shows. They are in no collection. */
export function seedConsoleItems(store: Store) {
  items.forEach(([id, place, title, fields], index) => {
    const model = structuredClone(store.get('Item', `hinata-collection-1-item-${place}`)!)
    store.insert('Item', {
      ...model,
      id,
      title,
      collectionId: null,
      purchasedNumber: 0,
      publishedAt: inDays(-130 - index),
      ...fields?.(model),
    })
  })
  sellAtTheDoor(store, store.get('Item', 'console-door')!)
}
