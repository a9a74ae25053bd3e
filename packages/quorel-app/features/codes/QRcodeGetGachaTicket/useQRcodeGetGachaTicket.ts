import { useQuery } from '@apollo/client/react'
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
    // A spent code doesn't say who spent it: the user's tickets must have grown too.
    async recover(_, ask) {
      const now = await ask(GachaTicketSerialDocument, variables)
      const [before, after] = [answer.data, now].map((data) => data?.user?.gachaTicket?.available ?? 0)
      return !!answer.data && !!now.gachaTicket?.serial?.authentication?.authenticatedAt && after! > before!
    },
  })
  const { state, actions } = useRedemption({
    isAcquired: !!gachaTicket?.serial?.authentication?.authenticatedAt,
    busy,
    claim: (followUp) => charge(variables, followUp),
  })

  return { state: { ...state, answer, gachaTicket }, actions }
})
