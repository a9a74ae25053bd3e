import type { ItemType } from '../../../quorel-app/schema/types.generated.ts'
import { demoUids } from '../../accounts.ts'
import type { Format, Picture } from '../pictures/drawPicture.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { type ArtistSeed, artistSeeds, fanIds } from './artists.ts'
import { at, image, inDays, media, range, unitId } from './make.ts'

type Kind = {
  suffix: string
  price: number
  format: Format
  overlays: Picture['overlays']
  fields?: Partial<Row<'Item'>>
}

// One line for each type of item: how it is called, what it costs, how it looks and what only it has.
const kinds: Record<ItemType, Kind> = {
  image: { suffix: '', price: 300, format: 'card', overlays: ['card'] },
  video: {
    suffix: ' メイキング映像',
    price: 800,
    format: 'card',
    overlays: ['play', 'card'],
    fields: { resource: media('film.webm') },
  },
  audio: {
    suffix: '(弾き語り)',
    price: 500,
    format: 'card',
    overlays: ['disc', 'card'],
    fields: { resource: media('melody.wav'), isDownloadable: true },
  },
  magazine: {
    suffix: ' 特別号',
    price: 900,
    format: 'card',
    overlays: ['cover', 'card'],
    fields: {
      metadata: { magazine: { pageDirection: 'left', pageType: 'pdf' } },
    },
  },
  avatar: { suffix: ' アバター', price: 400, format: 'square', overlays: [] },
  wallpaper: {
    suffix: ' 壁紙',
    price: 400,
    format: 'card',
    overlays: ['card'],
    fields: { metadata: { wallpaper: { isPrintEnabled: true, printCount: 1, printType: 'photo_l' } } },
  },
  ticket: {
    suffix: ' 公演チケット',
    price: 6800,
    format: 'square',
    overlays: ['ticket'],
    fields: {
      paymentType: 'cash',
      personalInformationRequirements: ['full_name', 'phone_number'],
      requirePersonalInformation: true,
      isTicketDistributionEnabled: true,
    },
  },
  merch: {
    suffix: ' Tシャツ',
    price: 3900,
    format: 'square',
    overlays: ['shirt'],
    fields: {
      paymentType: 'cash',
      personalInformationRequirements: ['full_name', 'phone_number', 'address'],
      requirePersonalInformation: true,
    },
  },
}

const types = Object.keys(kinds) as ItemType[]

export const rarities = [
  ['common', 'Common', 'One'],
  ['rare', 'Rare', 'Two'],
  ['superrare', 'Super Rare', 'Three'],
  ['ultrarare', 'ウルトラレア', 'Four'],
  ['limited', 'リミテッド', 'Five'],
].map(([id, name, icon]) => {
  const uri = `/local/storage/apps/common/images/rarity/Rarity${icon}.svg`
  return { rarity: { id, name }, rarityIconImage: { uri, smallUri: uri } }
})

const variants: Partial<Record<ItemType, { keyName: string; names: string[]; steps: number }>> = {
  merch: { keyName: 'サイズ', names: ['S', 'M', 'L', 'XL'], steps: 0 },
  ticket: { keyName: '席種', names: ['S席', 'A席', 'B席'], steps: -1000 },
}

const unitStock = 60

function skuSettings(id: string, type: ItemType, price: number, picture: Picture) {
  const variant = variants[type]
  if (!variant) return null
  return {
    keyName: variant.keyName,
    units: variant.names.map((unitName, order) => ({
      id: unitId(id, order + 1),
      unitName,
      order: order + 1,
      price: price + variant.steps * order,
      stock: unitStock,
      // The second variant is always sold out.
      purchasedNumber: order === 1 ? unitStock : 18 + order * 7,
      pendingPurchaseNumber: 0,
      // The last shirt has no picture of its own.
      thumbnail: type === 'merch' && order < 3 ? image({ ...picture, key: `${id}-${unitName}` }) : null,
    })),
  }
}

export const resaleFee = {
  bankTransferFeePerTicket: 0,
  bankTransferFeePerOrder: 300,
  feeRatePerTicket: 0.1,
  purchaseFee: 200,
}

/** What every item starts with. */
export const plainItem = (): Partial<Row<'Item'>> => ({
  pendingPurchaseNumber: 0,
  reviewStatus: 'accepted',
  requirePersonalInformation: false,
  isTicketDistributionEnabled: false,
  usedNumber: 0,
  isCollectionSales: false,
  prepaidPoint: { id: 'point', exchangeRate: 1, pointName: 'ポイント' },
  purchasableUsers: [],
  resources: [],
  receptionPeriod: null,
})

