// @vitest-environment node
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createClient } from 'graphql-ws'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { accounts, demoUids, issueToken, readToken, seedAccounts } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'
import { matchesFilter } from './search.ts'

const service = createGraphqlService({ readToken })
const server = createServer((request, response) => void service.graphql.handle(request, response))
server.on('upgrade', (request, socket, head) => service.graphql.upgrade?.(request, socket, head))

let address = ''
beforeAll(async () => {
  seedAccounts('organization')
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  address = `localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  service.graphql.close?.()
  server.closeAllConnections()
  server.close()
})

type Who = keyof typeof demoUids
const bearer = (who: Who) => `Bearer ${issueToken(accounts.get(demoUids[who])!, 'password')}`

async function ask(who: Who, query: string, headers: Record<string, string> = {}) {
  const response = await fetch(`http://${address}/local/graphql`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: bearer(who), ...headers },
    body: JSON.stringify({ query }),
  })
  return response.json()
}

const control = (name: string, input: object) => service.graphql.control?.[name]?.(input as never)

test('liking twice counts once, for the one who likes', async () => {
  const read = '{ post(id: "mizuki-post-1") { likeCount isLike } }'
  const { post: before } = (await ask('fan', read)).data
  const like = 'mutation { likePost(postId: "mizuki-post-1") { likeCount isLike } }'
  await ask('fan', like)
  expect((await ask('fan', like)).data.likePost).toEqual({ likeCount: before.likeCount + 1, isLike: true })
  expect((await ask('newFan', read)).data.post).toEqual({ likeCount: before.likeCount + 1, isLike: false })
})

test('a changed phone number is verified again, and what was not sent stays', async () => {
  const change = (inputs: string) =>
    ask(
      'fan',
      `mutation { updateUserDeliveryInfo(inputs: ${inputs}) { fullName phoneNumber isPhoneNumberVerified address { city line2 } } }`,
    )
  const { updateUserDeliveryInfo: first } = (await change('{ address: { line2: "" } }')).data
  expect(first).toEqual({
    fullName: '山田 あかり',
    phoneNumber: '09012345678',
    isPhoneNumberVerified: true,
    address: { city: '渋谷区', line2: '' },
  })
  const { updateUserDeliveryInfo: second } = (await change('{ phoneNumber: "08011112222" }')).data
  expect(second).toMatchObject({ fullName: '山田 あかり', isPhoneNumberVerified: false })

  await ask('fan', 'mutation { sendVerificationSMS { id } }')
  const { code } = control('code', { to: '08011112222' }) as { code: string }
  expect((await ask('fan', 'mutation { verifySMSCode(code: "wrong!") { verified } }')).errors).toHaveLength(1)
  expect(
    (await ask('fan', `mutation { verifySMSCode(code: "${code}") { verified } }`)).data.verifySMSCode
      .verified,
  ).toBe(true)
})

test('an answer raises the count of its comment, and only its writer or the host removes it', async () => {
  const thread = 'hinata-thread-2'
  const comment = `${thread}-comment-3`
  const { createArtistThreadComment: answer } = (
    await ask(
      'newFan',
      `mutation { createArtistThreadComment(id: "${thread}", inputs: { content: "はい", replyToId: "${comment}" }) { id parentComment { id replyCount } } }`,
    )
  ).data
  expect(answer.parentComment).toEqual({ id: comment, replyCount: 1 })
  const remove = `mutation { deleteArtistThreadComment(id: "${thread}", commentId: "${answer.id}") { parentComment { replyCount } } }`
  expect((await ask('fan', remove)).errors[0].extensions.code).toBe('FORBIDDEN')
  expect((await ask('artist', remove)).data.deleteArtistThreadComment.parentComment.replyCount).toBe(0)
})

test('an artist acts on their own items alone', async () => {
  const hide = (id: string) => `mutation { unpublishItem(id: "${id}") { isPublished } }`
  expect((await ask('artist', hide('hinata-collection-1-item-2'))).data.unpublishItem.isPublished).toBe(false)
  expect((await ask('artist', hide('mizuki-collection-1-item-2'))).errors[0].extensions.code).toBe(
    'NOT_FOUND',
  )
  expect((await ask('fan', hide('hinata-collection-1-item-3'))).errors[0].extensions.code).toBe('FORBIDDEN')
})

