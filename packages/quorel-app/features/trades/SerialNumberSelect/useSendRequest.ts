import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import type { CreateTradeRequestInput } from '#/schema/types.generated'
import { itemsOf } from '#/shell/data/connection'
import { askerOf } from '#/shell/data/sendCharge'
import { refusalTexts, serviceFailure } from '#/shell/data/serviceFailure'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { MyRequestsDocument } from '../MyTrade/MyTrade.generated'
import { CreateTradeRequestDocument, UserTradableUserItemsDocument } from './SerialNumberSelect.generated'
import { isRequestOf } from './tradeRequest'

export const pageInput = { limit: 12 }

type Notice = { type: 'shortage' } | { type: 'sent'; tradeNegotiationId: string }

/** Sends a request once, and keeps the notice of what became of it. */
export function useSendRequest(itemId: string) {
  const ask = askerOf(useApolloClient())
  const track = useTrackWithKey()
  const [notice, setNotice] = useState<Notice>()

  const { charge, busy } = useCharge(CreateTradeRequestDocument, {
    keyed: false,
    history: routes.MyTrade,
    async recover({ inputs }, ask) {
      const open = await ask(MyRequestsDocument, { status: ['in_progress'] })
      const createTradeRequest = itemsOf(open.tradeNegotiationsMyRequests).find(isRequestOf(inputs))
      return createTradeRequest && { createTradeRequest }
    },
    elsewhere: ({ createTradeRequest: trade }) =>
      trade ? { path: generatePath(routes.MyTradeDetail, { tradeNegotiationId: trade.id }) } : {},
    afterwards() {
      track('click_sendTradeRequest', { itemId, withMessage: true })
      return ask(UserTradableUserItemsDocument, { pageInput })
    },
  })

  async function send(inputs: CreateTradeRequestInput) {
    const result = await charge({ inputs }, ({ createTradeRequest }) =>
      setNotice({ type: 'sent', tradeNegotiationId: createTradeRequest?.id ?? '' }),
    )
    if (result.outcome === 'refused' && serviceFailure(result.error).message === refusalTexts.noPoints)
      setNotice({ type: 'shortage' })
    else showChargeFailure(result)
  }

  return { send, busy, notice, closeNotice: () => setNotice(undefined) }
}
