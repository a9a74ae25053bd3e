import { ApolloLink, HttpLink } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { OperationTypeNode } from 'graphql'
import { createClient } from 'graphql-ws'
import { runtimeConfig } from '#/shell/config/runtimeConfig.ts'
import { getAccessToken } from '#/shell/session/accessToken'

async function authorization() {
  const token = await getAccessToken()
  return token ? { authorization: `Bearer ${token}` } : {}
}

/** The way to the service: queries and mutations by request, subscriptions by websocket. */
export function buildGraphQLLink() {
  const requests = new SetContextLink(async ({ headers }) => ({
    headers: { ...headers, ...(await authorization()) },
  })).concat(new HttpLink({ uri: runtimeConfig.coreApiUrl }))
  const events = new GraphQLWsLink(
    createClient({ url: runtimeConfig.coreApiSubscriptionUrl, connectionParams: authorization }),
  )
  return ApolloLink.split(
    ({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION,
    events,
    requests,
  )
}
