import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { asOrdered } from '#/components/preSales/appliedChoice'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleLotteryManagementDetailDocument } from './ConsoleLotteryManagementDetail.generated'

export const useConsoleLotteryManagementDetail = createPageHook(() => {
  const { preSaleId = '', userId = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsoleLotteryManagementDetailDocument, { variables: { preSaleId, userId } })
  const applicant = useLoaded(
    query,
    ({ artistPreSaleLotteryApplicant: application }) => application && asOrdered(application),
  )
  return { state: { preSaleId, applicant }, actions: {} }
})
