import type { AddressInfo } from 'node:net'
import { type PreviewServer, preview } from 'vite'
import { afterAll, inject } from 'vitest'
import { localServices } from '../../local-services/plugin.ts'
import { startServices } from '../../local-services/services.ts'

// Every journey file runs in a process of its own, and so has these services and their demo world to itself.
const services = startServices(() => {})
const servers: PreviewServer[] = []

afterAll(async () => {
  await Promise.all(servers.map((server) => server.close()))
})

/** Serves a build on a free port, with this file's services; gives its address. */
export async function serve(outDir: string) {
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    plugins: [localServices(() => services)],
    build: { outDir },
    preview: { port: 0 },
  })
  servers.push(server)
  return `http://localhost:${(server.httpServer.address() as AddressInfo).port}`
}

export const address = process.env.TEST_ADDRESS ?? (await serve(inject('build')))

// Login bonuses would lie over every page: a journey that wants them sets their days.
await fetch(`${address}/local/control/graphql/bonusDays`, {
  method: 'POST',
  body: JSON.stringify({ daily: null, consecutive: null }),
})
