import { type ApolloClient, ApolloLink, type ObservableQuery } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { tap } from 'rxjs'
import { onReconnect } from '../device/onReconnect'

const shortestPause = 5_000
const longestPause = 60_000

// To list its queries the client prints each of them: nobody looks before a request has failed.
let hasFailed = false

export const noteFailures = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      error() {
        hasFailed = true
      },
    }),
  ),
)

/** What is on screen and could not be fetched is asked for again once there may be a connection. */
export function askAgainWhenConnected(client: ApolloClient) {
  function askAgain(isDue: (result: ObservableQuery.Result<unknown>) => unknown) {
    const due = [...client.getObservableQueries()].filter((query) => isDue(query.getCurrentResult()))
    for (const query of due) query.refetch().catch(() => undefined)
    return due.length > 0
  }

  // No event tells that the service itself is back: an empty screen tries, ever more rarely.
  let timer: ReturnType<typeof setTimeout>
  function tryAfter(pause: number) {
    timer = setTimeout(() => {
      const hasAsked =
        hasFailed &&
        !document.hidden &&
        askAgain(({ data, error }) => !data && error && !CombinedGraphQLErrors.is(error))
      tryAfter(hasAsked ? Math.min(pause * 2, longestPause) : shortestPause)
    }, pause)
  }
  tryAfter(shortestPause)

  const stop = onReconnect(() => askAgain(({ error }) => error))
  return () => {
    clearTimeout(timer)
    stop()
  }
}
