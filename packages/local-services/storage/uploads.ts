import { randomBytes } from 'node:crypto'
import { closeSync, createReadStream, createWriteStream, openSync, read, unlinkSync, write } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'

export type StoredObject = {
  bucket: string
  name: string
  contentType: string
  size: number
  token: string
  createdAt: string
  file: number
}

const objects = new Map<string, StoredObject>()

// Has no name on the disk any more, so it is gone with this process, however that ends.
function openNamelessFile() {
  const path = join(tmpdir(), `upload-${randomBytes(8).toString('hex')}`)
  const file = openSync(path, 'wx+', 0o600)
  unlinkSync(path)
  return file
}

export const createObject = (bucket: string, name: string, contentType: string): StoredObject => ({
  bucket,
  name,
  contentType: contentType || 'application/octet-stream',
  size: 0,
  token: randomBytes(16).toString('hex'),
  createdAt: new Date().toISOString(),
  file: openNamelessFile(),
})

// A stream that is broken off closes its file, `autoClose` or not: players do that to every long film.
const keptOpen = { autoClose: false, fs: { read, write, close: (_: number, done: () => void) => done() } }

export async function append(object: StoredObject, content: Readable, offset: number) {
  const target = createWriteStream('', { fd: object.file, start: offset, ...keptOpen })
  await pipeline(content, target)
  object.size = offset + target.bytesWritten
}

export function publish(object: StoredObject) {
  remove(object.name)
  objects.set(object.name, object)
}

export const findObject = (name: string) => objects.get(name)

export function remove(name: string) {
  const object = objects.get(name)
  if (object) closeSync(object.file)
  return objects.delete(name)
}

export function removeAll() {
  for (const name of objects.keys()) remove(name)
}

export const readObject = ({ file }: StoredObject, start: number, end: number) =>
  createReadStream('', { fd: file, start, end, ...keptOpen })

/** Where an uploaded file can be read, for the services that take it over; undefined when there is none. */
export function addressOfUpload(path: string) {
  const object = findObject(path.replace(/^\/+/, ''))
  return (
    object &&
    `/v0/b/${object.bucket}/o/${encodeURIComponent(object.name)}?${new URLSearchParams({ alt: 'media', token: object.token })}`
  )
}
