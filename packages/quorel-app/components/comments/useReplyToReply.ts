import useEventCallback from '@mui/utils/useEventCallback'
import { flushSync } from 'react-dom'
import { useVisitState } from '#/shell/navigation/useVisitState'

export interface ReplyTarget {
  accountId: string
  displayName: string
  commentId: string
}

type Answered = { replyToAccountId?: string; replyToDisplayName?: string; replyToCommentId?: string }

/** The comment that the next one answers. */
export function useReplyToReply() {
  const [data, setData] = useVisitState<Answered>('answered comment', {})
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
    /** Whoever has chosen another comment meanwhile is writing to that. */
    onAnswered: useEventCallback((commentId?: string) => {
      if (data.replyToCommentId === commentId) setData({})
    }),
  }
}
