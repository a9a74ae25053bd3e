import { LikeCommentDocument, UnlikeCommentDocument } from '#/api/operations/comments.generated'
import { useLike } from './useLike'

export const useLikeComment = () =>
  useLike('Comment', {
    like: (client, likeComment) =>
      client.mutate({
        mutation: LikeCommentDocument,
        variables: { likeCommentId: likeComment.id },
        optimisticResponse: { likeComment },
      }),
    unlike: (client, unlikeComment) =>
      client.mutate({
        mutation: UnlikeCommentDocument,
        variables: { unlikeCommentId: unlikeComment.id },
        optimisticResponse: { unlikeComment },
      }),
  })
