import type { Plugin } from 'vite'
import { createGraphqlService } from './graphql/graphqlService.ts'

// Answers the outside services from the application's own address, so that everything runs offline.
export function localServices(): Plugin {
  return {
    name: 'local-services',
    configureServer(server) {
      const graphql = createGraphqlService()
      server.middlewares.use('/local/graphql', (request, response) => void graphql.handle(request, response))
      server.middlewares.use('/local/pictures', graphql.picture)
      server.httpServer?.on('upgrade', (request, socket, head) => {
        if (request.url?.startsWith('/local/graphql')) graphql.upgrade(request, socket, head)
      })
    },
  }
}
