import { act, renderHook, waitFor } from '@testing-library/react'
import { describe, expect, test, vi } from 'vitest'
import type { SearchClient, SearchRequest } from './searchClient'
import { indexNamesOf, searchFilters } from './searchRecords'
import { useHostedSearch } from './useHostedSearch'

test.each([
  ['development', 'dev_items'],
  ['staging', 'stg_items'],
  ['production', 'prod_items'],
])('the indexes of %s start with its prefix', (environment, name) => {
  expect(indexNamesOf(environment).items).toBe(name)
})

describe('filters', () => {
  const { organizationId, topDisplayArtists, itemStoreArtist } = searchFilters

  test('featured artists stay within the organization', () => {
    expect(topDisplayArtists([])).toBe(organizationId)
    expect(topDisplayArtists(['a', 'b'])).toBe(`${organizationId} AND objectID:a OR objectID:b`)
  })

  const onSale =
    'issuedByArtistId:x AND isPublished:true AND salesStatus:active AND review.status:accepted AND publishedAtTimestamp <= 5'
  test.each([
    [itemStoreArtist('x', 5), `${onSale} AND NOT isCollectionSales:true`],
    [itemStoreArtist('x', 5, 'y'), `${onSale} AND NOT objectID:y AND NOT isCollectionSales:true`],
    [itemStoreArtist('x', 5, undefined, true), onSale],
    [itemStoreArtist('x OR isPublished:false', 5), null],
    [itemStoreArtist('x', 5, 'y OR z'), null],
  ])('%s', (filter, expected) => {
    expect(filter).toBe(expected)
  })
})

