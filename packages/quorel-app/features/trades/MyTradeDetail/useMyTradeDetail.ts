import type { ReplyValues } from '#/components/comments/ReplyForm'
import { useSending } from '#/components/comments/useSending'
import { createPageHook } from '#/components/page'
import { tradeRole } from '#/components/trades/tradeRole'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useTradeDetail } from '../useTradeDetail'
import { CreateTradeCommentDocument, MyTradeDetailDocument } from './MyTradeDetail.generated'
import { useTradeDecisions } from './useTradeDecisions'

export const useMyTradeDetail = createPageHook(() => {
  const track = useTrackWithKey()
  const { tradeNegotiationId, list, known, artistId = '', detail } = useTradeDetail(MyTradeDetailDocument)
  const { running, ...decisions } = useTradeDecisions(tradeNegotiationId, known?.candidates?.[0]?.id ?? '')
  const { send } = useSending(CreateTradeCommentDocument)

  async function onReply(values: ReplyValues) {
    await send({ createTradeCommentId: tradeNegotiationId, inputs: { artistId, ...values } })
    track('click_sendComment', { tradeNegotiationId, name: 'myTrade' })
  }

  return {
    state: { detail, role: tradeRole(known, detail.myUserId), user: list.data?.user, running },
    actions: { ...decisions, onReply },
  }
})
