import { useApolloClient } from '@apollo/client/react'
import { PrepaidPointBalanceDocument } from '#/api/operations/balance.generated'
import type { TradeCommentInput, TradeNegotiationStatus } from '#/schema/types.generated'
import { forgetHoldings } from '#/shell/data/forgetHoldings'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import {
  AcceptTradeRequestDocument,
  CancelTradeRequestDocument,
  DeclineTradeRequestDocument,
  MyTradeDetailDocument,
} from './MyTradeDetail.generated'

export type TradeAnswer = 'accept' | 'decline'

/** Accepts, declines or cancels a trade, once. Each tells of its failure itself and is true after a success. */
export function useTradeDecisions(tradeNegotiationId: string, tradeCandidateId: string) {
  const client = useApolloClient()
  const track = useTrackWithKey()
  const { user } = useCurrentUser()
  const inputs = { id: tradeNegotiationId, tradeCandidateId }
  const readTrade = (ask: Ask = askerOf(client)) => ask(MyTradeDetailDocument, { tradeNegotiationId })

  const endedAs =
    (...statuses: TradeNegotiationStatus[]) =>
    async (_: unknown, ask: Ask) => {
      const status = (await readTrade(ask)).tradeNegotiation?.status
      return !!status && statuses.includes(status)
    }

  function answered(event: string, comment?: TradeCommentInput | null) {
    track(event, { tradeNegotiationId, withMessage: !!comment })
    return readTrade()
  }

  const accept = useCharge(AcceptTradeRequestDocument, {
    keyed: false,
    recover: endedAs('agreed', 'completed'),
    afterwards(_, { inputs }) {
      forgetHoldings(client.cache, user?.uid)
      return answered('click_acceptTrade', inputs.acceptComment)
    },
  })
  const decline = useCharge(DeclineTradeRequestDocument, {
    keyed: false,
    recover: endedAs('broken_off'),
    afterwards: (_, { inputs }) => answered('click_declineTrade', inputs.declineComment),
  })
  const cancel = useCharge(CancelTradeRequestDocument, {
    keyed: false,
    recover: endedAs('dropped'),
    afterwards() {
      track('click_cancelTrade', { tradeNegotiationId })
      return askerOf(client)(PrepaidPointBalanceDocument)
    },
  })

  return {
    running: { accept: accept.busy, decline: decline.busy, cancel: cancel.busy },
    async onAnswer(answer: TradeAnswer, content: string) {
      const comment = content ? { artistId: user?.uid ?? '', content } : null
      return settleCharge(
        answer === 'accept'
          ? await accept.charge({ inputs: { ...inputs, acceptComment: comment } })
          : await decline.charge({ inputs: { ...inputs, declineComment: comment } }),
      )
    },
    onCancel: async () => settleCharge(await cancel.charge({ inputs })),
  }
}
