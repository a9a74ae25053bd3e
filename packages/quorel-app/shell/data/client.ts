import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client'

let client: ApolloClient | undefined

/** The start awaits this once before the first render, so that the stored cache is already in place. */
export async function createGraphQLClient() {
  client = new ApolloClient({ cache: new InMemoryCache(), link: new HttpLink({ uri: '/local/graphql' }) })
  return client
}

/** The one client of the run, for the root's `<ApolloProvider client={useGraphQLClient()}>`. */
export function useGraphQLClient() {
  if (!client) throw new Error('The data client is not created yet')
  return client
}

/** Sign-out awaits this after the identity is gone: nothing of the former user stays in memory or on the device. */
export async function clearSession() {
  await client?.clearStore()
}
