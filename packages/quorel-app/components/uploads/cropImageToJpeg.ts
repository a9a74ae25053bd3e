import type { PixelCrop } from 'react-image-crop'

// Beyond this a phone's browser refuses to draw.
const widestCut = 2355

/** The largest canvas that iOS draws. */
export const iosMaxPixels = 4096 * 4096

interface Options {
  /** The whole picture is reduced to so many pixels before it is cut. */
  maxPixels?: number
  /** Degrees clockwise about the picture's centre; what it then leaves uncovered is black. */
  rotation?: number
}

/** Cuts an area, given in displayed pixels, out of a picture. Fails with the key of a text. */
export async function cropImageToJpeg(
  image: HTMLImageElement,
  crop: PixelCrop,
  { maxPixels = 2048 * 2048, rotation = 0 }: Options = {},
) {
  const { naturalWidth, naturalHeight } = image
  const toNaturalX = (displayed: number) => (displayed * naturalWidth) / image.width
  const toNaturalY = (displayed: number) => (displayed * naturalHeight) / image.height
  const scale = Math.min(window.devicePixelRatio, Math.sqrt(maxPixels / (naturalWidth * naturalHeight)))
  const width = toNaturalX(crop.width)

  const canvas = document.createElement('canvas')
  canvas.width = Math.floor(width * scale)
  canvas.height = Math.floor(toNaturalY(crop.height) * scale)
  const surface = canvas.getContext('2d')
  if (!surface) throw new Error('Can not get context')
  surface.imageSmoothingQuality = 'high'
  surface.scale(scale, scale)
  surface.translate(naturalWidth / 2 - toNaturalX(crop.x), naturalHeight / 2 - toNaturalY(crop.y))
  surface.rotate((rotation * Math.PI) / 180)
  surface.drawImage(image, -naturalWidth / 2, -naturalHeight / 2, naturalWidth, naturalHeight)
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1))
  if (!picture) throw new Error(width > widestCut ? 'canvasSizeOver' : 'canvasIsEmpty')
  return picture
}
