import type { ApolloCache } from '@apollo/client'

/** After a step whose answer doesn't say what the user holds now: whoever shows it asks again. */
export function forgetHoldings(cache: ApolloCache, userId?: string) {
  const id = cache.identify({ __typename: 'User', id: userId })
  for (const fieldName of ['gachaTicket', 'organizationPortfolios', 'artistPortfolios'])
    cache.evict({ id, fieldName })
  for (const fieldName of ['portfolio', 'ownedUserCollections', 'userTradableUserItems'])
    cache.evict({ fieldName })
}
