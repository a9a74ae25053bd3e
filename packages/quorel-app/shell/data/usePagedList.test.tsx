import { ApolloLink, type DocumentNode, Observable, type TypedDocumentNode } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook, waitFor } from '@testing-library/react'
import { parse, print } from 'graphql'
import type { ReactNode } from 'react'
import { of } from 'rxjs'
import { expect, test } from 'vitest'
import { framePainted } from '#/shell/device/stillness'
import { loadIdentityIfNeeded } from '#/shell/session/loadIdentity'
import { createCache } from './cache'
import { buildClient } from './client'
import { dropEarlyQuery } from './earlyQuery'
import { usePagedList } from './usePagedList'

type Row = { id: string; title: string }
type List = {
  edges: { node: Row }[]
  pageInfo: { hasNextPage: boolean; endCursor: string }
}
type Data = { userCollections: List }
type Variables = { artistId: string; pageInput?: { limit?: number; cursor?: string } }

const selection = `userCollections(artistId: $artistId, pageInput: $pageInput) {
  edges { node { ... on Collection { id title formattedCreatedAt @client } } } pageInfo { hasNextPage endCursor } }`
const document = (name: string) =>
  parse(`query ${name}($artistId: ID, $pageInput: PageInputDate) { ${selection} }`) as TypedDocumentNode<
    Data,
    Variables
  >
const Main = document('Collections')
const Twin = document('FetchNewCollections')
// All searches share one stored list.
const Search = parse(
  print(document('Search')).replace(
    'userCollections(artistId: $artistId',
    'userCollections: artistItems(filters: { searchTerm: $artistId }',
  ),
) as typeof Main
const fragment: DocumentNode = parse('fragment Row on Collection { id title }')

/** A service with these rows, three to a page. */
function serve(rows: string[]) {
  const asked: string[] = []
  const service = { rows, asked, fails: false, delay: (_artistId: string) => 0 }
  const link = new ApolloLink(({ operationName, variables }) => {
    const { cursor, limit = 3 } = (variables as Variables).pageInput ?? {}
    asked.push([operationName, cursor].filter(Boolean).join(' '))
    return new Observable((observer) => {
      const answer = () => {
        if (service.fails) return observer.error(new Error('Failed to fetch'))
        const start = cursor ? service.rows.indexOf(cursor) + 1 : 0
        const page = service.rows.slice(start, start + limit)
        const edges = page.map((id) => ({
          __typename: 'Edge',
          node: { __typename: 'Collection', id, title: `${variables.artistId} ${id}` },
        }))
        const pageInfo = {
          __typename: 'PageInfo',
          hasNextPage: start + limit < service.rows.length,
          endCursor: page.at(-1),
        }
        observer.next({ data: { userCollections: { __typename: 'PageResult', edges, pageInfo } } })
        observer.complete()
      }
      setTimeout(answer, service.delay(variables.artistId))
    })
  })
  const client = buildClient(link, createCache())
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  const open = (
    options: {
      twin?: boolean
      inPlace?: boolean
      keep?: (row: Row) => boolean
      query?: typeof Main
      skip?: boolean
      onDraw?: (rows: Row[]) => void
    } = {},
  ) =>
    renderHook(
      ({ artistId, skip }: { artistId: string; skip?: boolean }) => {
        const view = usePagedList({
          skip,
          query: options.query ?? Main,
          variables: { artistId },
          list: (data) => data.userCollections,
          nextPage: (cursor) => ({ pageInput: { cursor } }),
          keep: options.keep,
          refresh: options.twin
            ? { query: Twin, variables: { artistId }, fields: [{ fieldName: 'userCollections', fragment }] }
            : options.inPlace
              ? 'inPlace'
              : undefined,
        })
        options.onDraw?.(view.items)
        return view
      },
      {
        wrapper,
        initialProps: { artistId: 'a', skip: options.skip } as { artistId: string; skip?: boolean },
      },
    )
  return { service, asked, client, open }
}

const ids = (view: { result: { current: { items: Row[] } } }) =>
  view.result.current.items.map(({ id }) => id).join('')

