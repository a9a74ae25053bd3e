import type { TypedDocumentNode } from '@apollo/client'
import * as Operations from '#/api/operations/comments.generated'

/** A mutation, and the root field that holds its answer. */
type LikeStep = readonly [TypedDocumentNode<object, Operations.LikeItemCommentMutationVariables>, string]

export interface CommentEvents {
  /** What the events call the id of the target. */
  idKey: string
  name: string
  tracksLikes?: boolean
}

interface CommentTarget {
  create: TypedDocumentNode<object, Operations.CreateItemCommentMutationVariables>
  remove: TypedDocumentNode<object, Operations.DeleteItemCommentMutationVariables>
  like: LikeStep
  unlike: LikeStep
  /** What a report calls a comment. */
  contentType: string
  events: CommentEvents
}

/** As the address of a comment's replies spells it. */
export type CommentTargetType = 'threads' | 'items' | 'missions'

/** What can be commented. */
export const commentTargets: Record<CommentTargetType, CommentTarget> = {
  threads: {
    create: Operations.CreateArtistThreadCommentDocument,
    remove: Operations.DeleteArtistThreadCommentDocument,
    like: [Operations.LikeThreadCommentDocument, 'likeArtistThreadChannelComment'],
    unlike: [Operations.UnlikeThreadCommentDocument, 'unlikeArtistThreadChannelComment'],
    contentType: 'thread-comments',
    events: { idKey: 'threadId', name: 'thread' },
  },
  items: {
    create: Operations.CreateItemCommentDocument,
    remove: Operations.DeleteItemCommentDocument,
    like: [Operations.LikeItemCommentDocument, 'likeItemComment'],
    unlike: [Operations.UnlikeItemCommentDocument, 'unlikeItemComment'],
    contentType: 'item-comments',
    events: { idKey: 'itemId', name: 'itemDetail', tracksLikes: true },
  },
  missions: {
    create: Operations.CreateMissionCommentDocument,
    remove: Operations.DeleteMissionCommentDocument,
    like: [Operations.LikeMissionCommentDocument, 'likeMissionComment'],
    unlike: [Operations.UnlikeMissionCommentDocument, 'unlikeMissionComment'],
    contentType: 'mission-comments',
    events: { idKey: 'missionId', name: 'missionDetail', tracksLikes: true },
  },
}
