import type { ApolloClient } from '@apollo/client'
import { PrepaidPointBalanceDocument } from '#/api/operations/balance.generated'

/** Between this window and the browser's others: what has been paid in them. */
export const otherPayments = new BroadcastChannel('payments')

/** Whoever has bought points in another window can pay with them here, too. */
export function followOtherPayments(client: ApolloClient) {
  const query = PrepaidPointBalanceDocument
  otherPayments.onmessage = () => {
    if (client.readQuery({ query }))
      client.query({ query, fetchPolicy: 'network-only' }).catch(() => undefined)
  }
}
