import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'

/** For a page's stand-in: the client prints the query, which is slow the first time, and sends nothing. */
export function useRehearsedQuery(query: DocumentNode) {
  const client = useApolloClient()
  useState(() => {
    client.query({ query, fetchPolicy: 'no-cache', context: { isRehearsed: true } }).catch(() => {})
  })
}
