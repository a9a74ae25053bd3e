import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { fileURLToPath } from 'node:url'
import { GraphQLError } from 'graphql'
import { useServer as serveSockets } from 'graphql-ws/use/ws'
import { WebSocketServer } from 'ws'
import { createEngine } from './engine.ts'
import { createEvents } from './events.ts'
import { loadSchema } from './schema.ts'
import { createStore } from './store.ts'
import type { Context } from './types.ts'
import { viewerOf } from './viewer.ts'

type Token = Parameters<typeof viewerOf>[0]
type ReadToken = (authorization: string | undefined) => Token
type Request = { query?: string; variables?: Record<string, unknown>; operationName?: string }

const schemaFolder = fileURLToPath(new URL('../../quorel-app/schema', import.meta.url))

async function readJson(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return JSON.parse(Buffer.concat(chunks).toString() || '{}')
}

export function createGraphqlService(readToken: ReadToken = () => null) {
  const engine = createEngine(loadSchema(schemaFolder))
  const store = createStore()
  const events = createEvents()
  const contextFor = (authorization?: string): Context => ({
    store,
    events,
    viewer: viewerOf(readToken(authorization)),
  })

  async function answer({ query = '', variables, operationName }: Request, authorization?: string) {
    try {
      const { document, errors } = engine.read(query)
      if (errors.length) return { errors }
      return await engine.execute({
        document,
        variableValues: variables,
        operationName,
        contextValue: contextFor(authorization),
      })
    } catch (error) {
      return { errors: [error instanceof GraphQLError ? error : new GraphQLError(String(error))] }
    }
  }

  const sockets = new WebSocketServer({ noServer: true })
  serveSockets(
    {
      schema: engine.schema,
      execute: engine.execute as never,
      subscribe: engine.subscribe as never,
      validate: engine.validate,
      context: ({ connectionParams }) => {
        const { authorization, Authorization } = (connectionParams ?? {}) as Record<string, string>
        return contextFor(authorization ?? Authorization)
      },
    },
    sockets,
  )

  return {
    answer,
    store,
    async handle(request: IncomingMessage, response: ServerResponse) {
      const body: Request = await readJson(request)
      const result = await answer(body, request.headers.authorization)
      response.writeHead(200, { 'content-type': 'application/json' })
      response.end(JSON.stringify(result))
    },
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      sockets.handleUpgrade(request, socket, head, (client) => sockets.emit('connection', client, request))
    },
    close: () => sockets.close(),
  }
}
