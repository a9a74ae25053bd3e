export const acceptMimeTypes = {
  image: ['image/jpeg', 'image/png'],
  audio: ['audio/mp3', 'audio/wav', 'audio/mpeg'],
  video: ['video/mp4'],
  pdf: ['application/pdf'],
  csv: ['text/csv'],
}

export type UploadType = keyof typeof acceptMimeTypes

/** In bytes, by decimal megabytes. */
export const uploadFileMaxSize: Record<UploadType, number> = {
  image: 10_000_000,
  audio: 200_000_000,
  video: 500_000_000,
  pdf: 20_000_000,
  csv: 10_000_000,
}

export const firstAcceptedFile = (files: Iterable<File> | null, type: UploadType) =>
  [...(files ?? [])].find(
    ({ type: mimeType, size }) =>
      size > 0 && size <= uploadFileMaxSize[type] && acceptMimeTypes[type].includes(mimeType),
  )
