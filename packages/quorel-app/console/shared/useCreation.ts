import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useRef } from 'react'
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
  const older = useRef<Promise<Row[] | null>>(undefined)
  const { charge } = useCharge(document, {
    keyed: false,
    // Not every list says when something was made. The sending follows without a wait for this.
    async prepare(_, ask) {
      older.current = newest(ask).catch(() => null)
    },
    async recover(variables, ask) {
      const [before, now] = await Promise.all([older.current, newest(ask)])
      const found = now.find((row) => matches(row, variables) && !before?.some(({ id }) => id === row.id))
      if (found && !before) throw new Error('Nobody knows whether it is new')
      return found
    },
    elsewhere: () => (afterwards ? null : {}),
    afterwards: (_, variables) => afterwards?.(variables),
  })
  return (variables: Variables) => charge(variables)
}
