import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import type { Ask } from '#/shell/data/sendCharge'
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
  const { charge } = useCharge(document, {
    keyed: false,
    prepare: async (_, ask) => (await newest(ask)).map(({ id }) => id),
    recover: async (variables, ask, olderIds) =>
      (await newest(ask)).find((row) => matches(row, variables) && !olderIds.includes(row.id)),
    elsewhere: () => (afterwards ? null : {}),
    afterwards: (_, variables) => afterwards?.(variables),
  })
  return (variables: Variables) => charge(variables)
}
