import type { ApolloClient, OperationVariables, StoreObject, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import type { Ask } from '#/shell/data/sendCharge'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useCurrentUser } from '#/shell/session/session'

type Stored = Record<string, { __ref?: string; id?: string; content?: string } | null | undefined>

const stored = ({ cache }: ApolloClient) => cache.extract() as Record<string, Stored>

/** The one object among a mutation's variables that holds the text. A picture may come without any. */
const contentOf = (variables: object) =>
  Object.values(variables as Stored).find((input) => input?.content)?.content ?? ''

/** What the user has written, with this text, since `known` was all that there was. */
function findWritten(client: ApolloClient, known: ReadonlySet<string>, content: string, userId?: string) {
  const [, found] =
    Object.entries(stored(client)).find(
      ([key, entry]) =>
        !known.has(key) &&
        /^(Comment|PostReply):/.test(key) &&
        ((entry.content as unknown) ?? '') === content &&
        Object.values(entry).some((value) => value?.__ref?.endsWith(`:${userId}`)),
    ) ?? []
  return found && { found: found as { id?: string } }
}

interface SendingOptions {
  /** Rejects when there is nothing to write to any more: then nothing is sent. */
  check?: (ask: Ask) => Promise<void>
  /** After each comment that arrives, wherever its author is by then. */
  afterwards?: () => unknown
}

/** Sends a comment once; after a lost answer, the lists on screen tell if it arrived. It rejects when it didn't. */
export function useSending<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { check, afterwards }: SendingOptions = {},
) {
  const client = useApolloClient()
  const userId = useCurrentUser().user?.uid
  const knownAt = useRef(new WeakMap<object, Set<string>>())
  const [sentId, setSentId] = useState<string>()
  const { charge } = useCharge(document, {
    keyed: false,
    elsewhere: () => null,
    prepare: async (_, ask) => check?.(ask),
    async recover(variables) {
      const find = () => findWritten(client, knownAt.current.get(variables)!, contentOf(variables), userId)
      const { results } = client.refetchQueries({ include: 'active' })
      // The list that has it may answer long before all others of the page.
      const isThere = results.map(async (answer) => {
        await answer
        return find() ?? Promise.reject()
      })
      return Promise.any(isThere).catch(() => Promise.all(results).then(find))
    },
    afterwards: () => afterwards?.(),
  })

  async function send(variables: Variables) {
    knownAt.current.set(variables, new Set(Object.keys(stored(client))))
    const result = await charge(variables)
    if (result.outcome !== 'done') throw result.error
    const [comment] = Object.values(result.data as Record<string, { id?: string } | null>).filter(
      (value) => value?.id,
    )
    setSentId(comment?.id)
  }
  return { sentId, send }
}

/** Whoever deletes what another window has deleted has what they want. An answer may not name what was deleted. */
export async function deleteOrFindGone(
  { cache }: ApolloClient,
  record: StoreObject,
  deleting: Promise<{ data?: object }>,
) {
  const isUntold = await deleting.then(
    ({ data }) => !Object.values(data ?? {}).some(Boolean),
    (error) => serviceFailure(error).code === 'NOT_FOUND' || Promise.reject(error),
  )
  if (isUntold) cache.evict({ id: cache.identify(record) })
}
