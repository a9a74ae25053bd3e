import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { GraphQLError } from 'graphql'
import { useServer as serveSockets } from 'graphql-ws/use/ws'
import { WebSocketServer } from 'ws'
import { accounts, type readToken, subjectOf } from '../accounts.ts'
import { roomService } from '../rooms/roomService.ts'
import { breakOff, type LocalService, type Print, readJson, sendJson } from '../service.ts'
import { createEngine } from './engine.ts'
import { createEvents } from './events.ts'
import { answerLanguage } from './failures.ts'
import { sendMedia } from './media.ts'
import { settleDueTokens } from './nftTokens.ts'
import { setBonusDays } from './resolvers/loginBonuses.ts'
import { drawLottery } from './resolvers/lotteryDraw.ts'
import { announceDueLotteries } from './resolvers/lotteryResults.ts'
import { notify } from './resolvers/organization.ts'
import { expirePayment, settlePayment } from './resolvers/payments.ts'
import { publishDuePosts } from './resolvers/postEditing.ts'
import { drawRaffle } from './resolvers/resaleMarket.ts'
import { signInFirst } from './resolvers/shared.ts'
import { copyToAccount } from './resolvers/users.ts'
import { loadSchema } from './schema.ts'
import { search } from './search.ts'
import { createWorld } from './seeds/world.ts'
import { createSwitches } from './switches.ts'
import type { Context } from './types.ts'
import { viewerOf } from './viewer.ts'
import { voucherService } from './voucher.ts'

type Options = { readToken?: typeof readToken; organizationId?: string; print?: Print }
type Request = { query?: string; variables?: Record<string, unknown>; operationName?: string }
type Answer = { data?: unknown; errors?: readonly Error[] }
/** What a payment gets whose key is known: the answer to the first, 409, or also the failure that the first got. */
type UsedKeys = 'replay' | 'conflict' | 'remember'

const schemaFolder = join(import.meta.dirname, '../../quorel-app/schema')

export function createGraphqlService({
  readToken = () => null,
  organizationId = 'organization',
  print = () => {},
}: Options = {}) {
  const engine = createEngine(loadSchema(schemaFolder))
  const shared = {
    store: createWorld(organizationId),
    events: createEvents(),
    switches: createSwitches(),
    codes: { sent: new Map<string, string>(), print },
    organizationId,
  }
  for (const user of shared.store.all('User')) copyToAccount(user)
  const contextFor = (authorization?: string, origin = 'http://localhost'): Context => ({
    ...shared,
    origin,
    viewer: viewerOf(readToken(authorization)),
    isAnswerLost: false,
  })

  async function run(
    { query = '', variables, operationName }: Request,
    contextValue: Context,
  ): Promise<Answer> {
    try {
      const { document, errors } = engine.read(query)
      if (errors.length) return { errors }
      publishDuePosts(shared.store)
      settleDueTokens(shared.store)
      announceDueLotteries(shared.store)
      return await engine.execute({ document, variableValues: variables, operationName, contextValue })
    } catch (error) {
      return { errors: [error instanceof GraphQLError ? error : new GraphQLError(String(error))] }
    }
  }

  // A payment that is sent again with the same key isn't done twice.
  const settled = new Map<string, Promise<Answer>>()
  let usedKeys: UsedKeys = 'replay'

  async function handleQuery(request: IncomingMessage, response: ServerResponse) {
    const { authorization, host, origin = `http://${host}` } = request.headers
    const context = contextFor(authorization, origin)
    const body = await readJson<Request>(request)
    // Its user may have chosen a new password elsewhere: their page isn't a visitor's, as a deleted guest's is.
    if (!context.viewer.id && accounts.has(subjectOf(authorization)))
      return sendJson(response, { errors: [signInFirst()] })
    const key = request.headers['x-quorel-idempotency-key']
    const name = key && `${context.viewer.id} ${key}`
    const earlier = name && settled.get(name)
    if (earlier && usedKeys === 'conflict') return sendJson(response, {}, 409)
    const language = /^en/.test(request.headers['accept-language'] ?? '') ? 'en' : 'ja'
    const result = earlier || answerLanguage.run(language, () => run(body, context))
    if (name) settled.set(name, result)
    const { data, errors } = await result
    const message = context.isAnswerLost
    if (message === true) return breakOff(response)
    const answer = message ? { data: null, errors: [{ message }] } : await result
    if (name && usedKeys === 'remember') settled.set(name, Promise.resolve(answer as Answer))
    // A refused payment may be tried again.
    else if (name && usedKeys === 'replay' && errors && !Object.values(data ?? {}).some(Boolean))
      settled.delete(name)
    sendJson(response, answer)
  }

  const sockets = new WebSocketServer({ noServer: true })
  serveSockets(
    {
      schema: engine.schema,
      execute: engine.execute as never,
      subscribe: engine.subscribe as never,
      validate: engine.validate,
      context: ({ connectionParams }) => contextFor(connectionParams?.authorization as string | undefined),
    },
    sockets,
  )

  const graphql: LocalService = {
    handle: handleQuery,
    upgrade: (request, socket, head) =>
      sockets.handleUpgrade(request, socket, head, (client) => sockets.emit('connection', client, request)),
    control: {
      fail: shared.switches.fail,
      lose: shared.switches.lose,
      keys({ used }: { used: UsedKeys }) {
        usedKeys = used
      },
      prizes: shared.switches.prizes,
      mint: shared.switches.mint,
      bonusDays: (days: Parameters<typeof setBonusDays>[0]) => setBonusDays(days, shared.store),
      notify: (notification: Parameters<typeof notify>[0]) => notify(notification, shared.store),
      pay: ({ id }: { id: string }) => settlePayment(id, shared.store),
      expire: ({ id }: { id: string }) => expirePayment(id, shared.store),
      draw: (draw: Parameters<typeof drawLottery>[0]) => drawLottery(draw, shared.store),
      raffle: ({ itemId }: { itemId: string }) => drawRaffle(itemId, contextFor()),
      code: ({ to }: { to: string }) => ({ code: shared.codes.sent.get(to) ?? null }),
    },
    close: () => sockets.close(),
  }

  const searching: LocalService = {
    async handle(request, response) {
      const { requests } = await readJson<{ requests: Parameters<typeof search>[0] }>(request)
      sendJson(response, search(requests, shared.store, organizationId))
    },
  }

  return {
    answer: (request: Request, authorization?: string) => run(request, contextFor(authorization)),
    store: shared.store,
    graphql,
    search: searching,
    voucher: voucherService(shared.store),
    rooms: roomService(shared),
    media: { handle: sendMedia } satisfies LocalService,
  }
}
