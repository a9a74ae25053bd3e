/*
 * Runs the local services behind a real HTTP server, and hands back its address, a `control`
 * helper that posts JSON to `/local/control/`, and a `close` that stops the services before the
 * server.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { startServices } from './services.ts'

// The services alone, without the application, for tests that speak to them with a real client library.
export async function startTestServer() {
  const { answer, close } = startServices(() => {})
  const server = createServer((request, response) => answer(request, response, () => response.end()))
  // Port 0 lets the system pick a free one, so the address can be read only after listening has
  // begun.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  const address = `http://localhost:${(server.address() as AddressInfo).port}`
  return {
    address,
    async control<T>(name: string, input: object = {}): Promise<T> {
      const response = await fetch(`${address}/local/control/${name}`, {
        method: 'POST',
        body: JSON.stringify(input),
      })
      return response.json()
    },
    close() {
      close()
      // Connections kept alive by a client could otherwise hold the server open.
      server.closeAllConnections()
      server.close()
    },
  }
}
