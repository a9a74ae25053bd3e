import { useApolloClient } from '@apollo/client/react'
import { markWaitingForCode } from '#/components/customer/markWaitingForCode'
import { getPreSaleApplication } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { kindOf, requirementsOf } from './road'
import { PreSaleDetailDocument } from './useContinueAfterCode.generated'
import { useRoad } from './useRoad'
import { getRootAuthInfo } from './useRootAuthInfo'

/** After a good SMS code, goes on with the application that waits for it. False when none does. */
export function useContinueAfterCode() {
  const client = useApolloClient()
  const { router } = useRouteNavigation()
  const goOn = useRoad('replace')
  return async () => {
    const application = await getPreSaleApplication()
    if (!application?.isWaitingForCode) return false
    const { clientId, token } = await getRootAuthInfo()
    const { preSaleId } = application
    const answer = await client
      .query({
        query: PreSaleDetailDocument,
        variables: { id: preSaleId, clientId, token },
        fetchPolicy: 'network-only',
      })
      .catch(() => undefined)
    await markWaitingForCode(false)
    const kind = kindOf(application)
    if (answer) goOn(preSaleId, kind, requirementsOf(kind, answer.data?.preSale), answer.data?.user)
    // The code is used up, so its form is of no help: the customer step asks for the sale again.
    else if (router.isHere()) router.replace(generatePath(routes.LotteryUserInfo, { preSaleId }))
    return true
  }
}