test('a list entered again shows all its pages and asks only for what is new', async () => {
  const { service, asked, open } = serve([...'bcdefghi'])
  const first = open({ twin: true })
  await waitFor(() => expect(ids(first)).toBe('bcd'))
  await act(() => first.result.current.fetchMore())
  await act(() => Promise.all([first.result.current.fetchMore(), first.result.current.fetchMore()]))
  await waitFor(() => expect(ids(first)).toBe('bcdefghi'))
  expect(asked).toEqual(['Collections', 'Collections d', 'Collections g'])
  first.unmount()

  asked.length = 0
  service.rows.unshift('a')
  // It may have to wait for the session.
  const again = open({ twin: true, skip: true })
  again.rerender({ artistId: 'a' })
  expect(ids(again)).toBe('bcdefghi')
  await waitFor(() => expect(ids(again)).toBe('abcdefghi'))
  expect(asked).toEqual(['FetchNewCollections'])
})

test('after a step back a list keeps its pages, and shows what is new', async () => {
  const { service, open } = serve([...'bcdefg'])
  const first = open()
  await waitFor(() => expect(ids(first)).toBe('bcd'))
  await act(() => first.result.current.fetchMore())
  first.unmount()
  service.rows = [...'abdefg']
  const again = open({ inPlace: true })
  expect(ids(again)).toBe('bcdefg')
  await waitFor(() => expect(ids(again)).toBe('abdefg'))
})

test('a list that is entered again asks anew, though its former news are on their way', async () => {
  const { service, asked, open } = serve([...'bcd'])
  const first = open()
  await waitFor(() => expect(ids(first)).toBe('bcd'))
  first.unmount()
  service.delay = () => 300
  for (const count of [2, 3]) {
    const again = open({ inPlace: true })
    await waitFor(() => expect(asked).toHaveLength(count))
    again.unmount()
  }
})

test.each([true, false])(
  'what its tab has just brought is not asked for again, another search and a return to it are (twin: %s)',
  async (twin) => {
    const { asked, client, open } = serve([...'bcd'])
    await loadIdentityIfNeeded()
    const variables = { artistId: 'a' }
    const { data } = await client.query({ query: Main, variables })
    const answer = Promise.resolve({ data: data as Data })
    const described = { operationName: 'Collections', variables: JSON.stringify(variables), token: null }
    window.earlyQuery = { ...described, answer, isStored: true }
    const view = open({ twin })
    dropEarlyQuery()
    expect(ids(view)).toBe('bcd')
    await act(framePainted)
    expect(asked).toEqual(['Collections'])
    for (const artistId of ['b', 'a']) {
      view.rerender({ artistId })
      await waitFor(() => expect(view.result.current.loading).toBe(false))
    }
    await waitFor(() => expect(asked).toHaveLength(3))
  },
)

const Both = parse(`query Both($a: PageInputDate, $b: PageInputDate) {
    a: userCollections(artistId: "a", pageInput: $a) { ...List } b: userCollections(artistId: "b", pageInput: $b) { ...List } }
    fragment List on PageResult { edges { node { ... on Collection { id } } } pageInfo { hasNextPage endCursor } }`)
const useList = (name: 'a' | 'b') =>
  usePagedList({
    query: Both as TypedDocumentNode<Record<'a' | 'b', List>>,
    variables: {},
    list: (data) => data[name],
    nextPage: (cursor) => ({ [name]: { cursor } }),
  })

test("a further page of one list leaves the query's other lists as they are", async () => {
  const pageAfter = (name: string, input?: { cursor: string }) => {
    const endCursor = `${input?.cursor ?? name}+`
    const edges = [{ __typename: 'Edge', node: { __typename: 'Collection', id: endCursor } }]
    return {
      __typename: 'PageResult',
      edges,
      pageInfo: { __typename: 'PageInfo', hasNextPage: true, endCursor },
    }
  }
  const link = new ApolloLink(({ variables: { a, b } }) =>
    of({ data: { a: pageAfter('a', a), b: pageAfter('b', b) } }),
  )
  const client = buildClient(link, createCache())
  const { result } = renderHook(() => [useList('a'), useList('b')], {
    wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider>,
  })
  const rows = () => result.current.map(({ items }) => items.map(({ id }) => id).join(' '))
  await waitFor(() => expect(rows()).toEqual(['a+', 'b+']))
  for (const list of [0, 1]) await act(() => result.current[list]!.fetchMore())
  await waitFor(() => expect(rows()).toEqual(['a+ a++', 'b+ b++']))
})

