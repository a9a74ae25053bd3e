import type { ErrorLike, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { useApolloClient } from '@apollo/client/react'
import { getOperationName } from '@apollo/client/utilities/internal'
import { useRef, useState } from 'react'
import { reportError } from '#/shell/services/crashReporting'
import { chargeKey } from './chargeKeys'

/** `unknown`: no answer came, so the service may or may not have charged. */
export type ChargeOutcome<Data> =
  | { outcome: 'done'; data: Data }
  | { outcome: 'refused'; error: ErrorLike }
  | { outcome: 'unknown'; error: ErrorLike }

export interface ChargeOptions<Data> {
  /** Sends an idempotency key: for charges that the service must not carry out twice. */
  keyed: boolean
  /** Analytics and refetches after a charge; a failure in here doesn't change the outcome. */
  afterwards?: (data: Data) => unknown
}

const isAnswer = (error: unknown) =>
  CombinedGraphQLErrors.is(error) ||
  (ServerError.is(error) && error.statusCode >= 400 && error.statusCode < 500)

/**
 * The only way to send a paying mutation: `const { charge, busy } = useCharge(Document, { keyed: true })`,
 * then `const result = await charge(variables)` and decide by `result.outcome`. It never throws.
 */
export function useCharge<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { keyed, afterwards }: ChargeOptions<NoInfer<Data>>,
) {
  const client = useApolloClient()
  const running = useRef<Promise<ChargeOutcome<Data>>>(undefined)
  const [busy, setBusy] = useState(false)

  async function send(variables: Variables): Promise<ChargeOutcome<Data>> {
    const { key, answered } = chargeKey(getOperationName(document, ''), variables)
    const context = keyed ? { headers: { 'x-quorel-idempotency-key': key } } : undefined
    try {
      const { data } = await client.mutate<Data, OperationVariables>({
        mutation: document,
        variables,
        context,
      })
      answered()
      return { outcome: 'done', data: data as Data }
    } catch (cause) {
      const error = cause as ErrorLike
      if (!isAnswer(error)) return { outcome: 'unknown', error }
      answered()
      return { outcome: 'refused', error }
    }
  }

  async function run(variables: Variables) {
    const result = await send(variables)
    running.current = undefined
    setBusy(false)
    if (result.outcome === 'done')
      Promise.resolve(result.data)
        .then(afterwards)
        .catch((error) => reportError(error, 'useCharge'))
    return result
  }

  /** A second tap while a charge runs gets the outcome of the first. */
  function charge(variables: Variables) {
    setBusy(true)
    running.current ??= run(variables)
    return running.current
  }

  return { charge, busy }
}
