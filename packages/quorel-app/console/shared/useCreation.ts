import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef } from 'react'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useCharge } from '#/shell/data/useCharge'

interface CreationOptions<Variables, Row> {
  /** The list at whose head the new thing will stand. */
  newest: (ask: Ask) => Promise<Row[]>
  /** Whether a row looks like what was sent. */
  matches: (row: Row, variables: Variables) => boolean
  /** After a success, wherever the artist is by then, whom it tells of it. */
  afterwards?: (variables: Variables) => unknown
}

/** Of a list that takes longer, that from the opening of the form has to do. */
const patience = 5000

/**
 * Creates a thing once. After a lost answer it is looked for in its list, where an older namesake doesn't count: not
 * every list says when something was made.
 */
export function useCreation<Data, Variables extends OperationVariables, Row extends { id: string }>(
  document: TypedDocumentNode<Data, Variables>,
  { newest, matches, afterwards }: CreationOptions<NoInfer<Variables>, Row>,
) {
  const client = useApolloClient()
  const older = useRef<Row[]>(undefined)
  const readAhead = useEffectEvent(async () => {
    const rows = await newest(askerOf(client, true)).catch(() => undefined)
    older.current ??= rows
  })
  useEffect(() => void readAhead(), [])

  const { charge } = useCharge(document, {
    keyed: false,
    // Somebody else may have made a namesake since. Read beside the sending, the list could hold the new thing already.
    async prepare(_, ask) {
      // Without a line nothing could be sent either; a list that the service can't give holds nothing up.
      const rows = newest(ask).catch((error) =>
        serviceFailure(error).unanswered ? Promise.reject(error) : [],
      )
      const late = new Promise((resolve) => setTimeout(resolve, patience)).then(() => older.current ?? rows)
      older.current = await Promise.race([rows, late])
    },
    async recover(variables, ask) {
      const rows = await newest(ask)
      return rows.find((row) => matches(row, variables) && !older.current?.some(({ id }) => id === row.id))
    },
    elsewhere: () => (afterwards ? null : {}),
    afterwards(_, variables) {
      older.current = undefined
      return afterwards?.(variables)
    },
  })
  return (variables: Variables) => charge(variables)
}
