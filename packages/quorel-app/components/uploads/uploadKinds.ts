import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { pickByPlatform } from '#/shell/device/platform'

const { limit, mimeTypes } = runtimeConfig.upload

type Rule = {
  mimeTypes: readonly string[]
  /** In bytes; it may depend on the file's type. */
  limit: number | ((type: string) => number)
  /** Key of the text for a file of another type. */
  refusal: string
}

const image: Rule = { mimeTypes: mimeTypes.image, limit: limit.image, refusal: 'uploadErrorImageOnly' }

/** What each kind of upload accepts. */
export const uploadKinds = {
  image,
  avatar: { ...image, mimeTypes: ['image/png'], refusal: 'uploadErrorAvatarOnly' },
  wallpaper: { ...image, mimeTypes: mimeTypes.wallpaper, refusal: 'uploadErrorWallpaperOnly' },
  audio: { mimeTypes: mimeTypes.audio, limit: limit.audio, refusal: 'uploadErrorAudioOnly' },
  video: { mimeTypes: mimeTypes.video, limit: pickByPlatform(limit.video), refusal: 'uploadErrorVideoOnly' },
  benefit: {
    mimeTypes: [...mimeTypes.audio, ...mimeTypes.video],
    limit: (type) => (type.startsWith('video/') ? pickByPlatform(limit.video) : limit.audio),
    refusal: 'uploadErrorAudioOrVideoOnly',
  },
  magazine: { mimeTypes: mimeTypes.pdf, limit: limit.pdf, refusal: 'uploadErrorPdfOnly' },
  csv: { mimeTypes: mimeTypes.csv, limit: limit.csv, refusal: 'interruptedUpload' },
} satisfies Record<string, Rule>

export type UploadKind = keyof typeof uploadKinds

/** Fails with the key of the text that says why a file isn't accepted. */
export function checkFile(kind: UploadKind, file: Pick<File, 'type' | 'size'>) {
  const rule: Rule = uploadKinds[kind]
  if (!file.size) throw new Error('uploadErrorEmptyFile')
  if (!rule.mimeTypes.includes(file.type)) throw new Error(rule.refusal)
  const most = typeof rule.limit === 'number' ? rule.limit : rule.limit(file.type)
  if (file.size > most) throw new Error('uploadErrorMaximumSize')
}

/** More points than this a phone can't hold at once, though it draws such a photo. */
const mostPoints = 4096 ** 2

async function drawPicture(file: File) {
  const image = document.createElement('img')
  image.src = URL.createObjectURL(file)
  try {
    await new Promise((resolve, reject) => Object.assign(image, { onload: resolve, onerror: reject }))
  } finally {
    URL.revokeObjectURL(image.src)
  }
  // Of a file that was cut off, an image draws what there is, or nothing.
  const isUsual = /png|jpeg/.test(file.type) && image.naturalWidth * image.naturalHeight <= mostPoints
  if (isUsual) (await createImageBitmap(file)).close()
}

/** The same, and for a picture that can't be drawn: it is broken, or of a kind that only other devices know. */
export async function checkUpload(kind: UploadKind, file: File) {
  checkFile(kind, file)
  if (!file.type.startsWith('image/')) return
  await drawPicture(file).catch(() => {
    throw new Error('notReadableError')
  })
}
