import { parse } from 'graphql'
import { expect, test } from 'vitest'
import { createCache } from './cache'

type Objects = Record<string, Record<string, unknown>>
type Ref = { __ref: string }

const ref = (id: string): Ref => ({ __ref: id })
const list = (...ids: string[]) => ({ edges: ids.map((id) => ({ node: ref(id) })) })
const objects = (...ids: string[]): Objects =>
  Object.fromEntries(
    ids.map((key) => {
      const [__typename, id] = key.split(':')
      return [key, { __typename, id }]
    }),
  )

/** Writes the answer of a mutation into a cache that holds `stored`, and gives what it holds then. */
function answer(
  stored: Objects,
  mutation: string,
  data: object | null,
  variables: Record<string, unknown> = {},
) {
  const cache = createCache()
  cache.restore({
    // Something on screen refers to each of them.
    ROOT_QUERY: {
      __typename: 'Query',
      user: ref('User:me'),
      shown: Object.keys(stored).map(ref),
      ...stored.ROOT_QUERY,
    },
    'User:me': { __typename: 'User', id: 'me', ...stored['User:me'] },
    ...Object.fromEntries(Object.entries(stored).filter(([id]) => id !== 'ROOT_QUERY' && id !== 'User:me')),
  })
  const [field = ''] = mutation.split(/\W/)
  cache.write({
    dataId: 'ROOT_MUTATION',
    query: parse(`mutation { ${mutation} }`),
    variables,
    result: { [field]: data },
  })
  const result = cache.extract() as Objects
  const ids = (value: unknown) =>
    (value as ReturnType<typeof list> | undefined)?.edges.map(({ node }) => node.__ref?.split(':')[1] ?? node)
  return { result, ids, root: result.ROOT_QUERY ?? {} }
}

const balance = (points: number): Objects => ({
  ROOT_QUERY: { prepaidPointBalance: ref('PrepaidPointBalance:p') },
  'PrepaidPointBalance:p': { __typename: 'PrepaidPointBalance', prepaidPointId: 'p', balance: points },
})

test.each([
  [
    'a ticket for 300',
    'purchaseGachaTicketByPoint(gachaTicketId: "t", inputs: { count: 1, point: 300 }) { count }',
    { count: 1 },
    700,
  ],
  [
    'a charge',
    'chargePrepaidPoint(inputs: {}) { id prepaidPointBalance }',
    { id: '1', prepaidPointBalance: 1500 },
    1500,
  ],
  [
    'an item paid in points',
    'purchaseItemImmediately(inputs: { price: 200 }) { id paymentType }',
    { id: '1', paymentType: 'prepaid_point' },
    800,
  ],
  [
    'an order with lines, which is counted once,',
    'purchaseItemImmediately(inputs: { price: 200 }) { id paymentType items { item { id } } }',
    {
      __typename: 'UserCartTransactionOrder',
      id: '1',
      paymentType: 'prepaid_point',
      items: [{ __typename: 'UserCartTransactionOrderItem', item: { __typename: 'Item', id: 'a' } }],
    },
    800,
  ],
  [
    'an item paid by card',
    'purchaseItemImmediately(inputs: { price: 200 }) { id paymentType }',
    { id: '1', paymentType: 'cash' },
    1000,
  ],
  ['a tip', 'createLiveStreamComment(id: "s", inputs: { tip: { points: 50 } }) { id }', { id: '1' }, 950],
  ['a refused charge', 'chargePrepaidPoint(inputs: {}) { id prepaidPointBalance }', null, 1000],
])('%s leaves the balance at the right number', (_, mutation, data, expected) => {
  const typed = data && { __typename: 'Answer', ...data }
  expect(answer(balance(1000), mutation, typed).result['PrepaidPointBalance:p']?.balance).toBe(expected)
  expect(answer({}, mutation, typed).root).not.toHaveProperty('prepaidPointBalance')
})

test.each([
  [
    'buys their first',
    'chargePrepaidPoint(inputs: {}) { id prepaidPointBalance }',
    { prepaidPointBalance: 500 },
    500,
  ],
  [
    'spends what came elsewhere',
    'createLiveStreamComment(id: "s", inputs: { tip: { points: 50 } }) { id }',
    {},
    0,
  ],
])('whoever never had points has a balance once they %s', (_, mutation, data, expected) => {
  const typed = { __typename: 'Answer', id: '1', ...data }
  const { root } = answer({ ROOT_QUERY: { prepaidPointBalance: null } } as never, mutation, typed)
  expect(root.prepaidPointBalance).toMatchObject({ balance: expected })
})

const bonus = {
  type: 'gachaTicket',
  metadata: { count: 3, gachaTicket: { __typename: 'GachaTicket', id: 't' } },
}

