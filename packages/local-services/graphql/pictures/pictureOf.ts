import { type Format, pictureUri } from './drawPicture.ts'

const formats: Record<string, Format> = { Avatar: 'square', Resource: 'card', PostThumbnail: 'photo' }
const worlds = ['night', 'garden', 'neon', 'friends', 'blocks'] as const

/** The address of a picture for a field of the given type; the same number gives the same picture. */
export const pictureOf = (typeName: string, key: number) =>
  pictureUri({ scene: worlds[key % worlds.length]!, format: formats[typeName] ?? 'wide', key })
