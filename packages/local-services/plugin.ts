import type { IncomingMessage } from 'node:http'
import type { Connect, Plugin, PreviewServer, ViteDevServer } from 'vite'
import { readToken, seedAccounts } from './accounts.ts'
import { createGraphqlService } from './graphql/graphqlService.ts'
import { sendPicture } from './graphql/pictures/sendPicture.ts'
import { type LocalService, readJson, sendJson } from './service.ts'

// One line a service: it answers `/local/NAME` on the address of the application itself.
const services: Record<string, () => LocalService> = {
  graphql: () => createGraphqlService(readToken),
  pictures: () => ({ handle: sendPicture }),
}

const pathOf = (request: IncomingMessage) => new URL(request.url ?? '/', 'http://local').pathname

function startServices() {
  seedAccounts('demoOrganization0001')
  const running = Object.entries(services).map(([name, start]) => ({ name, service: start() }))
  const find = (request: IncomingMessage) =>
    running.find(({ name, service }) =>
      [`/local/${name}`, ...(service.paths ?? [])].some((path) =>
        `${pathOf(request)}/`.startsWith(`${path}/`),
      ),
    )?.service

  async function control(request: IncomingMessage) {
    const [name, key] = pathOf(request).split('/').slice(3)
    const run = running.find((entry) => entry.name === name)?.service.control?.[key ?? '']
    if (!run) throw new Error(`No switch ${name}/${key}`)
    return run((await readJson(request)) as never)
  }

  const answer: Connect.NextHandleFunction = async (request, response, next) => {
    try {
      const service = find(request)
      if (service) await service.handle(request, response)
      else if (pathOf(request).startsWith('/local/control/')) sendJson(response, await control(request))
      else next()
    } catch (error) {
      if (response.headersSent) response.destroy()
      else sendJson(response, { error: { message: String(error) } }, 500)
    }
  }

  return { running, find, answer }
}

// Answers the outside services from the application's own address, so that everything runs offline.
export function localServices(): Plugin {
  function mount({ middlewares, httpServer }: ViteDevServer | PreviewServer) {
    const { running, find, answer } = startServices()
    middlewares.use(answer)
    httpServer?.on('upgrade', (request, socket, head) => find(request)?.upgrade?.(request, socket, head))
    httpServer?.on('close', () => {
      for (const { service } of running) service.close?.()
    })
  }
  return { name: 'local-services', configureServer: mount, configurePreviewServer: mount }
}