test.each([
  [
    'bought',
    'purchaseGachaTicketByPoint(gachaTicketId: "t", inputs: { count: 3, point: 1 }) { count }',
    { __typename: 'GachaTicketPurchase', count: 3 },
  ],
  [
    'won with a login bonus',
    'obtainLoginBonus(inputs: {}) { loginBonusUser { obtainedBonuses { type metadata { count gachaTicket { id } } } } }',
    { __typename: 'LoginBonus', loginBonusUser: { obtainedBonuses: [bonus, bonus] } },
  ],
])('only the tickets of the kind %s grow', (_, mutation, data) => {
  const tickets = {
    'gachaTicket({"id":"t"})': { __typename: 'UserGachaTicket', available: 2 },
    'gachaTicket({"id":"other"})': { __typename: 'UserGachaTicket', available: 5 },
  }
  const { result } = answer({ 'User:me': tickets }, mutation, data)
  expect(
    Object.values(result['User:me'] ?? {}).flatMap(
      (value) => (value as { available?: number }).available ?? [],
    ),
  ).toEqual([5, 5])
})

const item = {
  ...objects('Comment:a', 'Comment:b'),
  'Item:i': { __typename: 'Item', id: 'i', commentCount: 2, comments: list('Comment:a', 'Comment:b') },
}
const comment = (id: string, more = {}) => ({ __typename: 'Comment', id, parentComment: null, ...more })

test('a comment joins its item, a reply the comment that it answers', () => {
  const mutation = 'createItemComment(id: "i", inputs: $inputs) { id }'
  const posted = answer(item, mutation, comment('new'), { inputs: {} })
  expect([posted.result['Item:i']?.commentCount, posted.ids(posted.result['Item:i']?.comments)]).toEqual([
    3,
    ['new', 'a', 'b'],
  ])

  const stored = { ...item, 'Comment:a': { __typename: 'Comment', id: 'a', replyCount: 0, replies: list() } }
  const replied = answer(stored, mutation, comment('new'), { inputs: { replyToId: 'a' } }).result
  expect([replied['Item:i']?.commentCount, replied['Comment:a']?.replyCount]).toEqual([2, 1])
})

test('a deleted comment leaves its item and the cache', () => {
  const mutation = 'deleteItemComment(id: "i", commentId: "a") { id parentComment { id } }'
  const { result, ids } = answer(item, mutation, comment('a'))
  expect([result['Item:i']?.commentCount, ids(result['Item:i']?.comments), result['Comment:a']]).toEqual([
    1,
    ['b'],
    undefined,
  ])
})

test('a thread knows its latest comment and who has written after a deletion', () => {
  const by = (id: string, user: string) => ({ __typename: 'Comment', id, commenter: ref(user) })
  const thread = (...ids: string[]): Objects => ({
    ...objects('User:one', 'User:two'),
    'Comment:a': by('a', 'User:one'),
    'Comment:b': by('b', 'User:two'),
    'Comment:c': by('c', 'User:one'),
    'ArtistThreadChannel:t': {
      __typename: 'ArtistThreadChannel',
      id: 't',
      commentCount: ids.length,
      comments: list(...ids),
      latestComment: ref(ids[0]!),
      commentUsers: [ref('User:one'), ref('User:two')],
    },
  })
  const remove = (id: string, ...ids: string[]) =>
    answer(
      thread(...ids),
      `deleteArtistThreadComment(id: "t", commentId: "${id}") { id parentComment { id } }`,
      comment(id),
    ).result['ArtistThreadChannel:t']
  expect(remove('a', 'Comment:a', 'Comment:b', 'Comment:c')).toMatchObject({
    commentCount: 2,
    latestComment: ref('Comment:b'),
    commentUsers: [ref('User:one'), ref('User:two')],
  })
  expect(remove('b', 'Comment:b')).toMatchObject({
    commentCount: 0,
    latestComment: null,
    commentUsers: [ref('User:one')],
  })
})

test('a new object enters only the lists that it belongs to', () => {
  const stored: Objects = {
    'Artist:a': {
      __typename: 'Artist',
      id: 'a',
      'posts:{}': list(),
      'posts:{"resourceType":"image"}': list(),
      'posts:{"resourceTypes":["video"]}': list(),
      'posts:{"status":["scheduled"]}': list(),
    },
    ROOT_QUERY: {
      'artistThreadChannels:{"inputs":{"artistId":"a"}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"a","options":{"filter":"event"}}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"a","options":{"filter":"request"}}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"b"}}': list(),
    },
  }
  const lengths = (object: object | undefined, name: string) =>
    Object.entries(object ?? {}).flatMap(([key, value]) => (key.startsWith(name) ? value.edges.length : []))
  const post = { __typename: 'Post', id: 'p', artistId: 'a', resourceType: 'image', status: 'published' }
  const posted = answer(stored, 'createPost(inputs: {}) { id artistId resourceType status }', post)
  expect(lengths(posted.result['Artist:a'], 'posts')).toEqual([1, 1, 0, 0])

  const thread = { __typename: 'ArtistThreadChannel', id: 't', category: 'event' }
  const open = (status: string) =>
    lengths(
      answer(stored, 'createArtistThreadChannel(inputs: $inputs) { id category }', thread, {
        inputs: { artistId: 'a', status },
      }).root,
      'artistThreadChannels',
    )
  expect(open('published')).toEqual([1, 1, 0, 0])
  expect(open('draft')).toEqual([0, 0, 0, 0])
})

