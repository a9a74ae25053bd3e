import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleItemInformationLimitUserDocument } from './ConsoleItemInformationLimitUser.generated'

export const useConsoleItemInformationLimitUser = createPageHook(() => {
  const { itemId = '' } = useRouteNavigation().router.query
  const purchasableUsers = useLoaded(
    useQuery(ConsoleItemInformationLimitUserDocument, { variables: { id: itemId } }),
    ({ item }) => item && (item.purchasableUsers ?? []),
  )
  return { state: { itemId, purchasableUsers }, actions: {} }
})
