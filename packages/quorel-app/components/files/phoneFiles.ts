import { App } from '@capacitor/app'
import { registerPlugin } from '@capacitor/core'
import { Directory, Encoding, Filesystem } from '@capacitor/filesystem'
import { currentPlatform } from '#/shell/device/platform'
import { ensureStoragePermission } from './storagePermission'

interface PhotoLibrary {
  getAlbums(): Promise<{ albums: { identifier: string; name: string }[] }>
  createAlbum(options: { name: string }): Promise<void>
  savePhoto(options: { path: string; fileName: string; albumIdentifier?: string }): Promise<object>
}

const photoLibrary = registerPlugin<PhotoLibrary>('Media')

/** Writes a text into the phone's documents; undefined when the user doesn't allow it. */
export async function writeDocumentFile({ data, path }: { data: string; path: string }) {
  if (!(await ensureStoragePermission())) return undefined
  return Filesystem.writeFile({ data, path, directory: Directory.Documents, encoding: Encoding.UTF8 })
}

/** Android keeps the application's pictures in an album of its name, which is made when it is missing. */
export async function getAppAlbumIdentifier(albumName?: string) {
  if (currentPlatform() !== 'android') return undefined
  const name = albumName ?? (await App.getInfo()).name
  const find = async () => (await photoLibrary.getAlbums()).albums.find((album) => album.name === name)
  const known = await find()
  if (known) return known.identifier
  await photoLibrary.createAlbum({ name })
  return (await find())?.identifier
}

/** Stores a picture in the phone's photo library; undefined when the user doesn't allow it. */
export async function savePhotoToAlbum(photo: { path: string; fileName: string; albumIdentifier?: string }) {
  return (await ensureStoragePermission()) ? photoLibrary.savePhoto(photo) : undefined
}
