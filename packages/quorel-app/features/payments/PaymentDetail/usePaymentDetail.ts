import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { PaymentDetailDocument } from './PaymentDetail.generated'

export const usePaymentDetail = createPageHook(() => ({
  state: { page: useLoaded(useQuery(PaymentDetailDocument)) },
  actions: {},
}))