/** Every round of the eight types shifts the motifs by one, so that no two items of an artist have one title. */
function seedItem(store: Store, artist: ArtistSeed, collection: string, order: number, round: number) {
  const type = at(types, order)
  const kind = kinds[type]
  const id = `${collection}-item-${order + 1}`
  const motif = at(artist.motifs, order + round)
  const edition = round < artist.motifs.length ? '' : ' 新装版'
  const rarity = order % 7 === 6 ? 2 : order % 3 === 1 ? 1 : 0
  const hasVariants = Math.floor(order / types.length) % 2 === 0
  const isSoldOut = order % 9 === 5
  const issuedNumber = order % 4 === 3 ? null : 100 + order * 10
  const price = order === 11 ? 0 : kind.price + rarity * 200
  const picture = { scene: artist.scene, format: kind.format, key: id, overlays: kind.overlays, rarity }
  const face = { ...image(picture), drm: { encryptingStatus: 'none' } }
  const units = hasVariants ? skuSettings(id, type, price, picture) : null
  return store.insert('Item', {
    ...plainItem(),
    id,
    title: `${motif}${kind.suffix}${edition}`,
    type,
    price,
    paymentType: price ? 'prepaid_point' : null,
    requiredPrepaidPoint: price,
    description: `${artist.name}「${motif}」の世界をそのまま手元に。\n数量限定、なくなり次第終了です。`,
    thumbnailType: kind.format === 'square' ? 'square' : 'rectangle',
    thumbnail: {
      front: face,
      back:
        kind.format === 'card'
          ? {
              ...image({ ...picture, overlays: ['card'], key: artist.key, back: true }),
              drm: { encryptingStatus: 'none' },
            }
          : null,
    },
    images:
      order % 4 === 0
        ? range(3).map((index) => ({
            ...image({ scene: artist.scene, format: 'photo', key: `${id}-photo-${index}` }),
            caption: `写真 ${index + 1}`,
          }))
        : [],
    ogp: { ...image({ scene: artist.scene, format: 'wide', key: id }), rectUri: image(picture).uri },
    issuedNumber: units ? units.units.length * unitStock : issuedNumber,
    purchasedNumber: isSoldOut && issuedNumber ? issuedNumber : 20 + order,
    purchaseLimitByUser: order % 5 === 0 ? 3 : null,
    purchaseLimitPerOrder: order % 5 === 0 ? 2 : null,
    hideSalesNumber: order % 11 === 10,
    isPremium: order % 10 === 7,
    isPublished: order % 20 !== 19 && !collection.endsWith('-5'),
    salesStatus: 'active',
    publishedAt: inDays(-order * 2 - 1),
    personalInformationRequirements: [],
    resaleEnabled: type === 'ticket',
    isDownloadable: false,
    // The three highest rarities take turns.
    ...rarities[rarity < 2 ? rarity : 2 + (Math.floor(order / 7) % 3)],
    nft: order % 13 === 0 && type === 'image' ? { chains: [{ chainName: 'polygon', royalty: 10 }] } : null,
    issuedArtistId: artist.id,
    collectionId: collection,
    collectionOrder: order + 1,
    skuSettings: units,
    resource: type === 'magazine' ? media(`${artist.key}.pdf`) : null,
    avatarResources: type === 'avatar' ? { avatarResource: face, voiceResource: media('melody.wav') } : null,
    wallpaperResources:
      type === 'wallpaper'
        ? { wallpaperResource: image({ ...picture, overlays: [] }), audioResource: null }
        : null,
    metadata: {
      ticket:
        type === 'ticket'
          ? {
              description: '開場17:00 / 開演18:00\nドリンク代が別途必要です。',
              note: '当日は身分証をお持ちください。',
              isThroughTicket: order % 16 === 14,
              throughTicket: order % 16 === 14 ? [{ name: '昼公演' }, { name: '夜公演' }] : [],
              expirationTerm: null,
              assignedNumberType: 'admission',
              assignedNumberPrefix: 'A',
              startAssignedNumber: 1,
              distributionEnabled: true,
              distributionEndedAt: inDays(60),
              resalePeriod: { startedAt: inDays(-3), endedAt: inDays(40) },
              resaleFee,
            }
          : null,
      magazine: null,
      wallpaper: null,
      merch: type === 'merch' ? { receptionPeriod: { startedAt: inDays(-10), endedAt: inDays(50) } } : null,
      ...kind.fields?.metadata,
    },
    ...Object.fromEntries(
      Object.entries(kind.fields ?? {}).filter(
        ([key]) => key !== 'metadata' && !(key === 'paymentType' && !price),
      ),
    ),
  })
}

