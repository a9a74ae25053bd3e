import type { ApolloClient, ObservableQuery } from '@apollo/client'
import { overview } from './pagination'

const pagedLists = new WeakMap<object, () => Promise<unknown>>()

/** How a list on screen asks anew for all the pages that it shows. */
export function renewBy(query: object, renew: () => Promise<unknown>) {
  pagedLists.set(query, renew)
  return () => void pagedLists.delete(query)
}

/**
 * The client's own way would cut every list to its first page, and the screen would jump. `firstPages` asks for no
 * others: whoever looks for something new can't wait for a long list.
 */
export const refetchQueries = (
  client: ApolloClient,
  options: Parameters<ApolloClient['refetchQueries']>[0],
  firstPages = false,
) =>
  client.refetchQueries({
    ...options,
    onQueryUpdated(observable: ObservableQuery) {
      const { query, options } = observable
      // What has nothing to show, or isn't stored, can't follow the cache.
      if (options.fetchPolicy === 'no-cache' || !observable.getCurrentResult().data) return true
      const renew = firstPages ? undefined : pagedLists.get(observable)
      if (renew) return renew()
      const variables = { ...observable.variables, ...overview }
      return client.query({ query, variables, errorPolicy: options.errorPolicy, fetchPolicy: 'network-only' })
    },
  })
