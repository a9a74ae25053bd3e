import { randomBytes } from 'node:crypto'
import type { Context, Row } from '../types.ts'
import { isAccessible } from './shared.ts'

export type Stream = Row<'LiveStream'>
export type World = Pick<Context, 'store' | 'events'>

const longestBroadcast = 2 * 3_600_000

/** Carries the channel of every stream that ends. */
export const closedChannels = 'closed channels'

export function endStream(stream: Stream, { events }: World, endedAt = Date.now()) {
  if (stream.status === 'ended') return stream
  Object.assign(stream, { status: 'ended', endedAt })
  events.publish(closedChannels, stream.channelName)
  return stream
}

/** Streams are only read through this: both live screens keep asking, so the limit needs no timer. */
export function findStream(matches: (stream: Stream) => boolean, world: World) {
  for (const stream of world.store.filter('LiveStream', ({ status }) => status === 'live')) {
    const limit = stream.startedAt! + longestBroadcast
    if (limit <= Date.now()) endStream(stream, world, limit)
  }
  return world.store.find('LiveStream', matches)
}

export const currentLiveOf = (id: string, world: World) =>
  findStream(({ artistId, status }) => artistId === id && status === 'live', world)

/** Opens the stream's channel to the viewer alone. */
export function tokenFor(stream: Stream, context: Context) {
  const userId = context.viewer.id
  if (!userId || !isAccessible(stream, context)) return null
  stream.tokens ??= {}
  stream.tokens[userId] ??= randomBytes(16).toString('hex')
  return stream.tokens[userId]
}
