import { useApolloClient } from '@apollo/client/react'
import { DeletePostReplyDocument, ReplyPostDocument } from '#/api/operations/posts.generated'
import { useLike } from '#/components/posts/useLike'
import type { CommentLike } from './PostReplyItem'
import type { ReplyValues } from './ReplyForm'
import { useModeration } from './useModeration'
import { LikePostReplyDocument, UnlikePostReplyDocument } from './usePostReplies.generated'
import { deleteOrFindGone, useSending } from './useSending'

/** What `useComments` is for comments, for the replies to a post. */
export function usePostReplies(postId: string, refetch: () => Promise<unknown>) {
  const client = useApolloClient()
  const { sentId, send } = useSending(ReplyPostDocument)
  const moderation = useModeration('post-replies', refetch)
  const like = useLike('PostReply', {
    like: (_, likePostReply) =>
      client.mutate({
        mutation: LikePostReplyDocument,
        variables: { id: likePostReply.id },
        optimisticResponse: { likePostReply },
      }),
    unlike: (_, unlikePostReply) =>
      client.mutate({
        mutation: UnlikePostReplyDocument,
        variables: { id: unlikePostReply.id },
        optimisticResponse: { unlikePostReply },
      }),
  })

  const onReply = ({ content }: ReplyValues) => send({ replyPostInputs: { postId, content } })

  return {
    listProps: {
      sentId,
      ...moderation,
      onDeleteComment: (deletePostReplyId: string) =>
        deleteOrFindGone(
          client,
          { __typename: 'PostReply', id: deletePostReplyId },
          client.mutate({ mutation: DeletePostReplyDocument, variables: { deletePostReplyId } }),
        ),
      onLikeOrUnlikeComment: ({ commentId, isLike, likeCount }: CommentLike) =>
        like(commentId, isLike, likeCount),
    },
    formProps: { onReply },
  }
}
