/*
 * Runs live streams from creation to end, with their likes, comments, tips and audience. Mutations
 * first pass a guard: own for the artist, watched for a viewer, and running where an ended stream
 * must be refused. They then change the stored stream and publish an event, which reaches the
 * subscriptions that listen to the same topic. Tips move points from the viewer and money to the
 * artist's ledger.
 */
import { randomUUID } from 'node:crypto'
import { failure, words } from '../failures.ts'
import { page } from '../pages.ts'
import type { Context, Resolvers } from '../types.ts'
import { currentArtist } from './artists.ts'
import { currentLiveOf, endStream, findStream, type Stream, tokenFor } from './broadcasts.ts'
import { checkContent, commentsOn, createComment } from './comments.ts'
import { deposit } from './ledger.ts'
import { movePoints, requirePoints } from './points.ts'
import { isAccessible, missing, requireUser } from './shared.ts'

/**
 * Publisher and listener must both build the name here, or events wouldn't arrive.
 */
const topic = (kind: 'likes' | 'audience' | 'comments', id: string) => `${kind} ${id}`

const streamOf = (id: string, context: Context) => findStream((stream) => stream.id === id, context)

/**
 * Checks the login, then that the stream exists, then the membership, so each failure has its own
 * error.
 */
function watched(id: string, context: Context) {
  requireUser(context)
  const stream = streamOf(id, context)
  if (!stream) throw missing('Live stream')
  if (!isAccessible(stream, context)) throw failure('For members only.', { errorCode: 'NEED_PATRON' })
  return stream
}

function own(id: string, context: Context) {
  const stream = streamOf(id, context)
  // An unknown stream has no artistId, so it fails here just like a stream of another artist.
  if (stream?.artistId !== currentArtist(context).id) throw missing('Live stream')
  return stream
}

function running(stream: Stream) {
  // A stream that is only ready passes too, so it can be liked and commented on before it starts.
  if (stream.status !== 'ended') return stream
  throw failure('The live stream has ended.', {
    errorCode: 'LIVE_STREAM_ENDED',
    userMessage: words('このライブ配信は終了しました', 'This live stream has ended.'),
  })
}

function takeTip(points: number, { artistId }: Stream, context: Context) {
  // A negative tip would add points, because the amount is negated below.
  if (points < 0) throw failure('A tip is never negative.')
  requirePoints(context, points)
  // Runs once requirePoints has let the amount through. The artist is credited less the default
  // tenth: a tip of 500 points adds 450 to the balance.
  movePoints(context, 'consume:tip', -points)
  deposit({ artistId, source: 'tip', sales: points }, context.store)
}

const answer = <Field extends string>(field: Field, value: unknown) => ({ [field]: value })

export const liveStreams: Resolvers = {
  Query: {
    liveStream: (_, { id }, context) => streamOf(id, context) ?? null,
    // Without access the page is empty, where watched would throw.
    liveStreamComments(_, { id, pageInput }, context) {
      const stream = streamOf(id, context)
      return page(stream && isAccessible(stream, context) ? commentsOn(id, context) : [], pageInput)
    },
  },

  LiveStream: {
    token: (stream, _, context) => tokenFor(stream, context),
    subscriberCount: ({ visitors }) => visitors?.length ?? 0,
  },

  // A subscription starts with the present count, so that whoever comes later doesn't see 0.
  Subscription: {
    liveStreamLiked: (_, { id }, context) =>
      context.events.listen(topic('likes', id), [
        answer('liveStreamLiked', { count: watched(id, context).likeCount ?? 0 }),
      ]),
    liveStreamCommentCreated: (_, { id }, context) =>
      context.events.listen(topic('comments', watched(id, context).id)),
    // `windows` has an entry for each open subscription, while `visitors` keeps each fan once,
    // even after they leave.
    liveStreamSubscribed(_, { id }, context) {
      const stream = watched(id, context)
      const userId = requireUser(context).id
      // The artist isn't counted, and a fan with two windows counts once.
      const fans = (userIds: string[]) => [...new Set(userIds)].filter((other) => other !== stream.artistId)
      stream.windows ??= []
      const { windows } = stream
      const name = topic('audience', id)
      const tell = () =>
        context.events.publish(name, answer('liveStreamSubscribed', { count: fans(windows).length }))
      // Takes out a single entry, so a fan who closes one of two windows is still counted.
      const audience = context.events.listen(name, [], () => {
        windows.splice(windows.indexOf(userId), 1)
        tell()
      })
      // Comes after listen, so that the count published below can reach the new listener as well.
      windows.push(userId)
      // Whoever opens a stream that has ended is in the audience but not among its visitors.
      if (stream.status !== 'ended') stream.visitors = fans([...(stream.visitors ?? []), userId])
      tell()
      return audience
    },
  },

  Mutation: {
    createLiveStream: (_, { inputs }, context) =>
      context.store.insert('LiveStream', {
        artistId: currentArtist(context).id,
        status: 'ready',
        isPremium: !!inputs.isPremium,
        likeCount: 0,
        commentCount: 0,
        tipTotal: 0,
        channelName: randomUUID(),
        startedAt: null,
        endedAt: null,
      }),
    startLiveStream(_, { id }, context) {
      const stream = running(own(id, context))
      // Starting twice changes nothing, so startedAt keeps the first time.
      if (stream.status === 'live') return stream
      if (currentLiveOf(stream.artistId!, context))
        throw failure('Another stream is running.', {
          userMessage: words('すでにライブ配信中です', 'You are already live.'),
        })
      return Object.assign(stream, { status: 'live', startedAt: Date.now() })
    },
    endLiveStream: (_, { id }, context) => endStream(own(id, context), context),
    likeLiveStream(_, { id }, context) {
      const stream = running(watched(id, context))
      stream.likeCount = (stream.likeCount ?? 0) + 1
      context.events.publish(topic('likes', id), answer('liveStreamLiked', { count: stream.likeCount }))
      return stream
    },
    createLiveStreamComment(_, { id, inputs: { content, tip } }, context) {
      const stream = running(watched(id, context))
      const points = tip?.points ?? 0
      // The content is checked before points are taken, so a refused comment costs nothing.
      checkContent(content, !!points)
      if (points) takeTip(points, stream, context)
      const comment = createComment(_, { id, inputs: { content, tip } }, context)
      // Added after the comment was created, so a failure there leaves the total as it was.
      stream.tipTotal = (stream.tipTotal ?? 0) + points
      context.events.publish(topic('comments', id), answer('liveStreamCommentCreated', comment))
      return comment
    },
  },
}
