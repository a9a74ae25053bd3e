import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import type { LiveComment } from '#/components/live/liveComments'
import { owesInformation } from '#/components/memberships/premiumAccess'
import type { Sent } from '#/shell/data/claims'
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

/** Looks for a tip among what came since it was sent, the newest first. */
export async function findTip(
  { comments, next }: CommentPage,
  wanted: Tip & { userId: string },
  sent: Pick<Sent, 'since' | 'ownOf'>,
  newer: readonly LiveComment[] = [],
): Promise<LiveComment | undefined> {
  const isLike = ({ commenter, tip, content }: LiveComment) =>
    commenter?.id === wanted.userId && (tip?.points ?? 0) === wanted.point && content === wanted.content
  const equal = [...newer, ...comments.filter(isLike)]
  const goesOn = next && (comments.at(-1)?.createdAt ?? 0) >= sent.since
  return goesOn ? findTip(await next(), wanted, sent, equal) : sent.ownOf(equal)
}
