import type { ReplyValues } from '#/components/comments/ReplyForm'
import { useSending } from '#/components/comments/useSending'
import { createPageHook } from '#/components/page'
import { tradeRole } from '#/components/trades/tradeRole'
import { useTranslator } from '#/i18n/useTranslator'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useTradeDetail } from '../useTradeDetail'
import { CreateTradeCommentDocument, MyTradeDetailDocument } from './MyTradeDetail.generated'
import { useTradeDecisions } from './useTradeDecisions'

export const useMyTradeDetail = createPageHook(() => {
  const { t } = useTranslator('myTradeDetail')
  const track = useTrackWithKey()
  const { tradeNegotiationId, list, known, artistId = '', detail } = useTradeDetail(MyTradeDetailDocument)
  const { running, ...decisions } = useTradeDecisions(tradeNegotiationId, known?.candidates?.[0]?.id ?? '')
  const { send } = useSending(CreateTradeCommentDocument, {
    // It may have been declined on another device, where nobody reads on.
    async check(ask) {
      const { tradeNegotiation: trade } = await ask(MyTradeDetailDocument, { tradeNegotiationId })
      if (trade?.status !== 'in_progress') throw new Error(t('tradeEnded'))
    },
    afterwards: () => track('click_sendComment', { tradeNegotiationId, name: 'myTrade' }),
  })

  return {
    state: { detail, role: tradeRole(known, detail.myUserId), user: list.data?.user, running },
    actions: {
      ...decisions,
      onReply: (values: ReplyValues) =>
        send({ createTradeCommentId: tradeNegotiationId, inputs: { artistId, ...values } }),
    },
  }
})
