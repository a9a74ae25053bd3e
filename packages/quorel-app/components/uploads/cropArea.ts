import { centerCrop, makeAspectCrop } from 'react-image-crop'

/** The largest frame of an aspect that fits a picture, in its middle. In per cent. */
export const centredCropRect = (width: number, height: number, aspect: number) =>
  centerCrop(makeAspectCrop({ unit: '%', width: 100 }, aspect, width, height), width, height)
