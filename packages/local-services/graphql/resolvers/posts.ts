/*
 * Serves single posts with their likes and replies, and lets signed-in users reply and delete.
 * Most paths to a post by id go through `findPost`, which hides unpublished ones from everybody
 * but their artist. Replies are rows of their own that point to the post, and the list and the
 * count are worked out from them on each read.
 */
import { failure } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers } from '../types.ts'
import { checkContent } from './comments.ts'
import { isAccessible, isBlocked, isLiked, like, missing, newest, requireUser } from './shared.ts'

/**
 * A hidden post comes back as undefined, just like an unknown id, so callers cannot tell the two
 * apart.
 */
const findPost = (id: string, { store, viewer }: Context) => {
  const post = store.get('Post', id)
  return post && (post.status === 'published' || post.artistId === viewer.id) ? post : undefined
}

/**
 * Replies by people who are blocked for this viewer are left out. `replyCount` and `replies` both
 * use this list, so the number matches what is shown.
 */
const repliesTo = (postId: string, context: Context) =>
  context.store
    .by('PostReply', 'replyToId', postId)
    .filter(({ responderId }) => !isBlocked(responderId, context))
    .sort(newest('createdAt'))

export const posts: Resolvers = {
  Query: {
    post: (_, { id }, context) => findPost(id, context) ?? null,
  },

  Post: {
    isLike: (post, _, context) => isLiked(post.id, context),
    isAccessible: (post, _, context) => isAccessible(post, context),
    replyCount: (post, _, context) => repliesTo(post.id, context).length,
    replies: (post, { pageInput }, context) => page(repliesTo(post.id, context), pageInput),
  },

  PostReply: {
    isLike: (reply, _, context) => isLiked(reply.id, context),
    // Artists and users both reply, and the row does not say which; the artist is looked up first.
    responder: ({ responderId }, _, { store }) =>
      store.get('Artist', responderId) ?? store.get('User', responderId),
  },

  Mutation: {
    likePost: (_, { postId }, context) => like(findPost(postId, context), true, context),
    unlikePost: (_, { postId }, context) => like(findPost(postId, context), false, context),
    likePostReply: (_, { id }, context) => like(context.store.get('PostReply', id), true, context),
    unlikePostReply: (_, { id }, context) => like(context.store.get('PostReply', id), false, context),
    replyPost(_, { inputs: { postId, content } }, context) {
      const { id: responderId } = requireUser(context)
      const post = findPost(postId, context)
      if (!post) throw missing('Post')
      checkContent(content)
      return context.store.insert('PostReply', {
        replyToId: postId,
        responderId,
        content,
        createdAt: Date.now(),
        likeCount: 0,
      })
    },
    deletePostReply(_, { id }, context) {
      const { id: userId } = requireUser(context)
      const reply = context.store.get('PostReply', id)
      const post = context.store.get('Post', reply?.replyToId)
      if (!reply || !post) throw missing('Reply')
      // Two people may delete a reply: whoever wrote it and the artist whose post it stands under.
      if (reply.responderId !== userId && post.artistId !== userId)
        throw failure('Not yours.', { code: 'FORBIDDEN' })
      context.store.remove('PostReply', id)
      return reply
    },
    deletePost(_, { postId }, context) {
      const { id: userId } = requireUser(context)
      const post = findPost(postId, context)
      if (!post) throw missing('Post')
      // Another artist's published post gets this refusal; an unpublished one was already reported
      // as missing above.
      if (post.artistId !== userId) throw failure('Not yours.', { code: 'FORBIDDEN' })
      context.store.remove('Post', postId)
      // The row was read before its removal, so the answer can still describe it.
      return post
    },
  },
}
