import { LikePostDocument, UnlikePostDocument } from '#/api/operations/posts.generated'
import { useLike } from './useLike'

export const useLikePost = () =>
  useLike('Post', {
    like: (client, likePost) =>
      client.mutate({
        mutation: LikePostDocument,
        variables: { likePostPostId: likePost.id },
        optimisticResponse: { likePost },
      }),
    unlike: (client, unlikePost) =>
      client.mutate({
        mutation: UnlikePostDocument,
        variables: { unlikePostPostId: unlikePost.id },
        optimisticResponse: { unlikePost },
      }),
  })
