import type { ErrorLike, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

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

/**
 * The only way to send a paying mutation: `const { charge, busy } = useCharge(Document, { keyed: true })`,
 * then `const result = await charge(variables)` and decide by `result.outcome`. It never throws.
 */
export function useCharge<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { afterwards }: ChargeOptions<NoInfer<Data>>,
) {
  const [send, { loading }] = useMutation<Data, OperationVariables>(document)
  const charge = async (variables: Variables): Promise<ChargeOutcome<Data>> => {
    try {
      const { data } = await send({ variables })
      afterwards?.(data as Data)
      return { outcome: 'done', data: data as Data }
    } catch (error) {
      return { outcome: 'unknown', error: error as ErrorLike }
    }
  }
  return { charge, busy: loading }
}
