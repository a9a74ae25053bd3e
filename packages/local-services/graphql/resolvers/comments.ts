/*
 * Keeps comments and replies in one table for items, missions, thread channels and live streams.
 * Each row names its target by targetId, and a reply also names its parent. The target's
 * commentCount follows top-level comments only, going up in createComment and down in
 * deleteComment. Reading leaves out commenters for whom isBlocked holds. Items, missions and
 * threads share the same resolver functions, since the id alone finds the target.
 */
import type { CommunityCommentInput } from '../../../quorel-app/schema/types.generated.ts'
import { failure } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { isBlocked, isLiked, like, missing, newest, requireUser } from './shared.ts'
import { uploadedImage } from './uploads.ts'

/**
 * filter returns a new array, so the sort doesn't reorder the list that was passed in.
 */
const shown = (comments: Row<'Comment'>[], context: Context) =>
  comments.filter(({ commenterId }) => !isBlocked(commenterId, context)).sort(newest('createdAt'))

/**
 * Replies carry the same targetId as their parent, so they have to be taken out here.
 */
export const commentsOn = (targetId: string, context: Context) =>
  shown(
    context.store.by('Comment', 'targetId', targetId).filter((comment) => !comment.parentCommentId),
    context,
  )

const repliesTo = (commentId: string, context: Context) =>
  shown(context.store.by('Comment', 'parentCommentId', commentId), context)

/** Refuses what no comment or reply may words. */
export function checkContent(content: string | null | undefined, mayBeEmpty = false) {
  // Only builds the error; the lines below throw it. The details point to the content field.
  const refuse = (type: string, message: string) =>
    failure(message, { details: [{ path: ['content'], type, message }] })
  if (!content && !mayBeEmpty) throw refuse('string.empty', 'The comment is empty.')
  // Exactly 200 passes. length counts UTF-16 units, so many an emoji counts as two or more.
  if (content && content.length > 200) throw refuse('string.max', 'The comment is too long.')
}

/** Whatever can be commented and counts its comments. */
const findTarget = (id: string | undefined, { store }: Context) =>
  store.get('Item', id) ??
  store.get('Mission', id) ??
  store.get('ArtistThreadChannel', id) ??
  store.get('LiveStream', id)

/**
 * Changes the row in place and stops at zero. A target that isn't found is passed over without an
 * error.
 */
const addTo = (row: { commentCount?: number | null } | undefined, change: number) => {
  if (row) row.commentCount = Math.max(0, (row.commentCount ?? 0) + change)
}

export function createComment(
  _: unknown,
  { id, inputs }: { id: string; inputs: CommunityCommentInput },
  context: Context,
) {
  const { id: commenterId } = requireUser(context)
  const { content, resources, replyToId, tip } = inputs
  const parent = context.store.get('Comment', replyToId)
  // A reply to a comment that no longer exists is refused; otherwise it would be stored as a
  // top-level comment.
  if (replyToId && !parent) throw missing('Comment')
  // Images or a tip can stand without words. The check comes before the count is raised, so
  // refused content leaves the count alone.
  checkContent(content, !!resources?.length || !!tip)
  // Replies don't count towards the target; replyCount covers them.
  if (!parent) addTo(findTarget(id, context), 1)
  return context.store.insert('Comment', {
    targetId: id,
    commenterId,
    parentCommentId: parent?.id ?? null,
    content,
    resources: resources?.map(({ tmpPath }) => uploadedImage(tmpPath ?? '')) ?? [],
    resource: null,
    tip: tip ?? null,
    createdAt: Date.now(),
    likeCount: 0,
  })
}

function deleteComment(_: unknown, { id, commentId }: { id: string; commentId: string }, context: Context) {
  const { id: userId } = requireUser(context)
  const { store } = context
  const comment = store.get('Comment', commentId)
  // The host is judged by the target that id names, so a comment on any other target must be
  // refused before that.
  if (!comment || comment.targetId !== id) throw missing('Comment')
  // Some targets name their artist as artistId, items as issuedArtistId. If the target is gone,
  // both are undefined and only the commenter may delete.
  const target = findTarget(id, context) as { artistId?: string; issuedArtistId?: string } | undefined
  const isHost = [target?.artistId, target?.issuedArtistId].includes(userId)
  if (comment.commenterId !== userId && !isHost) throw failure('Not yours.', { code: 'FORBIDDEN' })
  // Undoes what createComment added, so replies are left out here as well.
  if (!comment.parentCommentId) addTo(findTarget(id, context), -1)
  // The answer still names the parent, so only the record goes.
  store.remove('Comment', commentId)
  return comment
}

/**
 * Made once for each direction: the outer call fixes liked, and the function it returns is the
 * resolver.
 */
const setLike =
  (liked: boolean) =>
  (_: unknown, { inputs }: { inputs: { commentId: string } }, context: Context) =>
    like(context.store.get('Comment', inputs.commentId), liked, context)

/**
 * A blocked commenter's comment is answered with null, just like an unknown id.
 */
const find = (_: unknown, { commentId }: { commentId: string }, context: Context) => {
  const comment = context.store.get('Comment', commentId)
  return comment && !isBlocked(comment.commenterId, context) ? comment : null
}

export const comments: Resolvers = {
  Query: { artistThreadChannelComment: find, itemComment: find, missionComment: find },

  Comment: {
    isLike: (comment, _, context) => isLiked(comment.id, context),
    // commenterId may belong to either table. Artists are tried first, so an id found in both
    // shows the artist.
    commenter: ({ commenterId }: Row<'Comment'>, _, { store }) =>
      store.get('Artist', commenterId) ?? store.get('User', commenterId),
    // Counts the same filtered replies that the list shows, so the number can differ between
    // viewers.
    replyCount: (comment, _, context) => repliesTo(comment.id, context).length,
    replies: (comment, { pageInput }, context) => page(repliesTo(comment.id, context), pageInput),
  },

  Mutation: {
    createItemComment: createComment,
    createMissionComment: createComment,
    createArtistThreadComment: createComment,
    deleteItemComment: deleteComment,
    deleteMissionComment: deleteComment,
    deleteArtistThreadComment: deleteComment,
    likeItemComment: setLike(true),
    likeMissionComment: setLike(true),
    likeArtistThreadChannelComment: setLike(true),
    unlikeItemComment: setLike(false),
    unlikeMissionComment: setLike(false),
    unlikeArtistThreadChannelComment: setLike(false),
    // This pair takes the comment's id directly instead of inputs.commentId, so setLike doesn't
    // fit.
    likeComment: (_, { id }, context) => like(context.store.get('Comment', id), true, context),
    unlikeComment: (_, { id }, context) => like(context.store.get('Comment', id), false, context),
  },
}
