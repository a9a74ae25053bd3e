import { readFileSync } from 'node:fs'
import type { LocalService } from '../service.ts'

const widget = readFileSync(new URL('./widget.js', import.meta.url))

export const chatService = (): LocalService => ({
  handle(_request, response) {
    response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' })
    response.end(widget)
  },
})
