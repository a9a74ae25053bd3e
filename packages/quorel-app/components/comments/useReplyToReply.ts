import { useState } from 'react'
import { flushSync } from 'react-dom'

export interface ReplyTarget {
  accountId: string
  displayName: string
  commentId: string
}

type Answered = { replyToAccountId?: string; replyToDisplayName?: string; replyToCommentId?: string }

/** The comment that the next one answers. */
export function useReplyToReply() {
  const [data, setData] = useState<Answered>({})
  const [actions] = useState(() => ({
    // Drawn within the tap: only then may a form that comes with it open the phone's keyboard.
    onReplyToReply({ accountId, displayName, commentId }: ReplyTarget) {
      flushSync(() => setData({}))
      flushSync(() =>
        setData({
          replyToAccountId: accountId,
          replyToDisplayName: displayName,
          replyToCommentId: commentId,
        }),
      )
    },
    onRemoveReplyToReply: () => setData({}),
    /** Whoever has chosen another comment meanwhile is writing to that. */
    onAnswered: (commentId?: string) =>
      setData((current) => (current.replyToCommentId === commentId ? {} : current)),
  }))
  return { data, ...actions }
}
