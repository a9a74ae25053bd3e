import type { PixelCrop } from 'react-image-crop'

// Beyond this a phone's browser refuses to draw.
const widestCut = 2355

/** Cuts an area, given in displayed pixels, out of a picture. Fails with the key of a text. */
export async function cropImageToJpeg(image: HTMLImageElement, crop: PixelCrop, maxPixels = 2048 * 2048) {
  const { naturalWidth, naturalHeight } = image
  const scaleX = naturalWidth / image.width
  const scaleY = naturalHeight / image.height
  const density = window.devicePixelRatio
  const reduction = Math.min(1, Math.sqrt(maxPixels / (naturalWidth * naturalHeight)) / density)
  const width = crop.width * scaleX
  const height = crop.height * scaleY

  const canvas = document.createElement('canvas')
  canvas.width = Math.floor(width * density * reduction)
  canvas.height = Math.floor(height * density * reduction)
  const surface = canvas.getContext('2d')
  if (!surface) throw new Error('Can not get context')
  surface.imageSmoothingQuality = 'high'
  surface.drawImage(image, crop.x * scaleX, crop.y * scaleY, width, height, 0, 0, canvas.width, canvas.height)
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1))
  if (!picture) throw new Error(width > widestCut ? 'canvasSizeOver' : 'canvasIsEmpty')
  return picture
}
