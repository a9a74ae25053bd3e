import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'

export type Print = (line: string) => void

export type LocalService = {
  // Paths of the origin that the service answers besides `/local/NAME`: some client libraries fix them.
  paths?: string[]
  handle: (request: IncomingMessage, response: ServerResponse) => void | Promise<void>
  upgrade?: (request: IncomingMessage, socket: Duplex, head: Buffer) => void
  // Test switches: `POST /local/control/SERVICE/SWITCH` with a JSON body answers what the function returns.
  control?: Record<string, (input: never) => unknown>
  close?: () => void
}

export async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

export async function readJson<T>(request: IncomingMessage): Promise<T> {
  const body = await readBody(request)
  return JSON.parse(body.toString() || '{}') as T
}

// A connection that closes before any byte makes a browser send its request again, and nothing seems lost.
export function breakOff(response: ServerResponse) {
  response.writeHead(200, { 'content-type': 'application/json', 'content-length': 1000 })
  response.write('{', () => response.destroy())
}

/** A plain page in the place of an outside service's own. */
export function sendPage(response: ServerResponse, title: string, content: string, status = 200) {
  response.writeHead(status, { 'content-type': 'text/html; charset=utf-8' })
  response.end(`<!doctype html>
<html lang="ja"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,"><title>${title}</title>
<style>
  body { max-width: 360px; margin: 48px auto; padding: 0 20px; font-family: sans-serif; text-align: center }
  p { overflow-wrap: anywhere }
  button { display: block; width: 100%; margin-top: 16px; padding: 12px; font: inherit }
</style>
<h1>${title}</h1>${content}</html>`)
}

export function sendJson(response: ServerResponse, value: unknown, status = 200) {
  response.writeHead(status, { 'content-type': 'application/json' })
  response.end(JSON.stringify(value ?? null))
}
