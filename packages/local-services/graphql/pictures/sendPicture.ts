import type { IncomingMessage, ServerResponse } from 'node:http'
import { drawPicture } from './drawPicture.ts'

export function sendPicture(request: IncomingMessage, response: ServerResponse) {
  response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' })
  response.end(drawPicture(request.url ?? ''))
}
