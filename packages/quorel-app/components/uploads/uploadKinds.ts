import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { pickByPlatform } from '#/shell/device/platform'

const { limit, mimeTypes } = runtimeConfig.upload

type Rule = {
  mimeTypes: readonly string[]
  /** In bytes. */
  limit: number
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
  magazine: { mimeTypes: mimeTypes.pdf, limit: limit.pdf, refusal: 'uploadErrorPdfOnly' },
  csv: { mimeTypes: mimeTypes.csv, limit: limit.csv, refusal: 'interruptedUpload' },
} satisfies Record<string, Rule>

export type UploadKind = keyof typeof uploadKinds

/** Fails with the key of the text that says why a file isn't accepted. */
export function checkFile(kind: UploadKind, file: Pick<File, 'type' | 'size'>) {
  const rule: Rule = uploadKinds[kind]
  if (!rule.mimeTypes.includes(file.type)) throw new Error(rule.refusal)
  if (file.size > rule.limit) throw new Error('uploadErrorMaximumSize')
}
