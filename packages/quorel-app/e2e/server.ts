import { once } from 'node:events'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, inject } from 'vitest'
import { startServices } from '../../local-services/services.ts'
import { sendBuild } from './sendBuild'

// Every journey file has these services and their demo world to itself.
const services = startServices(() => {})
const servers: Server[] = []

afterAll(() => {
  services.close()
  for (const server of servers) server.close().closeAllConnections()
})

/** Serves a build on a free port, with this file's services; gives its address. */
export async function serve(folder: string) {
  const send = sendBuild(folder)
  const server = createServer((request, response) =>
    services.answer(request, response, () => send(request, response)),
  )
  // A connection that the server ends for idleness may be the one that a request has just taken.
  server.keepAliveTimeout = 0
  servers.push(server.on('upgrade', services.upgrade))
  await once(server.listen(0, 'localhost'), 'listening')
  return `http://localhost:${(server.address() as AddressInfo).port}`
}

export const address = process.env.TEST_ADDRESS ?? (await serve(inject('build')))

// Login bonuses would lie over every page: a journey that wants them sets their days.
await fetch(`${address}/local/control/graphql/bonusDays`, {
  method: 'POST',
  body: JSON.stringify({ daily: null, consecutive: null }),
})
