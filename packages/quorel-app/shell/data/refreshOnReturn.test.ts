import { parse } from 'graphql'
import { expect, test } from 'vitest'
import { createCache } from './cache'
import { prependNewEdgesToCache, type RefreshedField } from './refreshOnReturn'

const fragment = parse('fragment Row on Collection { id title }')
const field: RefreshedField = { fieldName: 'userCollections', fragment }

const stored = (...ids: string[]) => ({
  edges: ids.map((id) => ({ __typename: 'Edge', node: { __ref: `Collection:${id}` } })),
  pageInfo: { hasNextPage: true, endCursor: 'old' },
})
const fresh = (hasNextPage: boolean, ...ids: string[]) => ({
  userCollections: {
    edges: ids.map((id) => ({ node: { __typename: 'Collection', id, title: 'fresh' } })),
    pageInfo: { hasNextPage, endCursor: 'new' },
  },
})

/** What the stored lists hold after a twin's answer: their ids and where they go on. */
function refresh(
  lists: object,
  data: object,
  variables: Record<string, unknown>,
  changes?: Partial<RefreshedField>,
) {
  const cache = createCache()
  cache.restore({ ROOT_QUERY: { __typename: 'Query', ...lists } })
  prependNewEdgesToCache(cache, data, { variables, fields: [{ ...field, ...changes }] })
  const { __typename, ...results } = cache.extract().ROOT_QUERY ?? {}
  return Object.values(results as Record<string, ReturnType<typeof stored>>).map(
    ({ edges, pageInfo }) =>
      `${edges.map(({ node }) => node.__ref.split(':')[1]).join('')} ${pageInfo.endCursor}`,
  )
}

const lists = {
  'userCollections:{"artistId":"a"}': stored('b', 'c', 'd'),
  'userCollections:{"artistId":"other"}': stored('x'),
}
const variables = { artistId: 'a', pageInput: { limit: 2 } }

test('new entries stand first, once, and the list goes on where it had ended', () => {
  expect(refresh(lists, fresh(true, 'a', 'c'), variables)).toEqual(['acbd old', 'x old'])
  const { edges, pageInfo } = fresh(true, 'a', 'c').userCollections
  const withGap = { userCollections: { edges: [{ node: null }, ...edges], pageInfo } }
  expect(refresh(lists, withGap, variables)).toEqual(['acbd old', 'x old'])
})

test('when more than a page is new, the fresh page takes the place of the list', () => {
  expect(refresh(lists, fresh(true, 'y', 'z'), variables)).toEqual(['yz new', 'x old'])
  expect(refresh(lists, fresh(false, 'y', 'z'), variables)).toEqual(['yzbcd old', 'x old'])
})

test('an answer without the list changes nothing, and no list is created', () => {
  expect(refresh(lists, { userCollections: null }, variables)).toEqual(['bcd old', 'x old'])
  expect(refresh({}, fresh(true, 'a'), variables)).toEqual([])
})

test('the first entries show in a list for which the service had null', () => {
  const cache = createCache()
  cache.restore({ ROOT_QUERY: { __typename: 'Query', 'userCollections:{}': null as never } })
  const refreshWith = (userCollections: object | null) =>
    prependNewEdgesToCache(cache, { userCollections }, { variables: {}, fields: [field] })
  const query = parse(
    '{ userCollections { ... on PageResult { edges { node { ... on Collection { id } } } pageInfo { hasNextPage } } } }',
  )
  refreshWith(null)
  expect(cache.readQuery({ query })).toEqual({ userCollections: null })
  refreshWith({ __typename: 'PageResult', ...fresh(false, 'a').userCollections })
  expect(cache.readQuery({ query })).toMatchObject({
    userCollections: { edges: [{ node: { id: 'a' } }], pageInfo: { hasNextPage: false } },
  })
})

test('named arguments mean one list alone, not those that share some of them', () => {
  const orders = {
    'userCollections:{}': stored('b'),
    'userCollections:{"userId":"u"}': stored('b'),
    'userCollections:{"userId":null}': stored('b'),
  }
  const all = { userId: 'u', orderBy: 'desc' }
  expect(refresh(orders, fresh(false, 'a'), all)).toEqual(['ab old', 'ab old', 'b old'])
  expect(refresh(orders, fresh(false, 'a'), all, { listArguments: {} })).toEqual([
    'ab old',
    'b old',
    'ab old',
  ])
})

test('a new entry has its cursor: a screen that reads it would find the whole list missing', () => {
  const cache = createCache()
  cache.restore({ ROOT_QUERY: { __typename: 'Query', 'userCollections:{}': stored('b') } })
  const { userCollections } = fresh(true, 'y', 'z', 'b')
  const edges = userCollections.edges.map((edge) => ({ ...edge, cursor: `at ${edge.node.id}` }))
  const data = { userCollections: { ...userCollections, edges } }
  prependNewEdgesToCache(cache, data, { variables: {}, fields: [field] })
  const query = parse('{ userCollections { edges { cursor } } }')
  expect(cache.readQuery({ query })).toMatchObject({
    userCollections: { edges: [{ cursor: 'at y' }, { cursor: 'at z' }, { cursor: 'new' }] },
  })
})
