import { useApolloClient } from '@apollo/client/react'
import { LikePostDocument, UnlikePostDocument } from '#/api/operations/posts.generated'
import { useMessage } from '#/i18n/messages'

/** Likes a post, or takes the like back. The screen shows it at once; a refused one goes back and says why. */
export function useLikePost() {
  const client = useApolloClient()
  const { showError } = useMessage()
  return (id: string, isLike?: boolean | null, likeCount?: number | null) => {
    const post = (change: number) => ({
      __typename: 'Post' as const,
      id,
      isLike: change > 0,
      likeCount: (likeCount ?? 0) + change,
    })
    const sent = isLike
      ? client.mutate({
          mutation: UnlikePostDocument,
          variables: { unlikePostPostId: id },
          optimisticResponse: { unlikePost: post(-1) },
        })
      : client.mutate({
          mutation: LikePostDocument,
          variables: { likePostPostId: id },
          optimisticResponse: { likePost: post(1) },
        })
    return sent.catch(showError)
  }
}
