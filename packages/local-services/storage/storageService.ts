/*
 * Answers the Firebase Storage client over HTTP with files kept by `uploads.ts`, and serves drawn
 * tenant files under `/local/storage/`. Any other POST is an upload: a multipart one is created,
 * filled and published in a single request, while a resumable one gets a token that later requests
 * send back as `upload_id`, and stays in `running` until a finalize command publishes it. Reads go
 * by object name and return metadata, or the bytes when `alt=media` comes with the object's token.
 * Closing the service closes the files of unfinished and published uploads alike.
 */
import { closeSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { type LocalService, readBody, sendJson } from '../service.ts'
import { drawTenantFile } from './tenantFolder.ts'
import {
  append,
  createObject,
  findObject,
  publish,
  readObject,
  remove,
  removeAll,
  type StoredObject,
} from './uploads.ts'

/**
 * The client builds its download address from `downloadTokens`, so a later read is admitted by
 * this same token. The size is text, as the Storage API writes 64-bit numbers.
 */
const describe = ({ bucket, name, contentType, size, token, createdAt }: StoredObject) => ({
  bucket,
  name,
  contentType,
  size: String(size),
  downloadTokens: token,
  generation: '1',
  metageneration: '1',
  timeCreated: createdAt,
  updated: createdAt,
})

const header = (request: IncomingMessage, name: string) => String(request.headers[name] ?? '')

// One part tells the content type, the next one is the file.
function splitParts(body: Buffer, contentType: string) {
  const boundary = `--${/boundary=(.+)$/.exec(contentType)?.[1]}`
  // The blank line that ends a part's head is 4 bytes long, so the result is the first byte after
  // it. Searching from `next` finds the head of the second part before any blank line inside the
  // file.
  const afterHead = (from: number) => body.indexOf('\r\n\r\n', from) + 4
  const description = afterHead(0)
  const next = body.indexOf(boundary, description)
  return {
    contentType: String(JSON.parse(body.toString('utf8', description, next)).contentType ?? ''),
    content: body.subarray(afterHead(next), body.lastIndexOf(`\r\n${boundary}--`)),
  }
}

async function sendContent(request: IncomingMessage, response: ServerResponse, object: StoredObject) {
  // `bytes=10-13` gives 10 to 13 and `bytes=10-` runs to the last byte. No header, or a form such
  // as `bytes=-5`, leaves `from` undefined, so the whole file goes out with 200.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(header(request, 'range')) ?? []
  const start = Number(from ?? 0)
  const end = Math.min(Number(to || Infinity), object.size - 1)
  response.writeHead(from ? 206 : 200, {
    'content-type': object.contentType,
    'content-length': Math.max(end - start + 1, 0),
    'accept-ranges': 'bytes',
    // What someone uploaded never runs as a page of the application.
    'content-security-policy': 'sandbox',
    'x-content-type-options': 'nosniff',
    ...(from && { 'content-range': `bytes ${start}-${end}/${object.size}` }),
  })
  // An empty file has `end` at -1, which no read stream accepts, so it is answered without one.
  if (object.size) await pipeline(readObject(object, start, end), response)
  else response.end()
}

export function storageService(): LocalService {
  const running = new Map<string, StoredObject>()

  async function upload(request: IncomingMessage, response: ServerResponse, url: URL) {
    const bucket = url.pathname.split('/')[3] ?? ''
    const name = url.searchParams.get('name') ?? ''

    if (header(request, 'x-goog-upload-protocol') === 'multipart') {
      const { contentType, content } = splitParts(await readBody(request), header(request, 'content-type'))
      const object = createObject(bucket, name, contentType)
      await append(object, Readable.from([content]), 0)
      publish(object)
      return sendJson(response, describe(object))
    }

    const command = header(request, 'x-goog-upload-command')
    if (command === 'start') {
      const object = createObject(bucket, name, header(request, 'x-goog-upload-header-content-type'))
      running.set(object.token, object)
      url.searchParams.set('upload_id', object.token)
      response.setHeader('x-goog-upload-url', `http://${request.headers.host}${url.pathname}${url.search}`)
      response.setHeader('x-goog-upload-status', 'active')
      return sendJson(response, {})
    }

    const id = url.searchParams.get('upload_id') ?? ''
    const object = running.get(id)
    if (!object) return sendJson(response, { error: { code: 404, message: 'Unknown upload' } }, 404)
    // One request may carry `upload, finalize`, so its bytes are written before the object is
    // published. A command with neither word just reports the size received so far.
    if (command.includes('upload'))
      await append(object, request, Number(header(request, 'x-goog-upload-offset')))
    const isFinal = command.includes('finalize')
    if (isFinal) {
      // From here the map of published objects owns the open file; left in `running` as well, it
      // would be closed twice in `close`.
      running.delete(id)
      publish(object)
    }
    response.setHeader('x-goog-upload-status', isFinal ? 'final' : 'active')
    response.setHeader('x-goog-upload-size-received', object.size)
    sendJson(response, isFinal ? describe(object) : {})
  }

  return {
    // The client library fixes this path, it takes only the host from its settings.
    paths: ['/v0/b'],
    async handle(request, response) {
      const url = new URL(request.url ?? '/', 'http://local')
      if (url.pathname.startsWith('/local/storage/')) {
        const file = drawTenantFile(decodeURIComponent(url.pathname))
        response.writeHead(file ? 200 : 404, { 'content-type': file?.type ?? 'text/plain' })
        return void response.end(file?.content)
      }
      if (request.method === 'POST') return upload(request, response, url)

      // In `/v0/b/local.appspot.com/o/tmp%2F1.mp4` the name is a single segment because its slash
      // is encoded; decoding gives `tmp/1.mp4`, the key used on upload.
      const object = findObject(decodeURIComponent(url.pathname.split('/')[5] ?? ''))
      if (!object) return sendJson(response, { error: { code: 404, message: 'Not Found' } }, 404)
      if (request.method === 'DELETE') {
        remove(object.name)
        response.writeHead(204).end()
      } else if (url.searchParams.get('alt') !== 'media') sendJson(response, describe(object))
      else if (url.searchParams.get('token') === object.token) await sendContent(request, response, object)
      else sendJson(response, { error: { code: 403, message: 'Permission denied' } }, 403)
    },
    close() {
      for (const { file } of running.values()) closeSync(file)
      removeAll()
    },
  }
}
