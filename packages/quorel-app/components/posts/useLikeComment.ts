import { useApolloClient } from '@apollo/client/react'
import { LikeCommentDocument, UnlikeCommentDocument } from '#/api/operations/comments.generated'
import { useMessage } from '#/i18n/messages'

/** As `useLikePost`, for a comment. */
export function useLikeComment() {
  const client = useApolloClient()
  const { showError } = useMessage()
  return (id: string, isLike?: boolean | null, likeCount?: number | null) => {
    const comment = (change: number) => ({
      __typename: 'Comment' as const,
      id,
      isLike: change > 0,
      likeCount: (likeCount ?? 0) + change,
    })
    const sent = isLike
      ? client.mutate({
          mutation: UnlikeCommentDocument,
          variables: { unlikeCommentId: id },
          optimisticResponse: { unlikeComment: comment(-1) },
        })
      : client.mutate({
          mutation: LikeCommentDocument,
          variables: { likeCommentId: id },
          optimisticResponse: { likeComment: comment(1) },
        })
    return sent.catch(showError)
  }
}
