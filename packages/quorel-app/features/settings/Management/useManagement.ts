import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { ManagementDocument } from './Management.generated'

export const useManagement = createPageHook(() => {
  const { data, error } = useLoaded(useQuery(ManagementDocument))
  const user = data?.user
  return {
    state: {
      error,
      hasUnappliedDeliveryItems: !!user?.hasUnappliedDeliveryItems,
      hasWaitingPaymentItems: !!user?.hasWaitingPaymentItems,
      hasWaitingResaleRafflePaymentItems: !!user?.hasWaitingResaleRafflePaymentItems,
      isMembershipPersonalInformationRequired: !!user?.isMembershipPersonalInformationRequired,
    },
    actions: {},
  }
})
