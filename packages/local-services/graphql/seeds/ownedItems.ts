import { demoUids } from '../../accounts.ts'
import { addPrintCode } from '../prints.ts'
import type { Store } from '../store.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { image, inDays, media } from './make.ts'
import { type Copy, seedCopies } from './mediaItems.ts'

const artist = artistSeeds[1]!

const avatar = 5
const wallpaper = 6
const ticket = 7

const items: Copy[] = [
  ['owned-wallpaper-print', wallpaper, 'プリントできる壁紙', () => ({ isDownloadable: true })],
  [
    'owned-wallpaper-sound',
    wallpaper,
    '音の鳴る壁紙',
    ({ metadata }) => ({
      metadata: { ...metadata, wallpaper: { isPrintEnabled: false, printCount: null, printType: null } },
      wallpaperResources: {
        wallpaperResource: image({ scene: artist.scene, format: 'card', key: 'owned-wallpaper-sound' }),
        audioResource: media('melody.wav'),
      },
    }),
  ],
  ['owned-wallpaper-traded', wallpaper, 'トレード中の壁紙'],
  ['owned-avatar-voice', avatar, 'ボイス付きアバター'],
  [
    'owned-avatar-silent',
    avatar,
    'シンプルアバター',
    ({ avatarResources }) => ({ avatarResources: { ...avatarResources, voiceResource: null } }),
  ],
  [
    'owned-ticket-resalable',
    ticket,
    '完売公演チケット',
    ({ issuedNumber }) => ({ skuSettings: null, purchasedNumber: issuedNumber }),
  ],
  ['owned-ticket', ticket, '追加公演チケット', () => ({ skuSettings: null })],
]

function seedOffer(store: Store, itemId: string) {
  const userId = fanIds[5]!
  const wanted = issueSerial(store, store.get('Item', 'owned-avatar-silent')!, userId, 2)
  store.insert('TradeNegotiation', {
    id: 'owned-trade',
    artistId: artist.id,
    status: 'in_progress',
    createdAt: inDays(-2),
    expiredAt: inDays(5),
    request: {
      id: 'owned-trade-request',
      requestedByUserId: demoUids.fan,
      providableItems: [{ itemId, itemSerialId: `${itemId}-serial-1` }],
    },
    candidates: [
      {
        id: 'owned-trade-candidate',
        userId,
        candidateItems: [{ itemId: wanted.itemId, itemSerialId: wanted.id }],
      },
    ],
  })
}

/** The fan's newest items: one for each thing that can be done with what one owns. */
export function seedOwnedItems(store: Store) {
  const obtainedAt = inDays(-10)
  seedCopies(store, { artist, id: 'owned-collection', title: 'ファンギフト', obtainedAt }, items)
  const printable = store.get('Item', 'owned-wallpaper-print')!
  for (const [index, days] of [5, -2].entries())
    addPrintCode(issueSerial(store, printable, demoUids.fan, index + 2, undefined, obtainedAt), inDays(days))
  seedOffer(store, 'owned-wallpaper-traded')
}
