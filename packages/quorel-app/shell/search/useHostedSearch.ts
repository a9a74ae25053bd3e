import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react'
import { endOf } from '../device/endOf'
import { atNextChance, growingPause } from '../device/onReconnect'
import type { SearchClient, SearchRequest } from './searchClient'

/** A hit under the name that every other record has for its id. */
type Found<Hit> = Omit<Hit, 'objectID'> & { id: string }

type HostedSearchOptions<Hit> = Omit<SearchRequest, 'filters' | 'page'> & {
  /** Null finds nothing. */
  filters?: string | null
  /** Waits, with everything else prepared. */
  skip?: boolean
  /** Runs for the first page of hits, and for each further one as it comes into view; `page` counts from 1. */
  onCompleted?: (items: Found<Hit>[], result: { page: number }) => void
}

/** `reached` counts the hits of the pages that have come: some of them may have been there before. */
type Results = {
  place: string
  query: string
  items: Found<object>[]
  reached: number
  total: number
  /** Pages that nobody has scrolled to, by their first hit. */
  unseen: Map<string, { items: Found<object>[]; page: number }>
}

interface Asked {
  page?: number
  size?: number
  pages?: number
  former?: Results
}

interface Search {
  /** Ends when another search takes its place, or when the screen is left. */
  signal: AbortSignal
  /** What is on its way. */
  answer?: Promise<unknown>
}

// What was found last is there at once when its screen is entered again.
const seen = new Map<string, Results>()
const seenAtMost = 30

function remember(results: Results) {
  const key = results.place + results.query
  seen.delete(key)
  seen.set(key, results)
  if (seen.size > seenAtMost) seen.delete(seen.keys().next().value!)
}

const isSameList = (one: Results, other: Results) =>
  JSON.stringify([one.total, one.items]) === JSON.stringify([other.total, other.items])

function append(known: Found<object>[], more: Found<object>[]) {
  const ids = new Set(known.map(({ id }) => id))
  return [...known, ...more.filter(({ id }) => !ids.has(id))]
}

/**
 * The hits of a search, page after page, ready for `InfiniteList`:
 * `useHostedSearch<ArtistHit>(client, { indexName: searchIndexNames.organizationArtists, filters })`
 */
