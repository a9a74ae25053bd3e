import type { OperationVariables, StoreObject, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { type Question, useConfirm } from '#/components/overlays/confirm'
import { useMessage } from '#/i18n/messages'
import type { Ask } from '#/shell/data/sendCharge'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { appHistory } from '#/shell/navigation/history'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

interface DeleteOptions<Variables> {
  question: Omit<Question, 'run'>
  /** A failure closes the question too. */
  once?: boolean
  success?: string
  /** What leaves the cache, and so every list, beside what the mutation's own patch changes. */
  record?: (variables: Variables) => StoreObject
  /** After a lost answer: whether it is still there. NOT_FOUND counts as gone. */
  exists?: (variables: Variables, ask: Ask) => Promise<unknown>
  /** On the thing's own page: where to go when there is no former page. */
  back?: string
}

const foundGone = Symbol('gone')

/** The deleting alone, for a piece that asks and tells the outcome itself. */
export function useDeletion<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { success, record, exists, back }: Omit<DeleteOptions<NoInfer<Variables>>, 'question' | 'once'>,
) {
  const client = useApolloClient()
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const readAgain = () => void client.refetchQueries({ include: 'active' }).catch(() => undefined)

  function forget(answer: Data | typeof foundGone, variables: Variables) {
    const { cache } = client
    if (answer !== foundGone)
      cache.write({ dataId: 'ROOT_MUTATION', query: document, variables, result: answer as never })
    const id = record && cache.identify(record(variables))
    if (id) cache.evict({ id })
  }

  const { charge, busy } = useCharge(document, {
    keyed: false,
    next: back,
    unstored: true,
    removes: true,
    async recover(variables, ask) {
      const isThere = await exists?.(variables, ask).then(Boolean, (error) =>
        serviceFailure(error).code === 'NOT_FOUND' ? false : Promise.reject(error),
      )
      return isThere === false && foundGone
    },
    afterwards(answer, variables) {
      const update = () => forget(answer, variables)
      if (!back || !router.isHere()) {
        client.cache.batch({ update })
        if (answer === foundGone) readAgain()
        return
      }
      // Between the two pages: this one isn't told, or it would ask for the thing again.
      const stop = appHistory.subscribe(() => {
        stop()
        client.cache.batch({ update, onWatchUpdated: () => false })
      })
    },
  })

  async function send(variables: Variables) {
    const result = await charge(variables, () => {
      if (back) router.goBack(back)
      if (success) showMessage(success)
    })
    if (result.outcome === 'unknown') readAgain()
    return result
  }

  return { send, busy }
}

/** `const remove = useDelete(RemoveDocument, { question, success })`; `remove({ id })` asks, deletes and says so. */
export function useDelete<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { question, once, ...options }: DeleteOptions<NoInfer<Variables>>,
) {
  const confirm = useConfirm()
  const { send } = useDeletion(document, options)
  async function run(variables: Variables) {
    const isDone = await settleCharge(await send(variables))
    return isDone || (once ? null : isDone)
  }
  return (variables: Variables) => confirm({ ...question, run: () => run(variables) })
}
