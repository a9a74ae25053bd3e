import { once } from 'node:events'
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import { afterAll, inject } from 'vitest'
import { startServices } from '../../local-services/services.ts'
import { refuse, sendBuild } from './sendBuild'

// Every journey file has these services and their demo world to itself.
const services = startServices(() => {})
const servers: Server[] = []
const releases = new Map<string, (send: RequestListener) => void>()
const faults = new Set<{ file: string; status: number; times: number; asked: number; delay: number }>()

afterAll(() => {
  services.close()
  for (const server of servers) server.close().closeAllConnections()
})

/** The host answers so for a file of the build, so many times or until `times` is 0. `asked` counts them. */
export function failFile(file: string, status = 503, times = Number.POSITIVE_INFINITY) {
  const fault = { file, status, times, asked: 0, delay: 0 }
  faults.add(fault)
  return fault
}

/** A phone's line: most of what goes wrong does so while an answer is on its way. */
const lineDelay = () => 60 + Math.random() * 120

/** Serves a build on a free port, with this file's services; gives its address. */
export async function serve(folder: string) {
  let send = sendBuild(folder)
  const server = createServer(async (request, response) => {
    // The tests' own switches turn at once.
    if (!request.url?.startsWith('/local/control/')) await wait(lineDelay())
    services.answer(request, response, async () => {
      const fault = [...faults].find(({ file, times }) => times && request.url?.includes(file))
      if (!fault) return send(request, response)
      fault.times--
      fault.asked++
      await wait(fault.delay)
      refuse(response, fault.status)
    })
  })
  // A connection that the server ends for idleness may be the one that a request has just taken.
  server.keepAliveTimeout = 0
  servers.push(server.on('upgrade', services.upgrade))
  await once(server.listen(0, 'localhost'), 'listening')
  const served = `http://localhost:${(server.address() as AddressInfo).port}`
  releases.set(served, (next) => {
    send = next
  })
  return served
}

export const address = process.env.TEST_ADDRESS ?? (await serve(inject('build')))

/** Another release takes the place of the one that open pages come from: the host has their files no more. */
export const release = (folder: string, missing?: number) =>
  releases.get(address)?.(sendBuild(folder, missing))

// Login bonuses would lie over every page: a journey that wants them sets their days.
await fetch(`${address}/local/control/graphql/bonusDays`, {
  method: 'POST',
  body: JSON.stringify({ daily: null, consecutive: null }),
})
