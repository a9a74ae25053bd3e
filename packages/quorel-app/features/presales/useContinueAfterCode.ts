import { useApolloClient } from '@apollo/client/react'
import { markWaitingForCode } from '#/components/customer/markWaitingForCode'
import { getPreSaleApplication } from '#/shell/device/preferences'
import { kindOf, requirementsOf } from './road'
import { PreSaleDetailDocument } from './useContinueAfterCode.generated'
import { useRoad } from './useRoad'
import { getRootAuthInfo } from './useRootAuthInfo'

/** After a good SMS code, goes on with the application that waits for it. False when none does. */
export function useContinueAfterCode() {
  const client = useApolloClient()
  const goOn = useRoad('replace')
  return async () => {
    const application = await getPreSaleApplication()
    if (!application?.isWaitingForCode) return false
    const { clientId, token } = await getRootAuthInfo()
    const { data } = await client.query({
      query: PreSaleDetailDocument,
      variables: { id: application.preSaleId, clientId, token },
      fetchPolicy: 'network-only',
    })
    await markWaitingForCode(false)
    const kind = kindOf(application)
    goOn(application.preSaleId, kind, requirementsOf(kind, data?.preSale), data?.user)
    return true
  }
}
