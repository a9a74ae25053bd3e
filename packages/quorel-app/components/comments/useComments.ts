import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useLike } from '#/components/posts/useLike'
import { LateSuccess } from '#/shell/data/nothingToTell'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useTrackWithKey } from '#/shell/services/analytics'
import { type CommentEvents, type CommentTargetType, commentTargets } from './commentTargets'
import type { CommentLike } from './PostReplyItem'
import type { ReplyValues } from './ReplyForm'
import { useModeration } from './useModeration'
import { useReplyToReply } from './useReplyToReply'
import { deleteOrFindGone, useSending } from './useSending'

interface CommentsOptions {
  type: CommentTargetType
  /** Of the thread, item or mission. */
  id: string
  artistId: string
  /** Asks for the list again, after a block. */
  refetch: () => Promise<unknown>
  /** On a screen where everything answers one comment. */
  parent?: { replyToId: string; replyToAccountId?: string | null }
  /** In place of the target's own. */
  events?: CommentEvents
  /** Also after the screen was left. */
  onSent?: () => void
}

/**
 * All that can be done with the comments of a thread, item or mission:
 * `<PostReplyThread {...listProps} />` and `<ReplyForm {...formProps} />`.
 */
export function useComments({ type, id, artistId, refetch, parent, events, onSent }: CommentsOptions) {
  const client = useApolloClient()
  const trackWithKey = useTrackWithKey()
  const target = commentTargets[type]
  const { data: answered, onReplyToReply, onRemoveReplyToReply, onAnswered } = useReplyToReply()
  const moderation = useModeration(target.contentType, refetch)

  const { idKey, name, tracksLikes } = events ?? target.events
  const track = (event: string) => trackWithKey(event, { [idKey]: id, artistId, name })
  const { sentId, send: sendComment } = useSending(target.create, {
    afterwards() {
      track('click_sendComment')
      onSent?.()
    },
  })

  async function onReply(values: ReplyValues) {
    const inputs = {
      artistId,
      replyToId: answered.replyToCommentId,
      replyToAccountId: answered.replyToAccountId,
      ...parent,
      ...values,
    }
    await sendComment({ id, inputs }).catch((error) => {
      // What was to be answered is gone: another try would fail too.
      if (inputs.replyToId && serviceFailure(error).code === 'NOT_FOUND') onRemoveReplyToReply()
      if (error instanceof LateSuccess) onAnswered(answered)
      throw error
    })
    onAnswered(answered)
  }

  async function onDeleteComment(commentId: string) {
    const deleting = client.mutate({ mutation: target.remove, variables: { id, commentId } })
    await deleteOrFindGone(client, { __typename: 'Comment', id: commentId }, deleting)
    track('click_deleteComment')
    if (commentId === answered.replyToCommentId) onRemoveReplyToReply()
  }

  const send = (step: 'like' | 'unlike') => async (_: ApolloClient, comment: { id: string }) => {
    const [mutation, field] = target[step]
    await client.mutate({
      mutation,
      variables: { inputs: { id, commentId: comment.id } },
      optimisticResponse: { [field]: comment },
    })
    if (tracksLikes) track(`click_${step}Comment`)
  }
  const like = useLike('Comment', { like: send('like'), unlike: send('unlike') })

  return {
    listProps: {
      type,
      typeId: id,
      sentId,
      ...moderation,
      onDeleteComment,
      onLikeOrUnlikeComment: ({ commentId, isLike, likeCount }: CommentLike) =>
        like(commentId, isLike, likeCount),
      onReplyToReply,
    },
    formProps: {
      visibleImage: true,
      onReply,
      replyToDisplayName: answered.replyToDisplayName,
      onRemoveReplyToReply,
    },
  }
}
