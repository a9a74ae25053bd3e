import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import type { LiveComment } from '#/components/live/liveComments'
import { owesInformation } from '#/components/memberships/premiumAccess'
import type { ArtistCurrentLiveStreamQuery, LiveDetailQuery } from './LiveDetail.generated'

export type ViewerPhase =
  'loading' | 'membersOnly' | 'informationOwed' | 'waiting' | 'live' | 'ended' | 'anotherStream'

/** Undefined is what no answer has told yet, null what the service says there is none of. */
export interface Answers {
  stream?: LiveDetailQuery['liveStream']
  user?: LiveDetailQuery['user']
  currentLive?: NonNullable<ArtistCurrentLiveStreamQuery['artist']>['currentLive']
  /** It has ended earlier in this visit, or the token has expired. */
  isOver?: boolean
}

export function viewerPhase({ stream, user, currentLive, isOver }: Answers): ViewerPhase {
  if (stream && currentLive && currentLive.id !== stream.id) return 'anotherStream'
  if (isOver || stream === null || currentLive === null || stream?.status === LiveStreamStatus.Ended)
    return 'ended'
  if (!stream) return 'loading'
  if (!stream.isAccessible) return 'membersOnly'
  if (owesInformation(stream.artist?.patron, user)) return 'informationOwed'
  return stream.status === LiveStreamStatus.Live ? 'live' : 'waiting'
}

export type Tip = { point: number; content: string }

type CommentPage = { comments: LiveComment[]; next?: () => Promise<CommentPage> }

/** Looks for a tip among what came after the known comments, the newest first: an equal one before them is another. */
export async function findTip(
  { comments, next }: CommentPage,
  wanted: Tip & { userId: string; known: readonly string[] },
): Promise<LiveComment | undefined> {
  for (const comment of comments) {
    const { id, commenter, tip, content } = comment
    if (wanted.known.includes(id)) return undefined
    if (commenter?.id === wanted.userId && (tip?.points ?? 0) === wanted.point && content === wanted.content)
      return comment
  }
  return next && findTip(await next(), wanted)
}
