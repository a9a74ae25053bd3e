/** An area of a picture: in per cent of its width and height, or in displayed pixels. */
export type CropRect = { unit: '%' | 'px'; x: number; y: number; width: number; height: number }

export type Corner = 'nw' | 'ne' | 'sw' | 'se'

/** The largest frame of an aspect that fits a picture, in its middle. */
export function centredCropRect(pictureWidth: number, pictureHeight: number, aspect: number): CropRect {
  const relative = pictureWidth / pictureHeight / aspect
  const width = Math.min(100, 100 / relative)
  const height = Math.min(100, 100 * relative)
  return { unit: '%', x: (100 - width) / 2, y: (100 - height) / 2, width, height }
}

export function toPixels(crop: CropRect, pictureWidth: number, pictureHeight: number): CropRect {
  if (crop.unit === 'px') return crop
  return {
    unit: 'px',
    x: (crop.x * pictureWidth) / 100,
    y: (crop.y * pictureHeight) / 100,
    width: (crop.width * pictureWidth) / 100,
    height: (crop.height * pictureHeight) / 100,
  }
}

const clamp = (value: number, lowest: number, highest: number) => Math.min(highest, Math.max(lowest, value))

/** All in per cent. The frame stays inside the picture. */
export const moveCrop = (crop: CropRect, byX: number, byY: number): CropRect => ({
  ...crop,
  x: clamp(crop.x + byX, 0, 100 - crop.width),
  y: clamp(crop.y + byY, 0, 100 - crop.height),
})

const smallest = 15

/** Draws a corner towards a point while the opposite one and the frame's shape stay. All in per cent. */
export function resizeCrop(crop: CropRect, corner: Corner, x: number, y: number): CropRect {
  const shape = crop.width / crop.height
  const isWest = corner.endsWith('w')
  const isNorth = corner.startsWith('n')
  const fixedX = isWest ? crop.x + crop.width : crop.x
  const fixedY = isNorth ? crop.y + crop.height : crop.y
  const roomX = isWest ? fixedX : 100 - fixedX
  const roomY = isNorth ? fixedY : 100 - fixedY
  const wanted = Math.max(isWest ? fixedX - x : x - fixedX, (isNorth ? fixedY - y : y - fixedY) * shape)
  const width = Math.min(Math.max(wanted, smallest), roomX, roomY * shape)
  const height = width / shape
  return {
    ...crop,
    width,
    height,
    x: isWest ? fixedX - width : fixedX,
    y: isNorth ? fixedY - height : fixedY,
  }
}
