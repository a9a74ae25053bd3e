import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import { GetOlderCommentsDocument } from '#/api/operations/live-streams.generated'
import { liveCommentListHandle } from '#/components/live/LiveCommentList'
import { commentsPerPage, type LiveComment } from '#/components/live/liveComments'
import type { useLiveFeed } from '#/components/live/useLiveFeed'
import { PrepaidPointBalanceDocument } from '#/components/points/points.generated'
import { itemsOf } from '#/shell/data/connection'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { CreateLiveStreamCommentDocument } from './LiveDetail.generated'
import { findTip, type Tip } from './viewerRules'

interface Situation {
  id: string
  artistId: string
  userId: string
  balance: number
  feed: ReturnType<typeof useLiveFeed>
}

async function askComments(ask: Ask, id: string, cursor?: string) {
  const pageInput = { limit: commentsPerPage, cursor }
  const { liveStreamComments } = await ask(GetOlderCommentsDocument, { id, pageInput })
  const { hasNextPage, endCursor } = liveStreamComments?.pageInfo ?? {}
  const goesOn = hasNextPage && endCursor && endCursor !== cursor
  return {
    comments: itemsOf(liveStreamComments),
    next: goesOn ? () => askComments(ask, id, endCursor) : undefined,
  }
}

export function useTip({ id, artistId, userId, balance, feed }: Situation) {
  const client = useApolloClient()
  const [lastCommentPoint, setLastCommentPoint] = useState<LiveComment>()
  const { charge, busy } = useCharge(CreateLiveStreamCommentDocument, {
    keyed: false,
    async recover({ inputs }, ask) {
      const [purse, newest] = await Promise.all([ask(PrepaidPointBalanceDocument), askComments(ask, id)])
      // Without the earlier comments, only the balance tells this tip from an equal one of before.
      if (!feed.isFetched && (purse.prepaidPointBalance?.balance ?? 0) >= balance) return undefined
      const tip = { point: inputs.tip?.points ?? 0, content: inputs.content ?? '' }
      const known = feed.comments.concat(lastCommentPoint ?? [])
      const found = await findTip(newest, { ...tip, userId, known })
      return found && { createLiveStreamComment: found }
    },
  })

  /** A failure is shown, and `onSent` isn't called. */
  async function onSendPoint({ point, content }: Tip, onSent: () => void) {
    const inputs = { artistId, content, tip: { points: point } }
    const result = await charge({ id, inputs }, ({ createLiveStreamComment: comment }) => {
      onSent()
      if (!comment) return
      feed.add(comment)
      setLastCommentPoint(comment)
      liveCommentListHandle.current?.toBottom()
    })
    showChargeFailure(result)
    // The points may have gone elsewhere.
    if (result.outcome === 'refused') askerOf(client)(PrepaidPointBalanceDocument).catch(() => {})
  }

  return { lastCommentPoint, isTipping: busy, onSendPoint }
}