test('an answered trade moves to the lists of its new status, one that shows both keeps it', () => {
  const candidate = { __typename: 'TradeCandidate', id: 'c', tradeNegotiation: ref('TradeNegotiation:t') }
  const stored: Objects = {
    ...objects('TradeNegotiation:t'),
    'TradeCandidate:c': candidate,
    ROOT_QUERY: {
      'tradeMyCandidates:{"status":["in_progress"]}': list('TradeCandidate:c'),
      'tradeMyCandidates:{"status":["in_progress","accepted"]}': list('TradeCandidate:c'),
      'tradeMyCandidates:{"status":["accepted"]}': list(),
      'tradeMyCandidates:{"status":["accepted"],"artistId":"other"}': list(),
      'tradeMyCandidates:{"status":["rejected"]}': list(),
    },
  }
  const trade = { __typename: 'TradeNegotiation', id: 't' }
  const { root } = answer(stored, 'acceptTradeRequest(inputs: {}) { id }', trade)
  const lists = Object.entries(root).filter(([key]) => key.startsWith('tradeMyCandidates'))
  expect(lists.map(([, value]) => (value as ReturnType<typeof list>).edges.length)).toEqual([0, 1, 1, 0, 0])
})

test('an item taken out of its collection forgets it', () => {
  const stored: Objects = {
    ...objects('CollectionItem:i'),
    'Item:i': { __typename: 'Item', id: 'i', collection: ref('Collection:c') },
    'Collection:c': {
      __typename: 'Collection',
      id: 'c',
      itemCount: 1,
      collectionItems: list('CollectionItem:i'),
    },
  }
  const removed = { __typename: 'CollectionItem', id: 'i' }
  const { result, ids } = answer(
    stored,
    'removeItemFromCollection(collectionId: "c", itemId: "i") { id }',
    removed,
  )
  expect([
    result['Item:i']?.collection,
    result['Collection:c']?.itemCount,
    ids(result['Collection:c']?.collectionItems),
  ]).toEqual([null, 0, []])
})

test.each([
  ['applyPreSaleLottery', '60_canceled', '30_waiting_lottery'],
  ['payPreSaleLottery', '20_waiting_payment', '11_win_paid'],
])('an application has its new status after %s, whatever the answer says of it', (field, before, after) => {
  const applicant = (id: string) => ({ __typename: 'PreSaleLotteryApplicant', id, status: before })
  const [mine, other] = ['a', 'b'].map((sale) => `preSaleLotteryApplicant({"preSaleId":"${sale}"})`) as [
    string,
    string,
  ]
  const stored = {
    ROOT_QUERY: { [mine]: ref('PreSaleLotteryApplicant:1'), [other]: ref('PreSaleLotteryApplicant:2') },
    'PreSaleLotteryApplicant:1': applicant('1'),
    'PreSaleLotteryApplicant:2': applicant('2'),
  }
  const mutation = `${field}(inputs: { preSaleId: "a" }) { id }`
  const { result, root } = answer(stored, mutation, { __typename: 'Answer', id: '1' })
  const statusIn = (key: string) => {
    const value = root[key] as Ref & { status?: string }
    return (result[value.__ref] ?? value).status
  }
  expect([statusIn(mine), statusIn(other)]).toEqual([after, before])
})

test('a new item enters only the lists that it fits', () => {
  const keys = [
    {},
    { type: 'audio' },
    { searchTerm: 'song' },
    { type: 'video' },
    { searchTerm: 'film' },
    { isPublished: true },
  ].map((filters) => `artistItems:${JSON.stringify({ filters })}`)
  const { root, ids } = answer(
    { ROOT_QUERY: Object.fromEntries(keys.map((key) => [key, list()])) },
    'createAcceptedItem(inputs: { type: audio, title: "New Song" }) { __typename id }',
    { __typename: 'Item', id: 'new' },
  )
  expect(keys.map((key) => ids(root[key])?.length)).toEqual([1, 1, 1, 0, 0, 0])
})

test('the sum of used tickets follows each mark, and a day’s mark only once the service has counted it', () => {
  const door = { 'Item:i': { __typename: 'Item', id: 'i', usedNumber: 25 } }
  const mark = (mutation: string, more = {}) =>
    answer(door, `${mutation}(inputs: $inputs) { id }`, [{ __typename: 'ItemSerial', id: 's' }], {
      inputs: { items: [{ itemId: 'i', serialIds: ['s'], ...more }] },
    }).result['Item:i']?.usedNumber
  expect(mark('artistUseTickets')).toBe(26)
  expect(mark('artistUnuseTickets')).toBe(24)
  expect(mark('artistUseTickets', { throughTicketName: '1日目' })).toBe(25)
})
