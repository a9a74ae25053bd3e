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

/** The id of an item's variant, counted from 1. As in the hosted service, a colon comes before any hyphen. */
export const unitId = (itemId: string, order: number) => `sku${order}:${itemId}`

export const range = (count: number) => Array.from({ length: count }, (_, index) => index)

export const at = <T>(list: readonly T[], index: number) => list[index % list.length] as T
