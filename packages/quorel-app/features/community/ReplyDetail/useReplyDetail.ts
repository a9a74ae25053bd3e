import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { CommentTargetType } from '#/components/comments/commentTargets'
import { useComments } from '#/components/comments/useComments'
import { createPageHook } from '#/components/page'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  ItemReplyDetailDocument,
  type ItemReplyDetailQuery,
  MissionReplyDetailDocument,
  type MissionReplyDetailQuery,
  ThreadReplyDetailDocument,
  type ThreadReplyDetailQuery,
  type ThreadReplyDetailQueryVariables,
} from './ReplyDetail.generated'

type Answer = Partial<ThreadReplyDetailQuery & MissionReplyDetailQuery & ItemReplyDetailQuery>

const queries: Record<CommentTargetType, TypedDocumentNode<Answer, ThreadReplyDetailQueryVariables>> = {
  threads: ThreadReplyDetailDocument,
  missions: MissionReplyDetailDocument,
  items: ItemReplyDetailDocument,
}

const commentOf = (data?: Answer) =>
  data?.artistThreadChannelComment ?? data?.missionComment ?? data?.itemComment
const ownerOf = (data?: Answer) => data?.artistThreadChannel ?? data?.mission ?? data?.item
const artistIdOf = (data?: Answer) =>
  (data?.artistThreadChannel ?? data?.mission)?.artistId ?? data?.item?.issuedArtist?.id ?? ''

export const useReplyDetail = createPageHook(() => {
  const { query } = useRouteNavigation().router
  const { id = '', commentId = '' } = query
  const type = query.type as CommentTargetType
  const { cache } = useApolloClient()
  const list = usePagedList({
    query: queries[type],
    variables: { id, commentId, pageInput: { limit: 100 } },
    list: (data) => commentOf(data)?.replies,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  // After a deletion, what was there before is still at hand.
  const isGone = !!list.error && serviceFailure(list.error).code === 'NOT_FOUND'
  const found = isGone ? undefined : commentOf(list.data)
  const artistId = artistIdOf(list.data)
  const { listProps, formProps } = useComments({
    type,
    id,
    artistId,
    refetch() {
      const owner = ownerOf(list.data)
      // Further down, the list on the page before would keep what a blocked user has written.
      if (owner) cache.evict({ id: cache.identify(owner), fieldName: 'comments' })
      return list.retry()
    },
    parent: { replyToId: commentId, replyToAccountId: found?.commenter?.accountId },
    // Every kind is counted under `threadId` here.
    events: { idKey: 'threadId', name: type.slice(0, -1) },
  })

  return {
    state: {
      isKnown: isGone || !!list.data,
      comment: found && { ...found, replies: null },
      replies: list.items,
      paging: list.paging,
      artistId,
      user: list.data?.user,
    },
    actions: { listProps, onReply: formProps.onReply },
  }
})
