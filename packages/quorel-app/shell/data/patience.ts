import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { Observable } from 'rxjs'
import { onReconnect } from '../device/onReconnect'
import { NoAnswerError } from './serviceFailure'

const queryPatience = 20_000
const mutationPatience = 60_000
/** A query that has waited for as long as this when there is a new line may have been sent on the old one. */
const doubtful = 2000

/** A line can accept requests and never answer: after a while they count as lost, and can be sent again. */
export const limitWaits = new ApolloLink((operation, forward) => {
  const isQuery = operation.operationType === OperationTypeNode.QUERY
  return new Observable((observer) => {
    const begun = performance.now()
    const giveUp = () => observer.error(new NoAnswerError())
    const timer = setTimeout(giveUp, isQuery ? queryPatience : mutationPatience)
    const stop = isQuery
      ? onReconnect(() => performance.now() - begun > doubtful && giveUp())
      : () => undefined
    const answer = forward(operation).subscribe(observer)
    return () => {
      clearTimeout(timer)
      stop()
      answer.unsubscribe()
    }
  })
})
