import { useState } from 'react'
import { GetOlderCommentsDocument } from '#/api/operations/live-streams.generated'
import { liveCommentListHandle } from '#/components/live/LiveCommentList'
import { commentsPerPage, type LiveComment } from '#/components/live/liveComments'
import type { useLiveFeed } from '#/components/live/useLiveFeed'
import type { Sent } from '#/shell/data/claims'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import {
  CreateLiveStreamCommentDocument,
  type CreateLiveStreamCommentMutationVariables as Variables,
} from './LiveDetail.generated'
import { findTip, type Tip } from './viewerRules'

interface Situation {
  id: string
  artistId: string
  userId: string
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
export function useTip({ id, artistId, userId, feed }: Situation) {
  const [lastCommentPoint, setLastCommentPoint] = useState<LiveComment>()
  function list(comment: LiveComment | null) {
    if (comment) feed.add(comment)
    liveCommentListHandle.current?.toBottom()
  }

  const step = {
    keyed: false,
    async recover({ inputs }: Variables, ask: Ask, sent: Sent) {
      const tip = { point: inputs.tip?.points ?? 0, content: inputs.content ?? '' }
      const found = await findTip(await askComments(ask, id), { ...tip, userId }, sent)
      return found && { createLiveStreamComment: found }
    },
  }
  const tip = useCharge(CreateLiveStreamCommentDocument, {
    ...step,
    history: routes.PointOrders,
    cost: ({ inputs }) => ({ unit: 'points', amount: inputs.tip?.points ?? 0 }),
  })
  // Nobody needs a word on a line of a chat.
  const chat = useCharge(CreateLiveStreamCommentDocument, { ...step, elsewhere: () => null })

  return {
    lastCommentPoint,
    isTipping: tip.busy,
    /** A failure is shown, and `onSent` isn't called. */
    async onSendPoint({ point, content }: Tip, onSent: () => void) {
      const inputs = { artistId, content, tip: { points: point } }
      const result = await tip.charge({ id, inputs }, ({ createLiveStreamComment: comment }) => {
        onSent()
        list(comment)
        if (comment) setLastCommentPoint(comment)
      })
      showChargeFailure(result)
    },
    /** Rejects when the comment wasn't sent. */
    async onComment({ content }: { content: string }) {
      if (!content) return
      const result = await chat.charge({ id, inputs: { artistId, content } }, (data) =>
        list(data.createLiveStreamComment),
      )
      if (result.outcome !== 'done') throw result.error
    },
  }
}