test('a list that drops rows asks on until enough are left', async () => {
  const { asked, open } = serve([...'abcdefghijklmnopqrstuvwxyz'])
  const view = open({ keep: ({ id }) => 'xyz'.includes(id) })
  await waitFor(() => expect(view.result.current.hasNextPage).toBe(true))
  await act(() => view.result.current.fetchMore())
  await waitFor(() => expect(ids(view)).toBe('xyz'))
  expect([asked.length, view.result.current.hasNextPage]).toEqual([9, false])
})

test('entered again, it shows what it had until it has as much again', async () => {
  const { service, open } = serve(['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j', 'k', 'l'])
  const keep = ({ id }: Row) => 'efgjk'.includes(id)
  const first = open({ keep })
  await waitFor(() => expect(first.result.current.loading).toBe(false))
  await act(() => first.result.current.fetchMore())
  expect(ids(first)).toBe('efgjk')
  first.unmount()

  service.rows = service.rows.filter((id) => id !== 'f')
  const seen = new Set<string>()
  const again = open({ keep, onDraw: (rows) => seen.add(rows.map(({ id }) => id).join('')) })
  await waitFor(() => expect(ids(again)).toBe('egjk'))
  expect([...seen]).toEqual(['efgjk', 'egjk'])
})

test('what is stored stays when the service fails; with nothing stored the list has failed', async () => {
  const { service, client, open } = serve([...'abc'])
  const first = open()
  await waitFor(() => expect(ids(first)).toBe('abc'))
  first.unmount()
  service.fails = true
  const again = open()
  await waitFor(() => expect(again.result.current.error).toBeDefined())
  expect([ids(again), again.result.current.failed]).toEqual(['abc', false])
  again.unmount()

  await client.clearStore()
  const empty = open()
  await waitFor(() => expect(empty.result.current.failed).toBe(true))
  // The list goes on asking like for any further page.
  expect(empty.result.current.hasNextPage).toBe(true)
  await act(() => empty.result.current.fetchMore().catch(() => {}))
  expect([ids(empty), empty.result.current.hasNextPage]).toEqual(['', true])
  service.fails = false
  await act(() => empty.result.current.fetchMore())
  expect([ids(empty), empty.result.current.failed, empty.result.current.hasNextPage]).toEqual([
    'abc',
    false,
    false,
  ])
})

test('a late answer to an earlier search does not replace the present one', async () => {
  const { service, open } = serve([...'abc'])
  service.delay = (term) => (term === 'slow' ? 50 : 0)
  const view = open({ query: Search })
  view.rerender({ artistId: 'slow' })
  view.rerender({ artistId: 'b' })
  await waitFor(() => expect(view.result.current.items[0]?.title).toBe('b a'))
  await act(() => new Promise((resolve) => setTimeout(resolve, 80)))
  expect(view.result.current.items[0]?.title).toBe('b a')
})

test('a late page of an earlier search does not join the present one, which goes on meanwhile', async () => {
  const { service, asked, open } = serve([...'abcdefghi'])
  const view = open({ query: Search })
  await waitFor(() => expect(ids(view)).toBe('abc'))
  service.delay = (term) => (term === 'a' ? 50 : 0)
  const late = view.result.current.fetchMore()
  view.rerender({ artistId: 'b' })
  await act(() => late)
  await waitFor(() => expect(view.result.current.items[0]?.title).toBe('b a'))
  await act(() => new Promise((resolve) => setTimeout(resolve, 80)))
  expect(ids(view)).toBe('abc')
  await act(() => view.result.current.fetchMore())
  expect(view.result.current.items.map(({ title }) => title[0]).join('')).toBe('bbbbbb')
  expect(asked).toEqual(['Search', 'Search c', 'Search', 'Search c'])
})
