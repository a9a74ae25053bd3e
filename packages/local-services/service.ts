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

export function sendJson(response: ServerResponse, value: unknown, status = 200) {
  response.writeHead(status, { 'content-type': 'application/json' })
  response.end(JSON.stringify(value ?? null))
}
