import type { ApolloClient, DocumentNode, ErrorLike, OperationVariables } from '@apollo/client'
import { canonicalStringify } from '@apollo/client/utilities'
import { InvariantError } from '@apollo/client/utilities/invariant'
import { useMemo, useState } from 'react'
import { shownSession } from '#/shell/session/shownSession'
import { serviceFailure } from './serviceFailure'

export type Loaded<Data> =
  | { status: 'loading'; data?: undefined; error?: undefined }
  | { status: 'failed'; data?: undefined; error: ErrorLike }
  | { status: 'missing'; data?: undefined; error?: undefined }
  /** `askAgain` brings what is stored up to date; its failure changes nothing on screen. */
  | { status: 'ready'; data: Data; error?: undefined; askAgain?: () => Promise<unknown> }

interface Query<Data> {
  data?: Data
  error?: ErrorLike
  loading?: boolean
  variables?: unknown
  client?: ApolloClient
  observable?: { options: { query: DocumentNode } }
}

function useAskAgain({ client, observable, variables }: Query<unknown>) {
  return useMemo(
    () =>
      client &&
      observable &&
      (() =>
        client.query({
          query: observable.options.query,
          variables: variables as OperationVariables,
          fetchPolicy: 'network-only',
        })),
    [client, observable, variables],
  )
}

/** It was asked for a user whose sign-in has ended: the client calls that off, and asks anew. */
const isCalledOff = (error?: ErrorLike) => shownSession.isEnding || error instanceof InvariantError

/** Why a query has nothing to show. It stays while the query is asked again, and goes with the answer. */
export function useFailure({ data, error, loading, variables }: Query<unknown>) {
  const [last, setLast] = useState<{ error: ErrorLike; asked: string }>()
  const asked = canonicalStringify(variables ?? {})
  const kept = last?.asked === asked && (loading || error?.message === last.error.message) ? last : undefined
  const failure = data || isCalledOff(error) ? undefined : (kept ?? (error && { error, asked }))
  if (failure !== last) setLast(failure)
  return failure?.error
}

/**
 * `useLoaded(useQuery(ItemDocument, { variables }), (data) => data.item)`, for `PageState`: a failure can't be
 * mistaken for an empty answer. With `pick`, the thing is `missing` when the service says that there is none.
 */
export function useLoaded<Data, Thing = Data>(
  query: Query<Data>,
  pick?: (data: NonNullable<Data>) => Thing,
): Loaded<NonNullable<Thing>> {
  const error = useFailure(query)
  const askAgain = useAskAgain(query)
  if (query.data) {
    const thing = pick ? pick(query.data) : (query.data as Thing)
    return thing === null || thing === undefined
      ? { status: 'missing' }
      : { status: 'ready', data: thing, askAgain }
  }
  if (!error) return { status: 'loading' }
  return pick && serviceFailure(error).code === 'NOT_FOUND'
    ? { status: 'missing' }
    : { status: 'failed', error }
}
