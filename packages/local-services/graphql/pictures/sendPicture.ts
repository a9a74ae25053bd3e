import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { drawPicture } from './drawPicture.ts'

type Order = { drawing: string; kind: 'png' | 'jpeg'; isBlurred?: boolean; density?: number }

const folder = join(import.meta.dirname, '../../../../.cache/pictures')
const options = { png: {}, jpeg: { quality: 90, chromaSubsampling: '4:4:4' } }
const bitmaps = new Map<string, Promise<Buffer>>()

async function develop({ drawing, kind, isBlurred, density }: Order, file: string) {
  const { default: sharp } = await import('sharp')
  const bitmap = await sharp(Buffer.from(drawing), { density })
    .blur(isBlurred ? 32 : false)
    .toFormat(kind, options[kind])
    .toBuffer()
  // Several services share the folder: none may read half a file.
  const draft = join(folder, randomUUID())
  await mkdir(folder, { recursive: true })
  await writeFile(draft, bitmap)
  await rename(draft, file)
  return bitmap
}

/** Draws each picture once. */
export function bitmapOf(order: Order) {
  const file = join(folder, createHash('sha256').update(JSON.stringify(order)).digest('hex'))
  const bitmap = bitmaps.get(file) ?? readFile(file).catch(() => develop(order, file))
  bitmaps.set(file, bitmap)
  return bitmap
}

/** Sends a bitmap, as the hosted service does: a browser would parse and paint a drawing on the page's thread. */
export async function sendPicture({ url = '' }: IncomingMessage, response: ServerResponse) {
  const { pathname, searchParams } = new URL(url, 'http://local')
  const kind = pathname.endsWith('.png') ? 'png' : 'jpeg'
  const bitmap = await bitmapOf({ drawing: drawPicture(url), kind, isBlurred: searchParams.has('blur') })
  response.writeHead(200, { 'content-type': `image/${kind}`, 'cache-control': 'max-age=3600' }).end(bitmap)
}
