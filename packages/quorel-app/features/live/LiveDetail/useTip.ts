import { useState } from 'react'
import { GetOlderCommentsDocument } from '#/api/operations/live-streams.generated'
import { PrepaidPointBalanceDocument } from '#/api/operations/payments.generated'
import { liveCommentListHandle } from '#/components/live/LiveCommentList'
import { commentsPerPage, type LiveComment } from '#/components/live/liveComments'
import type { useLiveFeed } from '#/components/live/useLiveFeed'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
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

/** Sends the viewer's tips and comments. */
export function useTip({ id, artistId, userId, balance, feed }: Situation) {
  const [lastCommentPoint, setLastCommentPoint] = useState<LiveComment>()
  function list(comment: LiveComment | null) {
    if (comment) feed.add(comment)
    liveCommentListHandle.current?.toBottom()
  }

  const { charge, busy } = useCharge(CreateLiveStreamCommentDocument, {
    keyed: false,
    history: ({ inputs }) => (inputs.tip ? routes.PointOrders : undefined),
    async recover({ inputs }, ask) {
      const [purse, newest] = await Promise.all([ask(PrepaidPointBalanceDocument), askComments(ask, id)])
      // Without the earlier comments, only the balance tells this tip from an equal one of before.
      const hasPaid = !!inputs.tip && (purse.prepaidPointBalance?.balance ?? 0) < balance
      if (!feed.isFetched && !hasPaid) return undefined
      const tip = { point: inputs.tip?.points ?? 0, content: inputs.content ?? '' }
      const known = feed.comments.concat(lastCommentPoint ?? [])
      const found = await findTip(newest, { ...tip, userId, known })
      return found && { createLiveStreamComment: found }
    },
    // A chat needs no word on each line.
    elsewhere: (_, { inputs }) => (inputs.tip ? {} : null),
  })

  return {
    lastCommentPoint,
    isTipping: busy,
    /** A failure is shown, and `onSent` isn't called. */
    async onSendPoint({ point, content }: Tip, onSent: () => void) {
      const inputs = { artistId, content, tip: { points: point } }
      const result = await charge({ id, inputs }, ({ createLiveStreamComment: comment }) => {
        onSent()
        list(comment)
        if (comment) setLastCommentPoint(comment)
      })
      showChargeFailure(result)
    },
    /** Rejects when the comment wasn't sent. */
    async onComment({ content }: { content: string }) {
      if (!content) return
      const result = await charge({ id, inputs: { artistId, content } }, (data) =>
        list(data.createLiveStreamComment),
      )
      if (result.outcome !== 'done') throw result.error
    },
  }
}
