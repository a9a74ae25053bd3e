// @vitest-environment node
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { demoUids } from '../accounts.ts'
import { createGraphqlService } from '../graphql/graphqlService.ts'

const { artist, fan, newFan } = demoUids
const service = createGraphqlService({
  readToken: (uid) => ({
    uid: uid!,
    claims: { orgs: { o: { artist: uid === artist } } },
    isAnonymous: false,
  }),
})
const server = createServer().on('upgrade', service.rooms.upgrade!)
afterAll(() => {
  service.rooms.close?.()
  server.close()
})

type Stream = { id: string; channelName: string; token: string | null; status: string }

async function ask(uid: string, operation: string, field: string) {
  const query = `${operation} { stream: ${field} { id channelName token status } }`
  const { data, errors } = await service.answer({ query }, uid)
  expect(errors).toBeUndefined()
  return (data as { stream: Stream }).stream
}

test('a room admits by token, takes only the artist as publisher, and closes after two hours', async () => {
  await once(server.listen(0, 'localhost'), 'listening')
  const { id, channelName } = await ask(artist, 'mutation', 'createLiveStream(inputs: { isPremium: true })')
  await ask(artist, 'mutation', `startLiveStream(id: "${id}")`)
  const read = (uid: string) => ask(uid, 'query', `liveStream(id: "${id}")`)
  expect((await read(newFan)).token).toBeNull()

  async function join(uid: string, tokenOf = uid) {
    const socket = new WebSocket(`ws://localhost:${(server.address() as AddressInfo).port}`)
    await once(socket, 'open')
    const next = async () => JSON.parse(String(await once(socket, 'message').then(([data]) => data)))
    const send = async (wish: object) => {
      socket.send(JSON.stringify({ id: 1, ...wish }))
      return (await next()).code
    }
    const { token } = await read(tokenOf)
    return { send, next, refusal: await send({ type: 'join', role: 'host', channelName, token, uid }) }
  }
  expect((await join(newFan)).refusal).toBe('CAN_NOT_GET_GATEWAY_SERVER')
  expect((await join(artist, fan)).refusal).toBe('CAN_NOT_GET_GATEWAY_SERVER')
  const member = await join(fan)
  expect(member.refusal).toBeUndefined()
  expect(await member.send({ type: 'publish', kind: 'video' })).toBe('INVALID_OPERATION')

  service.store.get('LiveStream', id)!.startedAt = Date.now() - 2 * 3_600_000
  const notice = member.next()
  expect((await read(fan)).status).toBe('ended')
  expect(await notice).toEqual({ type: 'closed' })
  expect((await ask(artist, 'mutation', `endLiveStream(id: "${id}")`)).status).toBe('ended')
})
