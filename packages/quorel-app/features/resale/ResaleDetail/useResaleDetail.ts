import { useQuery } from '@apollo/client/react'
import { ResaleItemStatus } from '#/api/enumerations/resale'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { listingStateOf } from '../statuses'
import { asDealt } from '../steps'
import { useCancellation } from '../useCancellation'
import {
  CancelResaleItemDocument,
  ResaleDetailDocument,
  ResaleDetailHoldingDocument,
} from './ResaleDetail.generated'

export const useResaleDetail = createPageHook(() => {
  const { t } = useTranslator('resaleDetail')
  const { resaleItemId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(ResaleDetailDocument, { variables: { id } })
  const { charge } = useCharge(CancelResaleItemDocument, {
    keyed: false,
    recover: async (_, ask) =>
      (await ask(ResaleDetailDocument, { id })).resaleItem?.status === ResaleItemStatus.Canceled,
  })
  const onCancelListing = useCancellation({
    namespace: 'resaleDetail',
    okText: t('confirm'),
    send: () => charge({ inputs: { resaleId: id } }),
  })
  const resaleItem = useLoaded(query, (data) => asDealt(data.resaleItem))
  const { status, itemId } = resaleItem.data ?? {}
  // Who has sold all tickets has none to look at.
  const holding = useQuery(ResaleDetailHoldingDocument, {
    variables: { itemId: itemId ?? '' },
    skip: !itemId || listingStateOf(status).action !== 'viewTicket',
    fetchPolicy: 'no-cache',
  })
  return {
    state: { resaleItem, hasTickets: !!holding.data?.portfolio?.serials?.length },
    actions: { onCancelListing },
  }
})
