import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { Observable, tap } from 'rxjs'
import { messageRef } from '#/i18n/messages'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { afterWaiting, inTime } from '../device/inTime'
import { onReconnect } from '../device/onReconnect'
import { NoAnswerError } from './serviceFailure'

const queryPatience = 20_000
const mutationPatience = 60_000
/** What has waited for as long as this when there is a new line may have been sent on the old one. */
const doubtful = 2000

/** Gives a request up that has waited long enough. One that can be sent again doesn't outlast its line. */
function limitWait(
  giveUp: (isSlow?: boolean) => void,
  isRepeatable: boolean,
  patience = isRepeatable ? queryPatience : mutationPatience,
) {
  const begun = performance.now()
  const timer = setTimeout(giveUp, patience, true)
  const stop = onReconnect(() => isRepeatable && performance.now() - begun > doubtful && giveUp())
  return () => {
    clearTimeout(timer)
    stop()
  }
}

/** For a library's request that can be sent again: it rejects when no answer comes. */
export const answered = <Answer>(request: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const stop = limitWait(() => reject(new NoAnswerError()), true)
    request.then(resolve, reject).finally(stop)
  })

const shortPatience = 5000

/** Whether the service can be reached just now: asked before a step that can't wait for long. */
export const hasLine = () =>
  inTime(
    shortPatience,
    fetch(runtimeConfig.coreApiUrl, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: '{"query":"{__typename}"}',
    }),
  ).then(
    () => true,
    () => false,
  )

const silence = 8000
let told: number | undefined

/**
 * For a step that can't be given up: whoever waits for it hears soon that no answer comes. `isDead` tells a dead
 * line from a slow answer. The function that it gives ends the wait.
 */
export function tellOfSilence(isDead: () => Promise<boolean> = async () => !(await hasLine())) {
  let isOver = false
  let own: number | undefined
  const stop = afterWaiting(silence, async () => {
    if (!(await isDead()) || isOver || told) return
    own = messageRef.current?.showError(new NoAnswerError())
    told = own
  })
  return () => {
    isOver = true
    stop()
    if (!own) return
    messageRef.current?.withdraw([own])
    told = undefined
  }
}

// An overloaded service would never get to answer these if each try were as short as the first.
const slowQueries = new Set<string | undefined>()

/** A line can accept requests and never answer: after a while they count as lost, and can be sent again. */
export const limitWaits = new ApolloLink(
  (operation, forward) =>
    new Observable((observer) => {
      const { operationName, operationType } = operation
      const isQuery = operationType === OperationTypeNode.QUERY
      const begun = performance.now()
      function giveUp(isSlow?: boolean) {
        if (isSlow) slowQueries.add(operationName)
        observer.error(new NoAnswerError())
      }
      const stop = limitWait(giveUp, isQuery, slowQueries.has(operationName) ? mutationPatience : undefined)
      const endSilence = isQuery ? undefined : tellOfSilence()
      const answer = forward(operation)
        .pipe(tap(() => performance.now() - begun < queryPatience && slowQueries.delete(operationName)))
        .subscribe(observer)
      return () => {
        stop()
        endSilence?.()
        answer.unsubscribe()
      }
    }),
)
