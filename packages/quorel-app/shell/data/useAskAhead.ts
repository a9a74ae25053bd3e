import type { DocumentNode, OperationVariables } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { isArriving } from '#/shell/navigation/arriving'
import { accessTokenAtHand } from '#/shell/session/accessToken'

/**
 * A query leaves once its page is drawn and the former one is cleared away. This sends it as the drawing begins;
 * the client then gives the page's own query the answer of the request that is under way.
 */
export function useAskAhead(query: DocumentNode, variables: OperationVariables, isAwaited: boolean) {
  const client = useApolloClient()
  function ask() {
    const token = isAwaited && isArriving() ? accessTokenAtHand() : undefined
    if (token === undefined) return false
    const asking = client
      .watchQuery({ query, variables, fetchPolicy: 'no-cache', context: { token } })
      .subscribe(() => {})
    setTimeout(() => asking.unsubscribe())
    return true
  }
  const [hasAsked] = useState(ask)
  const askAsShown = useEffectEvent(ask)
  // A page that was drawn ahead of its tap.
  useLayoutEffect(() => void (hasAsked || askAsShown()), [hasAsked])
}
