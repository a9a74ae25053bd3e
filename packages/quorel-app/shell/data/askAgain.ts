import { type ApolloClient, ApolloLink, type ObservableQuery } from '@apollo/client'
import { tap } from 'rxjs'
import { growingPause, onReconnect } from '../device/onReconnect'
import { serviceFailure } from './serviceFailure'

// To list its queries the client prints each of them: nobody looks before a request has failed.
let hasFailed = false

export const noteFailures = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      next({ errors }) {
        hasFailed ||= !!errors?.length
      },
      error() {
        hasFailed = true
      },
    }),
  ),
)

// These stay as they are, however often one asks.
const finalCodes: unknown[] = ['NOT_FOUND', 'FORBIDDEN']

const isDue = ({ error }: ObservableQuery.Result<unknown>) =>
  error && !finalCodes.includes(serviceFailure(error).code)

/** What is on screen and could not be fetched is asked for again: ever more rarely, and with the next connection. */
export function askAgainWhenConnected(client: ApolloClient) {
  function askAgain() {
    const due = [...client.getObservableQueries()].filter((query) => isDue(query.getCurrentResult()))
    for (const query of due) query.refetch().catch(() => undefined)
    return due.length > 0
  }

  // No event tells that the service itself is back.
  let timer: ReturnType<typeof setTimeout>
  function keepTrying(nextPause = growingPause()) {
    timer = setTimeout(() => {
      const hasAsked = hasFailed && !document.hidden && askAgain()
      keepTrying(hasAsked ? nextPause : undefined)
    }, nextPause())
  }
  keepTrying()

  // Behind the requests that the same event gives up.
  const stop = onReconnect(() => setTimeout(askAgain))
  return () => {
    clearTimeout(timer)
    stop()
  }
}