test('a test orders a failure or a lost answer, and a repeated payment is done once', async () => {
  const charge =
    'mutation { chargePrepaidPoint(inputs: { prepaidPointId: "point", purchasablePrepaidPointId: "web-points-1000" }) { prepaidPointBalance } }'
  const balance = async () =>
    (await ask('fan', '{ prepaidPointBalance { balance } }')).data.prepaidPointBalance.balance
  const before = await balance()

  control('fail', {
    field: 'chargePrepaidPoint',
    errorCode: 'CARD_DECLINED',
    userMessage: 'カードが使えません',
  })
  expect((await ask('fan', charge)).errors[0].extensions).toMatchObject({
    errorCode: 'CARD_DECLINED',
    userMessage: 'カードが使えません',
  })
  expect(await balance()).toBe(before)

  control('lose', { field: 'chargePrepaidPoint' })
  const key = { 'x-quorel-idempotency-key': 'one' }
  await expect(ask('fan', charge, key)).rejects.toThrow()
  expect((await ask('fan', charge, key)).data.chargePrepaidPoint.prepaidPointBalance).toBe(before + 1000)
  expect(await balance()).toBe(before + 1000)
})

test.each([
  ['replay', { data: { chargePrepaidPoint: { id: expect.any(String) } } }],
  ['conflict', {}],
  ['remember', { data: null, errors: [{ message: 'Execution timed out.' }] }],
])('a service that is told to %s answers a used key so', async (used, second) => {
  const pack = 'prepaidPointId: "point", purchasablePrepaidPointId: "web-points-1000"'
  const pay = () =>
    ask('fan', `mutation { chargePrepaidPoint(inputs: { ${pack} }) { id } }`, {
      'x-quorel-idempotency-key': used,
    })
  control('keys', { used })
  control('lose', { field: 'chargePrepaidPoint', message: 'Execution timed out.' })
  await pay()
  expect(await pay()).toEqual(second)
  control('keys', { used: 'replay' })
})

type LiveEvent = {
  liveStreamLiked: { count: number }
  liveStreamSubscribed: { count: number }
  liveStreamCommentCreated: { content: string; commenter: { email: string } }
}

test('two viewers of a live stream see the likes and comments of each other within a second', async () => {
  const stream = 'neon_parade-live'
  const watch = (who: Who) => {
    const client = createClient({
      url: `ws://${address}/local/graphql`,
      webSocketImpl: WebSocket,
      connectionParams: { authorization: bearer(who) },
    })
    const seen = { likes: 0, audience: 0, comments: [] as string[], errors: [] as unknown[] }
    const listen = (query: string, next: (data: LiveEvent) => void) =>
      client.subscribe(
        { query },
        {
          next: ({ data }) => next(data as LiveEvent),
          error: (error) => void seen.errors.push(error),
          complete: () => {},
        },
      )
    listen(
      `subscription { liveStreamLiked(id: "${stream}") { count } }`,
      ({ liveStreamLiked: { count } }) => {
        seen.likes = count
      },
    )
    listen(`subscription { liveStreamSubscribed(id: "${stream}") { count } }`, (data) => {
      seen.audience = data.liveStreamSubscribed.count
    })
    listen(
      `subscription { liveStreamCommentCreated(id: "${stream}") { content commenter { ... on User { email } } } }`,
      ({ liveStreamCommentCreated: { content, commenter } }) =>
        void seen.comments.push(`${commenter.email}: ${content}`),
    )
    return { client, seen }
  }
  const viewers = [watch('fan'), watch('newFan')]
  const seen = viewers.map((viewer) => viewer.seen)
  await expect.poll(() => seen.map(({ audience }) => audience), { timeout: 5000 }).toEqual([2, 2])
  const before = seen[0]!.likes

  const send = (who: Who, content: string) =>
    Promise.all([
      ask(who, `mutation { likeLiveStream(id: "${stream}") { likeCount } }`),
      ask(
        who,
        `mutation { createLiveStreamComment(id: "${stream}", inputs: { content: "${content}" }) { id } }`,
      ),
    ])
  await send('fan', 'わあ')
  await send('newFan', 'きれい')
  const comments = ['fan@example.com: わあ', 'new@example.com: きれい']
  const both = { likes: before + 2, audience: 2, comments, errors: [] }
  await expect.poll(() => seen, { timeout: 1000 }).toEqual([both, both])
  await Promise.all(viewers.map(({ client }) => client.dispose()))
})

const fact = {
  objectID: 'a',
  organizationId: 'o',
  isPublished: true,
  publishedAtTimestamp: 50,
  'review.status': 'accepted',
}

test.each([
  ['organizationId:o AND isPublished:true AND publishedAtTimestamp <= 50', true],
  ['isPublished:true AND publishedAtTimestamp <= 49', false],
  ['isPublished:true AND NOT objectID:a', false],
  ['review.status:accepted AND NOT isCollectionSales:true', true],
  ['organizationId:o AND objectID:b OR objectID:a', true],
  ['organizationId:x AND objectID:b OR objectID:a', false],
])('the filter %s', (filters, isFound) => {
  expect(matchesFilter(filters, fact)).toBe(isFound)
})
