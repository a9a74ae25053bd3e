import { type Picture, pictureUri } from '../pictures/drawPicture.ts'

export const hour = 3_600_000
export const day = 24 * hour

/** A time some days from now, on the full hour; negative for the past. */
export const inDays = (days: number) => Math.floor((Date.now() + days * day) / hour) * hour

/** One picture in all the sizes that the service offers. */
export function image(picture: Picture) {
  const uri = pictureUri(picture)
  return { uri, mediumUri: uri, smallUri: uri, compressedUri: uri }
}

/** A file of `media.ts`, unprotected. */
export function media(name: string) {
  const uri = `/local/media/${name}`
  return { name, uri, smallUri: uri, dashUri: null, hlsUri: null, drm: { encryptingStatus: 'none' } }
}

/** The same behind a licence: without the streaming library, `dashUri` is played as a file. */
export const protectedMedia = (name: string) => ({
  name,
  uri: null,
  smallUri: null,
  dashUri: media(name).uri,
  hlsUri: null,
  drm: { encryptingStatus: 'encrypted' },
})

/** The id of an item's variant, counted from 1. As in the hosted service, a colon comes before any hyphen. */
export const unitId = (itemId: string, order: number) => `sku${order}:${itemId}`

/** A page of an artist; a build for one artist has it at the top level. */
export const artistPath = (id: string, page: string) =>
  process.env.QUOREL_ARTIST_ID ? `/${page}` : `/artists/${id}/${page}`

export const range = (count: number) => Array.from({ length: count }, (_, index) => index)

export const at = <T>(list: readonly T[], index: number) => list[index % list.length] as T

/** The area of gachas and missions that ask for a visit. */
export const place = {
  approximateAddress: '東京都渋谷区神宮前1-2-3',
  latitude: 35.6702,
  longitude: 139.7027,
  radius: 500,
}
