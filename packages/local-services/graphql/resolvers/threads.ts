import type { ArtistThreadChannelOrderBy } from '../../../quorel-app/schema/types.generated.ts'
import { page } from '../pages.ts'
import { readMark } from '../seeds/community.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { commentsOn } from './comments.ts'
import { assignSent, isBlocked, isLiked, like, missing, newest, patronOf, requireUser } from './shared.ts'
import { uploadedImage } from './uploads.ts'

type Thread = Row<'ArtistThreadChannel'>

const orders: Record<ArtistThreadChannelOrderBy, 'createdAt' | 'likeCount' | 'commentCount'> = {
  created_at: 'createdAt',
  like_count: 'likeCount',
  comment_count: 'commentCount',
  recommend: 'likeCount',
}

const hasCommented = (thread: Thread, { store, viewer }: Context) =>
  !!store.find('Comment', ({ targetId, commenterId }) => targetId === thread.id && commenterId === viewer.id)

function ownThread(id: string, context: Context) {
  const { id: userId } = requireUser(context)
  const thread = context.store.get('ArtistThreadChannel', id)
  if (!thread || ![thread.artistId, thread.createdByUserId].includes(userId)) throw missing('Thread')
  return thread
}

const isOpen = (thread: Thread, context: Context) =>
  thread.status !== 'archived' &&
  (!thread.isPremium ||
    !!patronOf(thread.artistId, context) ||
    (!!context.viewer.id && [thread.artistId, thread.createdByUserId].includes(context.viewer.id)))

export const threads: Resolvers = {
  Query: {
    artistThreadChannel(_, { id }, context) {
      const thread = context.store.get('ArtistThreadChannel', id)
      return thread && isOpen(thread, context) ? thread : null
    },
    artistThreadChannels(_, { inputs: { artistId, options }, pageInput }, context) {
      const { filter, orderBy } = options ?? {}
      const matches = (thread: Thread) =>
        !filter ||
        (filter === 'my_thread' && thread.createdByUserId === context.viewer.id) ||
        (filter === 'my_comment' && hasCommented(thread, context)) ||
        (filter === 'official' && thread.isOfficial) ||
        thread.category === filter
      const found = context.store.filter(
        'ArtistThreadChannel',
        (thread) =>
          (!artistId || thread.artistId === artistId) &&
          thread.status === 'published' &&
          !isBlocked(thread.createdByUserId, context) &&
          !!matches(thread),
      )
      return page(found.sort(newest(orders[orderBy ?? 'created_at'])), pageInput)
    },
  },

  ArtistThreadChannel: {
    isLike: (thread, _, context) => isLiked(thread.id, context),
    isAllowNotification: (thread, _, { store, viewer }) => !store.marks.has(`mute ${viewer.id} ${thread.id}`),
    comments: (thread, { pageInput }, context) => page(commentsOn(thread.id, context), pageInput),
    commentCount: (thread, _, context) => commentsOn(thread.id, context).length,
    latestComment: (thread, _, context) => commentsOn(thread.id, context)[0] ?? null,
    commentUsers(thread, _, context) {
      const ids = new Set(commentsOn(thread.id, context).map(({ commenterId }) => commenterId))
      return [...ids].flatMap((id) => context.store.get('User', id) ?? []).slice(0, 3)
    },
    userUnread: (thread, _, { store, viewer }) =>
      viewer.id &&
      (store.get('UserUnread', `${thread.id}-${viewer.id}`) ?? readMark(thread.id, viewer.id, null)),
  },

  Mutation: {
    createArtistThreadChannel(_, { inputs: { thumbnail, status, ...inputs } }, context) {
      const user = requireUser(context)
      return context.store.insert('ArtistThreadChannel', {
        ...inputs,
        category: inputs.category ?? null,
        isPremium: !!inputs.isPremium,
        status: status ?? 'published',
        thumbnail: thumbnail?.tmpPath ? uploadedImage(thumbnail.tmpPath) : null,
        createdByUserId: user.id === inputs.artistId ? null : user.id,
        isOfficial: user.id === inputs.artistId,
        createdAt: Date.now(),
        likeCount: 0,
        commentCount: 0,
      })
    },
    updateArtistThreadChannel(_, { id, inputs: { thumbnail, status, ...inputs } }, context) {
      const thread = ownThread(id, context)
      if (thumbnail?.tmpPath) thread.thumbnail = uploadedImage(thumbnail.tmpPath)
      if (status) thread.status = status
      return assignSent(thread, { ...inputs, category: inputs.category ?? null })
    },
    archiveArtistThreadChannel(_, { id }, context) {
      const thread = ownThread(id, context)
      thread.status = 'archived'
      return thread
    },
    likeArtistThreadChannel: (_, { id }, context) =>
      like(context.store.get('ArtistThreadChannel', id), true, context),
    unlikeArtistThreadChannel: (_, { id }, context) =>
      like(context.store.get('ArtistThreadChannel', id), false, context),
    updateArtistThreadMuteStatus(_, { id }, context) {
      const { id: userId } = requireUser(context)
      const { marks } = context.store
      const mark = `mute ${userId} ${id}`
      if (!marks.delete(mark)) marks.add(mark)
      return context.store.get('ArtistThreadChannel', id)
    },
    updateUserUnread: (_, { inputs: { parentId } }, context) =>
      context.store.insert('UserUnread', readMark(parentId ?? '', requireUser(context).id, Date.now())),
  },
}
