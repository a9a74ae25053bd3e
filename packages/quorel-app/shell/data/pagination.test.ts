import { gql } from '@apollo/client'
import { expect, test } from 'vitest'
import { createCache } from './cache'
import { mergePages, parseStoreFieldArgs, renewStart, type StoredList } from './pagination'

const page = (ids: string, endCursor: string, hasNextPage = true): StoredList => ({
  edges: [...ids].map((id) => ({ node: { __ref: id } })),
  pageInfo: { endCursor, hasNextPage },
})
const ids = (list?: StoredList | null) =>
  list?.edges?.map((edge) => (edge.node as { __ref: string }).__ref).join('')

const stored = mergePages(mergePages(undefined, page('abc', 'c')) ?? undefined, page('def', 'f'), 'c')

test.each([
  ['a further page follows the list', page('ghi', 'i', false), 'f', 'abcdefghi', 'i'],
  ['entries that a refresh has brought come once', page('efg', 'g'), 'f', 'abcdefg', 'g'],
  ['an entry that the page repeats comes once', page('ggh', 'h'), 'f', 'abcdefgh', 'h'],
  ['a page asked again replaces itself and what follows', page('dex', 'x'), 'c', 'abcdex', 'x'],
  ['the first page replaces everything', page('zab', 'b'), undefined, 'zab', 'b'],
  ['a page behind an entry that is gone leaves no gap', page('pqr', 'r'), 'o', 'abcdef', 'f'],
  ['a further page without a list takes nothing away', null, 'f', 'abcdef', 'f'],
  ['a list that the service has null for is empty', null, undefined, undefined, undefined],
])('%s', (_, incoming, cursor, result, endCursor) => {
  const merged = mergePages(stored as StoredList, incoming, cursor)
  expect([ids(merged), merged?.pageInfo?.endCursor]).toEqual([result, endCursor])
})

test('the end cursor is enough to go on when its entry has left the list', () => {
  const withoutLast = { ...stored, edges: stored?.edges?.slice(0, 4) }
  expect(ids(mergePages(withoutLast, page('gh', 'h'), 'f'))).toBe('abcdgh')
})

test('entries without an identity that a refresh has brought come once too', () => {
  const trades = (...ids: string[]) =>
    ids.map((id) => ({ node: { __typename: 'TradeCandidate', tradeNegotiation: { __ref: id } } }))
  const renewed = { edges: trades('a', 'b', 'c'), pageInfo: { endCursor: 'b', hasNextPage: true } }
  const merged = mergePages(renewed, { edges: trades('c', 'd'), pageInfo: { endCursor: 'd' } }, 'b')
  expect(merged?.edges?.length).toBe(4)
})

test.each([
  ['what is new comes first, and the rest stays', page('zab', 'b'), 'zabcdef', 'f'],
  ['an entry that is gone leaves', page('bc', 'c'), 'bcdef', 'f'],
  ['with more news than it shows, the rest would leave a gap', page('xyz', 'z'), 'xyz', 'z'],
  ['a list that has become short is short', page('ab', 'b', false), 'ab', 'b'],
])('an overview renews the start of a list: %s', (_, incoming, result, endCursor) => {
  const renewed = renewStart(stored as StoredList, incoming)
  expect([ids(renewed), renewed?.pageInfo?.endCursor]).toEqual([result, endCursor])
})

test('an overview of the first places leaves a ranking the others', () => {
  const places = (users: string, hasNextPage: boolean) => ({
    edges: [...users].map((id) => ({ node: { __typename: 'RankingUser', user: { __ref: id } } })),
    pageInfo: { hasNextPage },
  })
  expect(renewStart(places('abcd', false), places('ab', true))?.edges?.length).toBe(4)
})

test('the stored key tells which list it is', () => {
  expect(parseStoreFieldArgs('tradeMyCandidates:{"status":["in_progress"]}')).toEqual({
    status: ['in_progress'],
  })
  expect(parseStoreFieldArgs('gachaTicket({"id":"a:b"})')).toEqual({ id: 'a:b' })
  expect(parseStoreFieldArgs('feeds')).toBeUndefined()
})

test('lists with other arguments are kept apart, and a removed object leaves them all', () => {
  const cache = createCache()
  const query = gql`
    query ($artistId: ID, $pageInput: PageInputDate) {
      userCollections(artistId: $artistId, pageInput: $pageInput) { edges { node { id } } }
    }
  `
  const write = (artistId: string, ...nodes: string[]) =>
    cache.writeQuery({
      query,
      variables: { artistId, pageInput: { limit: 9 } },
      data: { userCollections: { edges: nodes.map((id) => ({ node: { __typename: 'Collection', id } })) } },
    })
  const read = (artistId: string) =>
    cache
      .readQuery<{ userCollections: { edges: { node: { id: string } }[] } }>({
        query,
        variables: { artistId },
      })
      ?.userCollections.edges.map(({ node }) => node.id)
  write('one', 'a', 'b')
  write('two', 'b', 'c')
  expect([read('one'), read('two')]).toEqual([
    ['a', 'b'],
    ['b', 'c'],
  ])
  cache.evict({ id: 'Collection:b' })
  expect([read('one'), read('two')]).toEqual([['a'], ['c']])
})

test.each([
  ['event', 'Event', 'eventCollections', 'filter: published'],
  ['collection', 'Collection', 'collectionItems', 'publishedOnly: true'],
])('%s: what is published is not mixed up with all of it', (root, __typename, field, onlyPublished) => {
  const cache = createCache()
  const [whole, published] = ['', onlyPublished].map((filter) =>
    gql(`{ ${root}(id: "1") { id ${field}(pageInput: {} ${filter}) { edges { node { id } } } } }`),
  )
  const answer = (...nodes: string[]) => ({
    [root]: { __typename, id: '1', [field]: { edges: nodes.map((id) => ({ node: { id } })) } },
  })
  cache.writeQuery({ query: published!, data: answer('shown') })
  cache.writeQuery({ query: whole!, data: answer('hidden', 'shown') })
  expect(cache.readQuery({ query: published! })).toMatchObject(answer('shown'))
})
