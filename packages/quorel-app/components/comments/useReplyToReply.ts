import useEventCallback from '@mui/utils/useEventCallback'
import { useEffect } from 'react'
import { flushSync } from 'react-dom'
import { useVisitMemory, useVisitState } from '#/shell/navigation/useVisitState'

export interface ReplyTarget {
  accountId: string
  displayName: string
  commentId: string
}

type Answered = { replyToAccountId?: string; replyToDisplayName?: string; replyToCommentId?: string }

/** Each page that shows one: its author may have left and come back before the answer to it has arrived. */
const pages = new Set<(answered: Answered) => void>()

const place = 'answered comment'

/** The comment that the next one answers. */
export function useReplyToReply() {
  const [data, setData] = useVisitState<Answered>(place, {})
  const memory = useVisitMemory<Answered>(place)
  // Whoever has chosen another comment meanwhile is writing to that.
  const forget = useEventCallback((answered: Answered) => {
    if (data === answered) setData({})
  })
  useEffect(() => {
    pages.add(forget)
    return () => void pages.delete(forget)
  }, [forget])
  return {
    data,
    // Drawn within the tap: only then may a form that comes with it open the phone's keyboard.
    onReplyToReply: useEventCallback(({ accountId, displayName, commentId }: ReplyTarget) => {
      flushSync(() => setData({}))
      flushSync(() =>
        setData({
          replyToAccountId: accountId,
          replyToDisplayName: displayName,
          replyToCommentId: commentId,
        }),
      )
    }),
    onRemoveReplyToReply: useEventCallback(() => setData({})),
    onAnswered(answered: Answered) {
      for (const tell of pages) tell(answered)
      if (memory.recall() === answered) memory.remember({})
    },
  }
}
