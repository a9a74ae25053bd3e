import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { type ArtistSeed, artistSeeds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays, protectedMedia } from './make.ts'

type Item = Row<'Item'>

/** An item that starts as a copy of one of the artist's ordinary items, by its place in the first collection. */
export type Copy = [id: string, model: number, title: string, fields?: (model: Item) => Partial<Item>]

const picture = 1
const video = 2
const audio = 3

export const protectedFront = ({ thumbnail }: Item): Partial<Item> => {
  const { dashUri, hlsUri, drm } = protectedMedia('film.webm')
  return { thumbnail: { ...thumbnail, front: { ...thumbnail?.front, dashUri, hlsUri, drm } } }
}

const items: Copy[] = [
  ['media-audio', audio, 'デモ音源'],
  ['media-audio-protected', audio, '未発表曲', () => ({ resource: protectedMedia('melody.wav') })],
  ['media-video', video, 'リハーサル映像'],
  ['media-video-protected', video, '限定ライブ映像', () => ({ resource: protectedMedia('film.webm') })],
  ['media-video-missing', video, '公開前の映像', () => ({ resource: null })],
  ['media-picture-protected', picture, '秘蔵フォト', protectedFront],
]

type Gift = { artist: ArtistSeed; id: string; title: string; obtainedAt?: number }

/** A collection outside the store, of whose items the fan owns one each since `obtainedAt`. */
export function seedCopies(
  store: Store,
  { artist, id: collectionId, title, obtainedAt }: Gift,
  copies: Copy[],
) {
  const models = `${artist.key}-collection-1`
  store.insert('Collection', {
    ...store.get('Collection', models)!,
    id: collectionId,
    title,
    isPublishOnStore: false,
    createdAt: inDays(-120),
    labels: [],
  })
  copies.forEach(([id, place, title, fields], index) => {
    const model = structuredClone(store.get('Item', `${models}-item-${place}`)!)
    const item = store.insert('Item', {
      ...model,
      id,
      title,
      collectionId,
      collectionOrder: index + 1,
      publishedAt: inDays(-120),
      ...fields?.(model),
    })
    if (obtainedAt) issueSerial(store, item, demoUids.fan, 1, undefined, obtainedAt)
  })
}

/** The fan owns one item for each way in which media play. */
export const seedMediaItems = (store: Store) =>
  seedCopies(
    store,
    { artist: artistSeeds[2]!, id: 'media-collection', title: 'サウンド&ムービー', obtainedAt: inDays(-90) },
    items,
  )
