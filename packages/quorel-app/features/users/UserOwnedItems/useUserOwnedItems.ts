import { expandOwnedItemEdgesBySku } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { UserOwnedItemsDocument } from './UserOwnedItems.generated'

export const useUserOwnedItems = createPageHook(() => {
  const { userId = '' } = useRouteNavigation().router.query
  const [order, setOrder] = useVisitState('order', 0)
  const list = usePagedList({
    query: UserOwnedItemsDocument,
    variables: { userId, pageInput: { limit: 24 } },
    list: (data) => expandOwnedItemEdgesBySku(data.user?.organizationPortfolios),
    nextPage: (cursor) => ({ pageInput: { limit: 15, cursor } }),
    refresh: 'inPlace',
  })
  const user = useLoaded(list, (data) => data.user)

  return {
    state: {
      userId,
      userName: user.data?.displayName,
      isMissing: user.status === 'missing',
      order,
      portfolios: list.items,
      paging: list.paging,
    },
    actions: {
      onFilter(index: number) {
        setOrder(index)
        void list.retry()
      },
    },
  }
})
