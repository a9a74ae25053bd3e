import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { useCharge } from '#/shell/data/useCharge'

interface CreationOptions<Variables, Row> {
  /** The list at whose head the new thing will stand. */
  newest: (ask: Ask) => Promise<Row[]>
  /** Whether a row looks like what was sent. */
  matches: (row: Row, variables: Variables) => boolean
  /** After a success, wherever the artist is by then, whom it tells of it. */
  afterwards?: (variables: Variables) => unknown
}

/** Creates a thing once. After a lost answer it is looked for in its list, where an older namesake doesn't count. */
export function useCreation<Data, Variables extends OperationVariables, Row extends { id: string }>(
  document: TypedDocumentNode<Data, Variables>,
  { newest, matches, afterwards }: CreationOptions<NoInfer<Variables>, Row>,
) {
  const client = useApolloClient()
  const olderIds = useRef<string[]>(undefined)
  const { charge } = useCharge(document, {
    keyed: false,
    recover: async (variables, ask) =>
      (await newest(ask)).find((row) => matches(row, variables) && !olderIds.current?.includes(row.id)),
    elsewhere: () => (afterwards ? null : {}),
    afterwards: (_, variables) => afterwards?.(variables),
  })
  return async (variables: Variables) => {
    olderIds.current ??= (await newest(askerOf(client, true))).map(({ id }) => id)
    return charge(variables)
  }
}
