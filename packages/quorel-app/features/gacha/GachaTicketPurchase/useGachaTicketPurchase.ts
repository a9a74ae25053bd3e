import { useQuery } from '@apollo/client/react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useTicketPurchase } from '../tickets/useTicketPurchase'
import { useWithTrueFigures } from '../useFigures'
import { TicketChargeDocument } from './GachaTicketPurchase.generated'

export const useGachaTicketPurchase = createPageHook(() => {
  const offer = useWithTrueFigures(
    useLoaded(useQuery(TicketChargeDocument, { variables: { gachaTicketId } })),
  )
  return { state: { offer, purchase: useTicketPurchase() }, actions: {} }
})