/** A numbered copy of the item in the hands of a user. */
export function issueSerial(
  store: Store,
  item: Row<'Item'>,
  userId: string,
  number: number,
  skuId?: string,
  obtainedAt = inDays(-number % 60),
) {
  const isTicket = item.type === 'ticket'
  const serialNumber = String(number).padStart(4, '0')
  return store.insert('ItemSerial', {
    id: `${item.id}-serial-${number}`,
    itemId: item.id,
    userId,
    ownerId: userId,
    serialNumber,
    formattedSerialNumber: `#${serialNumber}`,
    formattedAssignedNumber: isTicket ? `A-${number}` : null,
    skuId: skuId ?? item.skuSettings?.units?.[0]?.id ?? null,
    createdAt: obtainedAt,
    updatedAt: obtainedAt,
    obtainedDate: obtainedAt,
    isNft: false,
    ticketStatus: isTicket
      ? {
          isUsed: false,
          usedAt: null,
          expiredAt: null,
          throughTicket:
            item.metadata?.ticket?.throughTicket?.map(({ name }, index) => ({
              name,
              index,
              isUsed: false,
              usedAt: null,
              seat: null,
            })) ?? [],
        }
      : null,
    authentication: null,
    ticketDistributionLink: null,
    metadata: { ticket: { fullName: store.get('User', userId)?.fullName ?? null }, wallpaper: null },
  })
}

function seedSpecialHoldings(store: Store) {
  const item = (collection: number, number: number) =>
    store.get('Item', `hinata-collection-${collection}-item-${number}`)!
  const serialsOf = ({ id }: Row<'Item'>) => store.filter('ItemSerial', ({ itemId }) => itemId === id)

  const shirt = item(1, 24)
  for (const [copy, size] of [1, 1, 3].entries())
    issueSerial(store, shirt, demoUids.fan, 100 + copy, unitId(shirt.id, size))

  // The fourth collection isn't sold in the store: its items change hands by trade alone.
  const guarded = item(4, 2)
  for (const { userId } of serialsOf(guarded)) store.marks.add(`protect ${userId} ${guarded.id}`)
  for (const { id } of serialsOf(item(4, 3))) store.remove('ItemSerial', id)
  item(4, 4).purchasableUsers = fanIds
    .slice(0, 4)
    .map((userId, index) => ({ userId, purchasableCount: 2, purchasedCount: index % 2 }))
  item(4, 8).issuedNumber = null
  for (const unit of item(4, 8).skuSettings?.units ?? []) Object.assign(unit, { price: null, stock: null })
}

export function seedItems(store: Store) {
  for (const [artistIndex, artist] of artistSeeds.entries()) {
    range(5).forEach((index) => {
      const id = `${artist.key}-collection-${index + 1}`
      store.insert('Collection', {
        id,
        title: index ? at(artist.motifs, index) : `${artist.motifs[0]} コンプリートコレクション`,
        description: `${artist.name}がこの季節のために用意したコレクションです。すべて集めると特別なメッセージが届きます。`,
        artistId: artist.id,
        status: index === 4 ? 'unpublished' : 'published',
        isPublishOnStore: index < 3,
        isEventPickup: index === 2,
        createdAt: inDays(-20 * index - 2),
        startedAt: inDays(-20 * index - 2),
        endedAt: null,
        thumbnail: image({ scene: artist.scene, format: 'wide', key: id }),
        labels: index
          ? []
          : ['第1弾', '第2弾'].map((name, order) => ({ id: `${id}-label-${order + 1}`, name })),
        nft: null,
        event: null,
      })
      for (const order of range(index ? 8 : 40)) {
        const item = seedItem(store, artist, id, order, index ? index + 4 : Math.floor(order / 8))
        // The last collection is still a draft.
        if (index === 4) continue
        // The first item has many owners, so that their list has pages.
        const owners =
          order === 0 && index === 0 ? fanIds.slice(1) : fanIds.slice(1 + (order % 20), 4 + (order % 20))
        owners.forEach((userId, number) => {
          issueSerial(store, item, userId, number + 1)
        })
        if (artistIndex < 3 && order % (index + 2) !== 1 && index < 3) {
          for (const copy of range(order % 4 === 0 ? 3 : 1))
            issueSerial(store, item, demoUids.fan, 100 + copy)
        }
      }
    })
  }
  seedSpecialHoldings(store)
}
