import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useMessage } from '#/i18n/messages'

type Liked<Type> = { __typename: Type; id: string; isLike: boolean; likeCount: number }
type Send<Type> = (client: ApolloClient, answer: Liked<Type>) => Promise<unknown>

/**
 * Likes something, or takes the like back. The screen shows it at once, as `send` hands the answer on as the
 * optimistic one; a refused like goes back and says why.
 */
export function useLike<Type extends string>(
  __typename: Type,
  send: { like: Send<Type>; unlike: Send<Type> },
) {
  const client = useApolloClient()
  const { showError } = useMessage()
  return (id: string, isLike?: boolean | null, likeCount?: number | null) => {
    const answer = { __typename, id, isLike: !isLike, likeCount: (likeCount ?? 0) + (isLike ? -1 : 1) }
    return send[isLike ? 'unlike' : 'like'](client, answer).catch(showError)
  }
}
