import { failure } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers } from '../types.ts'
import { currentArtist } from './artists.ts'
import { commentsOn, createComment } from './comments.ts'
import { missing, requireUser } from './shared.ts'

const topic = (kind: 'likes' | 'audience' | 'comments', id: string) => `${kind} ${id}`

function running(id: string, { store }: Context) {
  const stream = store.get('LiveStream', id)
  if (!stream) throw missing('Live stream')
  if (stream.status === 'ended')
    throw failure('The live stream has ended.', { errorCode: 'LIVE_STREAM_ENDED' })
  return stream
}

function ownRunning(id: string, context: Context) {
  const stream = running(id, context)
  if (stream.artistId !== currentArtist(context).id) throw missing('Live stream')
  return stream
}

// A subscription starts with the present count, so that whoever comes later doesn't see 0.
const answer = <Field extends string>(field: Field, value: unknown) => ({ [field]: value })

export const liveStreams: Resolvers = {
  Query: {
    liveStream: (_, { id }, { store }) => store.get('LiveStream', id) ?? null,
    liveStreamComments: (_, { id, pageInput }, context) => page(commentsOn(id, context), pageInput),
  },

  LiveStream: {
    subscriberCount: ({ id, subscriberCount }, _, { events }) =>
      events.count(topic('audience', id)) || (subscriberCount ?? 0),
  },

  Subscription: {
    liveStreamLiked: (_, { id }, { events, store }) =>
      events.listen(topic('likes', id), [
        answer('liveStreamLiked', { count: store.get('LiveStream', id)?.likeCount ?? 0 }),
      ]),
    liveStreamCommentCreated: (_, { id }, { events }) => events.listen(topic('comments', id)),
    liveStreamSubscribed(_, { id }, { events }) {
      const name = topic('audience', id)
      const tell = () => events.publish(name, answer('liveStreamSubscribed', { count: events.count(name) }))
      const audience = events.listen(name, [], tell)
      tell()
      return audience
    },
  },

  Mutation: {
    createLiveStream(_, { inputs }, context) {
      const artist = currentArtist(context)
      return context.store.insert('LiveStream', {
        artistId: artist.id,
        status: 'ready',
        isPremium: inputs.isPremium,
        likeCount: 0,
        commentCount: 0,
        subscriberCount: 0,
        tipTotal: 0,
        channelName: `channel-${artist.id}`,
        token: 'local',
        startedAt: null,
        endedAt: null,
      })
    },
    startLiveStream: (_, { id }, context) =>
      Object.assign(ownRunning(id, context), { status: 'live', startedAt: Date.now() }),
    endLiveStream: (_, { id }, context) =>
      Object.assign(ownRunning(id, context), { status: 'ended', endedAt: Date.now() }),
    likeLiveStream(_, { id }, context) {
      requireUser(context)
      const stream = running(id, context)
      stream.likeCount = (stream.likeCount ?? 0) + 1
      context.events.publish(topic('likes', id), answer('liveStreamLiked', { count: stream.likeCount }))
      return stream
    },
    createLiveStreamComment(_, args, context) {
      const stream = running(args.id, context)
      const comment = createComment(_, args, context)
      stream.tipTotal = (stream.tipTotal ?? 0) + (comment.tip?.points ?? 0)
      context.events.publish(topic('comments', args.id), answer('liveStreamCommentCreated', comment))
      return comment
    },
  },
}
