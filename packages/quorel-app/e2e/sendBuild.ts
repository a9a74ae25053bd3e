import { readdirSync, readFileSync } from 'node:fs'
import type { RequestListener, ServerResponse } from 'node:http'
import { extname, join, relative } from 'node:path'
import { contentPolicy } from '../release/contentPolicy.ts'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.txt': 'text/plain',
  '.json': 'application/json',
  '.wasm': 'application/wasm',
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
}

/** Many a host sends a page, with 200, for a file that it lacks, and the browser may keep it. */
export function refuse(response: ServerResponse, status: number) {
  if (status !== 200) return response.writeHead(status).end()
  response.setHeader('cache-control', 'max-age=3600, immutable')
  response.writeHead(200, { 'content-type': types['.html'] }).end('<!doctype html>')
}

/**
 * Does what a host must do: any other path gets `index.html` but a missing file of `assets/`, which may be cached. It
 * spares compression.
 */
export function sendBuild(folder: string, missing = 404): RequestListener {
  const files = new Set(
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map(({ parentPath, name }) => `/${relative(folder, join(parentPath, name))}`),
  )
  const onOwnOrigin = { QUOREL_IDENTITY_URL: '/', QUOREL_UPLOAD_URL: '/' }
  const policy = contentPolicy(readFileSync(join(folder, 'index.html'), 'utf8'), onOwnOrigin)
  return (request, response) => {
    const [asked = ''] = (request.url ?? '').split('?')
    const isThere = files.has(asked)
    if (!isThere && asked.startsWith('/assets/')) return void refuse(response, missing)
    const path = isThere ? asked : '/index.html'
    response.setHeader('content-type', types[extname(path)] ?? 'application/octet-stream')
    response.setHeader('cache-control', path.startsWith('/assets/') ? 'max-age=3600, immutable' : 'no-cache')
    response.setHeader('content-security-policy', policy)
    response.end(readFileSync(join(folder, path)))
  }
}
