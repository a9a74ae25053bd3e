import { createHash } from 'node:crypto'
import { buffer } from 'node:stream/consumers'
import { drawPicture } from '../graphql/pictures/drawPicture.ts'
import { type LocalService, readJson, sendJson } from '../service.ts'
import { findObject, readObject } from '../storage/uploads.ts'
import { asDataAddress, designs } from './designs.ts'

type Element = { payload?: string; image_url?: string; image_encoded?: string }

/** Of addresses, it reads only this machine's own pictures and uploads. */
async function photoOf({ image_encoded: encoded, image_url: address = '' }: Element = {}) {
  if (encoded?.startsWith('data:image/')) return encoded
  const { pathname } = new URL(address, 'http://local')
  if (pathname.startsWith('/local/pictures/')) return asDataAddress('image/svg+xml', drawPicture(address))
  const upload = findObject(decodeURIComponent(pathname.split('/o/')[1] ?? ''))
  return upload?.size
    ? asDataAddress(upload.contentType, await buffer(readObject(upload, 0, upload.size - 1)))
    : undefined
}

/** Draws a template's texts and photo into its design, and keeps the picture until a restart. */
export function bannerService(): LocalService {
  const key = process.env.QUOREL_BANNER_KEY ?? '0'.repeat(40)
  const drawn = new Map<string, string>()
  let failing: { templateId?: string } | undefined

  return {
    async handle(request, response) {
      const stored = drawn.get(request.url ?? '')
      if (stored) return void response.writeHead(200, { 'content-type': 'image/svg+xml' }).end(stored)

      const templateId = /\/banner-builder\/([^/]+)\/generate$/.exec(request.url ?? '')?.[1] ?? ''
      const draw = request.method === 'POST' && designs.get(templateId)
      if (!draw) return sendJson(response, { message: 'Not found' }, 404)
      if (request.headers['x-api-key'] !== key) return sendJson(response, { message: 'Wrong key' }, 401)
      const { elements = {} } = await readJson<{ elements?: Record<string, Element> }>(request)
      if (failing && (failing.templateId ?? templateId) === templateId) {
        failing = undefined
        return sendJson(response, { message: 'Internal server error' }, 500)
      }

      const picture = draw({
        title: elements.title?.payload,
        name: elements.name?.payload,
        photo: await photoOf(elements.photo),
      })
      const url = `/local/banners/images/${createHash('sha256').update(picture).digest('hex').slice(0, 24)}.svg`
      drawn.set(url, picture)
      sendJson(response, { image: { url } })
    },
    control: {
      fail(input: { templateId?: string }) {
        failing = input
      },
    },
  }
}
