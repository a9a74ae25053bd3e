import type { ApolloClient } from '@apollo/client'

/** What is on screen and could not be fetched is asked for again once there may be a connection. */
export function askAgainWhenConnected(client: ApolloClient) {
  const askAgain = () => {
    if (document.hidden) return
    for (const query of client.getObservableQueries())
      if (query.getCurrentResult().error) query.refetch().catch(() => undefined)
  }
  addEventListener('online', askAgain)
  document.addEventListener('visibilitychange', askAgain)
}
