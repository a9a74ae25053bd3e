import type {
  ApolloCache,
  ApolloClient,
  DocumentNode,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { useEffect, useEffectEvent } from 'react'
import { growingPause, nextChance } from '#/shell/device/onReconnect'
import { framePainted } from '#/shell/device/stillness'
import type { ClientCache } from './cache'
import { parseStoreFieldArgs, type StoredEdge, type StoredList } from './pagination'
import { isRefusal } from './serviceFailure'

/** One list that a refresh twin brings up to date. */
export interface RefreshedField {
  /** Name of the list field on the target object. */
  fieldName: string
  /** Where the answer holds the list; `fieldName` when left out. */
  responsePath?: string
  /** With which fragment each fresh node is stored. */
  fragment?: DocumentNode
  fragmentName?: string
  /** For lists whose nodes are no stored objects of their own. */
  generateNode?: (cache: ApolloCache, node: never) => object | undefined
  /** Path in an edge that tells entries apart; `node.__ref` when left out. */
  uniqByKey?: string
  /** Names the one stored list that changes, argument by argument; one left out counts as null. */
  listArguments?: Record<string, unknown>
}

/** A list's second query, sent once when its screen is entered again with the list still in the cache. */
export interface RefreshTwin<Data = unknown, Variables extends OperationVariables = OperationVariables> {
  query: TypedDocumentNode<Data, Variables>
  variables: NoInfer<Variables>
  fields: RefreshedField[]
  /** The object that holds the lists; the root query when left out. */
  identify?: { __typename: string; id: string | ((data: NoInfer<Data>) => string | null | undefined) }
  onCompleted?: (data: NoInfer<Data>) => void
}

const at = (value: unknown, path: string) =>
  path.split('.').reduce<unknown>((object, name) => (object as Record<string, unknown> | null)?.[name], value)

const isEqual = (one: unknown, other: unknown) =>
  canonicalStringify(one ?? null) === canonicalStringify(other ?? null)

/** Whether a stored list was asked with these variables; variables that it isn't keyed by don't matter. */
export const storedArgumentsMatch = (stored: Record<string, unknown>, variables: Record<string, unknown>) =>
  Object.entries(stored).every(([name, value]) => name in variables && isEqual(value, variables[name]))

const isNamedList = (stored: Record<string, unknown>, named: Record<string, unknown>) =>
  Object.keys({ ...stored, ...named }).every((name) => isEqual(stored[name], named[name]))

function prepend(
  stored: StoredList,
  fresh: StoredEdge[],
  answer: StoredList | undefined,
  key: string,
): StoredList {
  const known = new Set((stored.edges ?? []).map((edge) => at(edge, key)))
  const isConnected = fresh.some((edge) => known.has(at(edge, key)))
  // More than a page is new: what lies between would never be asked for.
  if (fresh.length && !isConnected && answer?.pageInfo?.hasNextPage)
    return { ...stored, edges: fresh, pageInfo: answer.pageInfo }
  const seen = new Set<unknown>()
  const edges = [...fresh, ...(stored.edges ?? [])].filter((edge) => {
    const value = at(edge, key)
    return !seen.has(value) && seen.add(value)
  })
  return { ...stored, edges }
}

/** Puts a twin's first page in front of the stored lists that it belongs to. */
export function prependNewEdgesToCache<Data, Variables extends OperationVariables>(
  cache: ApolloCache,
  data: Data,
  { variables, fields, identify }: Omit<RefreshTwin<Data, Variables>, 'query' | 'onCompleted'>,
) {
  const target = identify && {
    __typename: identify.__typename,
    id: typeof identify.id === 'function' ? identify.id(data) : identify.id,
  }
  const id = target ? target.id && cache.identify(target as never) : 'ROOT_QUERY'
  if (!id) return
  cache.batch({
    update() {
      for (const field of fields) {
        const answer = at(data, field.responsePath ?? field.fieldName) as StoredList | undefined
        const fresh = (answer?.edges ?? []).flatMap(({ node, cursor }): StoredEdge[] => {
          if (!node) return []
          const stored = field.generateNode
            ? field.generateNode(cache, node as never)
            : cache.writeFragment({
                fragment: field.fragment as DocumentNode,
                fragmentName: field.fragmentName,
                data: node as never,
                variables,
              })
          return stored ? [{ __typename: 'Edge', cursor, node: stored as StoredEdge['node'] }] : []
        })
        const last = fresh.at(-1)
        if (last) last.cursor = answer?.pageInfo?.endCursor
        cache.modify({
          id,
          fields: {
            [field.fieldName]: (list: unknown, { storeFieldName }: { storeFieldName: string }) => {
              const stored = parseStoreFieldArgs(storeFieldName)
              const belongs = field.listArguments
                ? isNamedList(stored ?? {}, field.listArguments)
                : !stored || storedArgumentsMatch(stored, variables)
              // The service may have had null for a list without entries.
              const before = (list ?? (answer && { ...answer, edges: [] })) as StoredList | undefined
              return (
                belongs && before ? prepend(before, fresh, answer, field.uniqByKey ?? 'node.__ref') : list
              ) as never
            },
          },
        })
      }
    },
  })
}

/** What a list asks for as its screen is entered again. */
export interface News {
  variables: unknown
  /** Gives what joins the answer to the stored list. */
  ask: () => Promise<() => void>
  /** It is asked for again after a failure. */
  untilAnswered?: boolean
}

export const newsOfTwin = <Data, Variables extends OperationVariables>(
  client: ApolloClient,
  twin: RefreshTwin<Data, Variables>,
): News => ({
  variables: twin.variables,
  async ask() {
    const { query, variables } = twin
    const { data } = await client.query<Data, OperationVariables>({
      query,
      variables,
      fetchPolicy: 'no-cache',
      // What an earlier visit has asked for may be older than what the user has done since.
      context: { queryDeduplication: false },
    })
    return () => {
      if (!data) return
      prependNewEdgesToCache(client.cache, data as Data, twin)
      twin.onCompleted?.(data as Data)
    }
  },
})

/** Asks for the news of a list once, when it had been there before it came on screen. */
export function useFetchNewOnRemount(
  news: News | undefined,
  storedList: string | undefined,
  onJoined: () => void,
) {
  const cache = useApolloClient().cache as ClientCache
  const ask = useEffectEvent(async () => news && { variables: news.variables, joinStored: await news.ask() })
  const join = useEffectEvent((answer: Awaited<ReturnType<typeof ask>>) => {
    // What was new in an earlier search doesn't belong to the present one.
    if (!answer || !isEqual(answer.variables, news?.variables)) return
    answer.joinStored()
    onJoined()
  })
  const isOwed = useEffectEvent((error: unknown) => news?.untilAnswered && !isRefusal(error))
  useEffect(() => {
    if (!storedList) return
    let isLeft = false
    async function renew() {
      const nextPause = growingPause(1000)
      await framePainted()
      while (!isLeft) {
        const { steps } = cache
        // What is stored stays on screen when the service can't be reached.
        const answer = await ask().catch((error) => (isOwed(error) ? 'owed' : undefined))
        if (answer === 'owed') await nextChance(nextPause())
        // One that is older than what the user has done meanwhile would take that back.
        else if (steps === cache.steps) return isLeft || join(answer)
      }
    }
    void renew()
    return () => {
      isLeft = true
    }
  }, [storedList, cache])
}
