import type { ApolloLink } from '@apollo/client'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { type ConnectionInitMessage, createClient } from 'graphql-ws'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

// Whoever subscribes tries again, and so knows that events were missed.
export const buildEventLink = (
  connectionParams: () => Promise<ConnectionInitMessage['payload']>,
): ApolloLink =>
  new GraphQLWsLink(
    createClient({ url: runtimeConfig.coreApiSubscriptionUrl, connectionParams, retryAttempts: 0 }),
  )
