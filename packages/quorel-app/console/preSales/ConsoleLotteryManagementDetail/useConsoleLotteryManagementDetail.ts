import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleLotteryManagementDetailDocument } from './ConsoleLotteryManagementDetail.generated'

export const useConsoleLotteryManagementDetail = createPageHook(() => {
  const { preSaleId = '', userId = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsoleLotteryManagementDetailDocument, { variables: { preSaleId, userId } })
  const applicant = useLoaded(query, (data) => data.artistPreSaleLotteryApplicant)
  return { state: { preSaleId, applicant }, actions: {} }
})