export function useHostedSearch<Hit>(client: SearchClient, options: HostedSearchOptions<Hit>) {
  const { indexName, query = '', filters, hitsPerPage = 20, skip, onCompleted } = options
  const isIdle = skip || filters === null
  // The time at which a screen was opened differs from visit to visit.
  const place = JSON.stringify([indexName, hitsPerPage, filters?.replace(/<= \d+/, '')])
  const [last, setLast] = useState(() => seen.get(place + query))
  const newest = useRef<Results>(undefined)
  const [failed, setFailed] = useState<{ search: string; error: unknown }>()

  const isCurrent = last?.place === place && last.query === query
  const found = isCurrent ? last : seen.get(place + query)
  const hasFailed = failed?.search === place + query
  // While somebody types, the hits of the text before stay until the new ones are there.
  const former = last?.place === place && !hasFailed ? last : undefined
  const results = isIdle ? undefined : (found ?? former)

  const completed = useEffectEvent((items: Found<object>[], page: number) =>
    onCompleted?.(items as Found<Hit>[], { page }),
  )

  const search = useRef<Search>(undefined)

  /** An answer that overtakes the one before would bring back what was sold, or take away pages that have come. */
  async function inTurn(ask: (signal: AbortSignal) => Promise<void>) {
    const present = search.current
    while (present?.answer) await present.answer
    if (!present || present.signal.aborted) return
    const answer = ask(present.signal)
    present.answer = answer
      .catch(() => {})
      .finally(() => {
        present.answer = undefined
      })
    return answer
  }

  /** Asks for so many pages of that size, from the one that is named. */
  async function ask(signal: AbortSignal, { page = 0, size = hitsPerPage, pages = 1, former }: Asked) {
    const request = { indexName, query, page, hitsPerPage: size, ...(filters && { filters }) }
    const answer = await client.search<object>(request, pages)
    if (signal.aborted) return
    const items = answer.hits.map(({ objectID, ...hit }) => ({ ...hit, id: objectID }))
    // Behind a page without hits there is nothing, whatever the service counts.
    const total = items.length && answer.total
    const known = page ? (former?.items ?? []) : []
    const unseen: Results['unseen'] = (page && former?.unseen) || new Map()
    const next = { place, query, items: append(known, items), reached: (page + pages) * size, total, unseen }
    const seen = page ? 0 : size - hitsPerPage * (former?.unseen.size ?? 0)
    for (let place = seen; place < items.length; place += hitsPerPage) {
      const hits = items.slice(place, place + hitsPerPage)
      const first = hits.find(({ id }) => !known.some((item) => item.id === id))
      if (first) unseen.set(first.id, { items: hits, page: page + place / hitsPerPage + 1 })
      else completed(hits, page + place / hitsPerPage + 1)
    }
    // Nothing is drawn anew for an answer that brings what is there.
    const shown = !page && former && isSameList(former, next) ? former : next
    remember(shown)
    newest.current = shown
    const show = () => {
      setLast(shown)
      setFailed(undefined)
    }
    // Further pages come under the finger that asks for them.
    if (page) startTransition(show)
    else show()
    if (seen) completed(items.slice(0, seen), answer.page + 1)
  }

  // It is ahead of the drawing when pages follow each other quickly.
  const getKnown = () =>
    newest.current?.place === place && newest.current.query === query ? newest.current : found

  const start = useEffectEvent(async (signal: AbortSignal) => {
    try {
      await inTurn(() => {
        const former = getKnown()
        // All pages that are on screen in one request, so that nothing moves.
        return ask(signal, { size: former?.reached, former })
      })
      return true
    } catch (error) {
      if (!signal.aborted) setFailed({ search: place + query, error })
      return false
    }
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new search starts for whatever tells two apart
  useEffect(() => {
    if (skip) client.prepare?.()
    if (isIdle) return
    const controller = new AbortController()
    const { signal } = controller
    search.current = { signal }
    let callOff = () => {}
    async function begin(nextPause = growingPause()) {
      if ((await start(signal)) || signal.aborted) return
      callOff = atNextChance(nextPause(), () => begin(nextPause))
    }
    void begin()
    return () => {
      controller.abort()
      callOff()
    }
  }, [client, place, query, filters, isIdle])

  /** Of the further pages as many as hold so many hits. */
  async function fetchMore(wanted = hitsPerPage) {
    const answer = inTurn((signal) => {
      const known = getKnown()
      const page = (known?.reached ?? 0) / hitsPerPage
      const left = known ? known.total - known.reached : wanted
      const pages = Math.max(1, Math.ceil(Math.min(wanted, left) / hitsPerPage))
      return ask(signal, { page, pages, former: known })
    })
    // Nobody waits for an earlier search.
    return Promise.race([answer, search.current && endOf(search.current.signal)])
  }

  function onSeen(key: string) {
    const hits = found?.unseen.get(key)
    if (hits && found?.unseen.delete(key)) completed(hits.items, hits.page)
  }

  const paging = {
    /** Nothing is known yet, also while the search waits. */
    loading: filters !== null && !results && !hasFailed,
    error: hasFailed && !results ? failed.error : undefined,
    hasNextPage: !!found && found.reached < found.total,
    onFetchMore: fetchMore,
    unseen: found?.unseen,
    onSeen,
  }
  return {
    items: (results?.items ?? []) as Found<Hit>[],
    paging,
    loading: paging.loading,
    /** There is nothing to show for now; the search is asked again by itself. */
    failed: hasFailed && !results,
    hasNextPage: paging.hasNextPage,
    fetchMore,
  }
}
