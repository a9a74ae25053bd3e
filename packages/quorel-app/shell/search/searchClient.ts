import type { LiteClient } from 'algoliasearch/lite'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { NoAnswerError } from '../data/serviceFailure'
import { needUnit } from '../navigation/chunkRecovery'

export type SearchRequest = {
  indexName: string
  query?: string
  filters?: string
  hitsPerPage?: number
  /** Counted from 0. */
  page?: number
}

type SearchPage<Hit> = { hits: (Hit & { objectID: string })[]; page: number; total: number }

export type SearchClient = {
  /** Brings so many pages in one answer, from the one that is asked for. */
  search: <Hit>(request: SearchRequest, pages?: number) => Promise<SearchPage<Hit>>
  /** Fetches the library ahead of the first search. */
  prepare?: () => void
}

const { appId, apiKey, address } = runtimeConfig.search

// Of several hosts another one is tried soon; a single one is given time on a slow connection.
const patience = { connect: 10_000, read: 10_000, write: 10_000 }

function ownHost() {
  if (!address) return undefined
  const { host, pathname, protocol } = new URL(address)
  return [{ url: host + pathname, protocol: protocol.slice(0, -1) as 'https', accept: 'readWrite' as const }]
}

type HostsFailure = { stackTrace?: { response: { status: number } }[] }

/** No host has answered; an answer of any kind has a status. */
const isUnanswered = ({ stackTrace: tries }: HostsFailure) =>
  !!tries?.length && tries.every(({ response }) => !response.status)

/** Kept by the library, an answer would be given again for the whole visit, and none would ever leave the memory. */
const responsesCache = {
  get: <Answer>(_: unknown, ask: () => Promise<Answer>) => ask(),
  set: async <Answer>(_: unknown, answer: Answer) => answer,
  delete: async () => {},
  clear: async () => {},
}

/** A client of the hosted search. Its library comes with the first search. */
export function createSearchClient(): SearchClient {
  let library: Promise<LiteClient> | undefined
  const open = async () => {
    const { liteClient } = await import('algoliasearch/lite')
    const hosts = ownHost()
    return liteClient(appId, apiKey, { responsesCache, ...(hosts && { hosts, timeouts: patience }) })
  }
  const ready = () =>
    (library ??= open().catch((error) => {
      library = undefined
      throw error
    }))
  return {
    prepare: () => void ready().catch(() => undefined),
    async search<Hit>(request: SearchRequest, pages = 1) {
      const client = await needUnit(ready)
      const requests = Array.from({ length: pages }, (_, index) => ({
        ...request,
        page: (request.page ?? 0) + index,
      }))
      const { results } = await client.searchForHits<Hit>({ requests }).catch((error) => {
        throw isUnanswered(error) ? new NoAnswerError('The search gave no answer', { cause: error }) : error
      })
      const hits = results.flatMap((result) => result.hits)
      const { page = 0, nbHits = hits.length } = results[0]!
      return { hits, page, total: nbHits }
    },
  }
}
