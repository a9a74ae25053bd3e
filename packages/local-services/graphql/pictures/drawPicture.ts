import { hash } from '../hash.ts'
import { comicPage } from './comic.ts'
import { cardBack, type Overlay, overlays } from './frames.ts'
import { type Scene, scenes } from './scenes.ts'
import { createRandom } from './shapes.ts'

const formats = {
  square: [600, 600],
  card: [500, 800],
  wide: [1200, 630],
  photo: [800, 600],
  event: [1200, 800],
  strip: [1200, 400],
} as const

export type Format = keyof typeof formats

export type Picture = {
  scene: Scene
  format?: Format
  /** Pictures of one scene differ by this key. */
  key: string | number
  overlays?: Overlay[]
  rarity?: number
  back?: boolean
  /** The figures of `friends` without their ground. */
  cutOut?: boolean
  /** A page of a comic, by its number. */
  page?: number
}

const names = <T extends string>(table: Record<T, unknown>) => Object.keys(table) as T[]
const known = <T extends string>(table: Record<T, unknown>, name: string | null, otherwise: T) =>
  name && Object.hasOwn(table, name) ? (name as T) : otherwise

/** `/local/pictures/night/card/12.jpg?over=disc.card&rarity=2` */
export function pictureUri({
  scene,
  format = 'square',
  key,
  overlays: over,
  rarity,
  back,
  cutOut,
  page,
}: Picture) {
  const query = new URLSearchParams()
  if (over?.length) query.set('over', over.join('.'))
  if (rarity) query.set('rarity', String(rarity))
  if (back) query.set('back', '1')
  if (cutOut) query.set('cutOut', '1')
  if (page) query.set('page', String(page))
  const suffix = query.size ? `?${query}` : ''
  return `/local/pictures/${scene}/${format}/${encodeURIComponent(key)}.${cutOut ? 'png' : 'jpg'}${suffix}`
}

/** A post's small picture, with the copy that stands for it while the post is closed. */
export const postThumbnail = (uri: string) => ({
  uri,
  blurUri: `${uri}${uri.includes('?') ? '&' : '?'}blur=1`,
})

export function drawPicture(address: string) {
  const { pathname, searchParams } = new URL(address, 'http://local')
  const [key = '', formatName = '', sceneName = ''] = pathname.split('/').reverse()
  const seed = hash(key)
  const scene = known(scenes, sceneName, names(scenes)[seed % names(scenes).length]!)
  const [width, height] = formats[known(formats, formatName, 'square')]
  const canvas = {
    width,
    height,
    cutOut: searchParams.has('cutOut'),
    random: createRandom(hash(`${scene} ${key}`)),
  }
  const rarity = Number(searchParams.get('rarity')) || 0
  const over = (searchParams.get('over') ?? '').split('.')
  const layers = over.map((name) =>
    Object.hasOwn(overlays, name) ? overlays[name as Overlay](canvas, rarity) : '',
  )
  const page = Number(searchParams.get('page'))
  const drawing = page
    ? comicPage(canvas, page)
    : searchParams.has('back')
      ? cardBack(canvas)
      : scenes[scene](canvas)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}${layers.join('')}</svg>`
}
