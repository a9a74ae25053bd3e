import { centerCrop, makeAspectCrop, type PercentCrop } from 'react-image-crop'

export const RatioType = { ORIGINAL: 0, RECTANGLE: 1 } as const
export type RatioType = (typeof RatioType)[keyof typeof RatioType]

export const aspects: Record<RatioType, number | undefined> = {
  [RatioType.ORIGINAL]: undefined,
  [RatioType.RECTANGLE]: 16 / 9,
}

const wholePicture: PercentCrop = { unit: '%', x: 0, y: 0, width: 100, height: 100 }

/** The largest frame of an aspect that fits a picture, in its middle; without one, all of it. In per cent. */
export const centredCropRect = (width: number, height: number, aspect?: number) =>
  aspect
    ? centerCrop(makeAspectCrop({ unit: '%', width: 100 }, aspect, width, height), width, height)
    : wholePicture
