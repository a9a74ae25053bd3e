import type { ApolloClient } from '@apollo/client'
import { onReconnect } from '#/shell/device/connection'

/** What is on screen and could not be fetched is asked for again once there may be a connection. */
export const askAgainWhenConnected = (client: ApolloClient) =>
  onReconnect(() => {
    for (const query of client.getObservableQueries())
      if (query.getCurrentResult().error) query.refetch().catch(() => undefined)
  })