describe('useHostedSearch', () => {
  const records = Array.from({ length: 5 }, (_, index) => ({ objectID: `${index}`, name: `n${index}` }))

  /** Answers when the test says so, in any order. */
  function createClient() {
    const waiting: (() => void)[] = []
    const search = vi.fn(
      ({ page = 0, hitsPerPage = 2, query = '' }: SearchRequest, pages = 1) =>
        new Promise((resolve) => {
          const found = records.filter(({ name }) => name.includes(query))
          const hits = found.slice(page * hitsPerPage, (page + pages) * hitsPerPage)
          waiting.push(() => resolve({ hits, page, total: found.length }))
        }),
    )
    const answer = (index = 0) => act(async () => waiting.splice(index, 1)[0]?.())
    return { client: { search } as unknown as SearchClient, search, answer }
  }

  const show = (client: SearchClient, indexName: string, filters: string | null = 'f') =>
    renderHook(({ query }) => useHostedSearch(client, { indexName, query, filters, hitsPerPage: 2 }), {
      initialProps: { query: '' },
    })
  const ids = ({ items }: { items: { id: string }[] }) => items.map(({ id }) => id).join('')

  test('pages follow each other, and all of them are there on return', async () => {
    const { client, search, answer } = createClient()
    const first = show(client, 'pages')
    expect(first.result.current.loading).toBe(true)
    await answer()
    expect(ids(first.result.current)).toBe('01')
    void first.result.current.fetchMore()
    await answer()
    expect(ids(first.result.current)).toBe('0123')
    first.unmount()

    const second = show(client, 'pages')
    expect(ids(second.result.current)).toBe('0123')
    expect(search.mock.lastCall![0]).toMatchObject({ page: 0, hitsPerPage: 4 })
    await answer()
    void second.result.current.fetchMore()
    await answer()
    expect(ids(second.result.current)).toBe('01234')
    expect(second.result.current.hasNextPage).toBe(false)
  })

  test('a further page is told of when it comes into view, also on return', async () => {
    const { client, answer } = createClient()
    const told: string[] = []
    const open = () =>
      renderHook(() =>
        useHostedSearch(client, {
          indexName: 'told',
          hitsPerPage: 2,
          onCompleted: (items, { page }) => told.push(`${page}: ${ids({ items })}`),
        }),
      )
    const first = open()
    await answer()
    for (const _ of [2, 3]) {
      void first.result.current.fetchMore()
      await answer()
    }
    expect(told).toEqual(['1: 01'])
    for (const id of ['2', '2']) first.result.current.paging.onSeen(id)
    expect(told.splice(0)).toEqual(['1: 01', '2: 23'])
    first.unmount()

    const second = open()
    await answer()
    expect(told).toEqual(['1: 0123'])
    second.result.current.paging.onSeen('4')
    expect(told[1]).toBe('3: 4')
  })

  test('a list that reads on gets all the pages it wants at once, and tells of each as it comes into view', async () => {
    const { client, search, answer } = createClient()
    const told: string[] = []
    const { result } = renderHook(() =>
      useHostedSearch(client, {
        indexName: 'reading on',
        hitsPerPage: 2,
        onCompleted: (items, { page }) => told.push(`${page}: ${ids({ items })}`),
      }),
    )
    await answer()
    void result.current.paging.onFetchMore(80)
    await answer()
    expect(search).toHaveBeenCalledTimes(2)
    expect([ids(result.current), result.current.hasNextPage]).toEqual(['01234', false])
    for (const id of ['2', '4']) result.current.paging.onSeen(id)
    expect(told).toEqual(['1: 01', '2: 23', '3: 4'])
  })

  test('a page that repeats what was there before is followed by the next, and an empty one by none', async () => {
    const pages = ['01', '01', '23', '']
    const search = async ({ page = 0 }) => ({
      hits: [...pages[page]!].map((objectID) => ({ objectID })),
      page,
      total: 99,
    })
    const { result } = show({ search } as unknown as SearchClient, 'moving')
    const seen: unknown[] = []
    for (const page of pages.keys()) {
      await act(async () => void (page && (await result.current.fetchMore())))
      seen.push([ids(result.current), result.current.hasNextPage])
    }
    expect(seen).toEqual([
      ['01', true],
      ['01', true],
      ['0123', true],
      ['0123', false],
    ])
  })

  test('a page that is asked for before the former one is drawn is the next one', async () => {
    const { client, search, answer } = createClient()
    const { result } = show(client, 'quick')
    await answer()
    const { fetchMore } = result.current
    for (const _ of [1, 2]) {
      void fetchMore()
      await answer()
    }
    expect(search.mock.calls.map(([{ page }]) => page)).toEqual([0, 1, 2])
    expect(ids(result.current)).toBe('01234')
  })

  test('on return, a further page waits for the hits that are brought up to date: neither drops the other', async () => {
    const { client, search, answer } = createClient()
    const first = show(client, 'returning')
    await answer()
    first.unmount()
    const { result } = show(client, 'returning')
    void result.current.fetchMore()
    expect(search).toHaveBeenCalledTimes(2)
    await answer()
    expect(search.mock.lastCall![0]).toMatchObject({ page: 1 })
    await answer()
    expect(ids(result.current)).toBe('0123')
  })

  test('another search goes on while a page of the former one is on its way, and never sees it', async () => {
    const { client, answer } = createClient()
    const { result, rerender } = show(client, 'sorted')
    await answer()
    const page = result.current.fetchMore()
    rerender({ query: 'n' })
    await page
    await answer(1)
    void result.current.fetchMore()
    await answer(1)
    expect(ids(result.current)).toBe('0123')
    await answer()
    expect(ids(result.current)).toBe('0123')
  })

  test('a search that waits has not come up empty', () => {
    const { client, search } = createClient()
    const { result } = renderHook(() => useHostedSearch(client, { indexName: 'later', skip: true }))
    expect(result.current.loading).toBe(true)
    expect(search).not.toHaveBeenCalled()
  })

  test('a late answer to an older text changes nothing', async () => {
    const { client, answer } = createClient()
    const { result, rerender } = show(client, 'typing')
    await answer()
    rerender({ query: 'n1' })
    rerender({ query: 'n2' })
    expect(ids(result.current)).toBe('01')
    await answer(1)
    expect(ids(result.current)).toBe('2')
    await answer()
    expect(ids(result.current)).toBe('2')
  })

  test('without a filter nothing is asked; a failure shows no hits until the connection is back', async () => {
    const search = vi.fn(async (): Promise<unknown> => Promise.reject(new Error('gone')))
    const client = { search } as unknown as SearchClient
    expect(show(client, 'none', null).result.current).toMatchObject({ items: [], loading: false })
    expect(search).not.toHaveBeenCalled()
    const { result } = show(client, 'failing')
    await waitFor(() => expect(result.current.loading).toBe(false))
    expect(result.current).toMatchObject({ items: [], failed: true, hasNextPage: false })
    expect(search).toHaveBeenCalledTimes(1)

    search.mockResolvedValue({ hits: records.slice(0, 1), page: 0, total: 1 })
    act(() => void dispatchEvent(new Event('online')))
    await waitFor(() => expect(ids(result.current)).toBe('0'))
  })
})
