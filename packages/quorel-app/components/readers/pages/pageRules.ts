import type { MagazinePosition } from '#/shell/device/preferences'

export const withinSlides = (index: number, slideCount: number) =>
  Math.max(0, Math.min(index, slideCount - 1))

/** The slides that a tap moves on, by its share of the carousel's width from the left; 0 in the middle. */
export function tapStep(
  share: number,
  { isPhone, isRightToLeft }: { isPhone: boolean; isRightToLeft: boolean },
) {
  const zone = isPhone ? 1 / 4 : 1 / 3
  if (share < zone) return isRightToLeft ? 1 : -1
  if (share > 1 - zone) return isRightToLeft ? -1 : 1
  return 0
}

/** A slider's values rise from 1 at its left end; from right to left that end is the last page. */
export const sliderValueOf = (index: number, total: number, isRightToLeft: boolean) =>
  isRightToLeft ? total - index : index + 1

export const indexOfSliderValue = (value: number, total: number, isRightToLeft: boolean) =>
  isRightToLeft ? total - value : value - 1

/** The two readers keep their place in different fields of the one record. */
export type RecordForm = 'pdf' | 'pictures'

export const placeInRecord = (form: RecordForm, index: number, slideCount: number) =>
  form === 'pdf' ? { numPages: slideCount, activeIndex: index } : { numPages: index + 1, activeIndex: 0 }

/** Where the reading of this item stopped; the pages may have become fewer since. */
export function placeToResume(form: RecordForm, record: Partial<MagazinePosition>, itemId: string) {
  if (record.itemId !== itemId) return undefined
  const place = form === 'pdf' ? Number(record.activeIndex) : Number(record.numPages) - 1
  return Number.isInteger(place) && place > 0 ? place : 0
}
