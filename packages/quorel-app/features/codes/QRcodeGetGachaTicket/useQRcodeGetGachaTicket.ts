import { useQuery } from '@apollo/client/react'
import { findTickets } from '#/components/gacha/ticketMovements'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useRedemption } from '../useRedemption'
import { GachaTicketSerialDocument, ObtainGachaTicketSerialDocument } from './QRcodeGetGachaTicket.generated'

export const useQRcodeGetGachaTicket = createPageHook(() => {
  const { gachaTicketId = '', serialId = '' } = useRouteNavigation().router.query
  const variables = { id: gachaTicketId, serialId }
  const answer = useLoaded(useQuery(GachaTicketSerialDocument, { variables }))
  const gachaTicket = answer.data?.gachaTicket?.serial ? answer.data.gachaTicket : undefined

  const { charge, busy } = useCharge(ObtainGachaTicketSerialDocument, {
    keyed: false,
    terse: true,
    // A spent code doesn't say who spent it: its tickets must have come too.
    async recover(_, ask, sent) {
      const code = (await ask(GachaTicketSerialDocument, variables)).gachaTicket?.serial
      const isLike = ({ count, orderType }: { count: number | null; orderType: string | null }) =>
        count === (code?.issueCount ?? 1) && orderType === 'serial'
      return !!code?.authentication?.authenticatedAt && !!(await findTickets(ask, sent, isLike))
    },
  })
  const { state, actions } = useRedemption({
    isAcquired: !!gachaTicket?.serial?.authentication?.authenticatedAt,
    busy,
    claim: (followUp) => charge(variables, followUp),
  })

  return { state: { ...state, answer, gachaTicket }, actions }
})
