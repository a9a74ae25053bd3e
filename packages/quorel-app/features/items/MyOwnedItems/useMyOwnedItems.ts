import { ItemType } from '#/api/enumerations/items'
import { PortfolioItemsDetailFragmentDoc } from '#/api/fragments/owned-items.generated'
import { expandOwnedItemEdgesBySku } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { FetchNewPortfolioItemsDocument, PortfolioItemsDocument } from './MyOwnedItems.generated'

type OwnedItemFilter = ItemType | 'general'

type Choice = { filter: OwnedItemFilter; isResalable?: boolean }

export const firstPageSize = 24

const everything: Choice = { filter: 'general' }

export const useMyOwnedItems = createPageHook(() => {
  const [choice, choose, isReturn] = useVisitState('filter', everything)
  const { filter, isResalable = false } = choice
  const firstPage = { pageInput: { limit: firstPageSize }, ...(filter !== 'general' && { type: filter }) }

  const list = usePagedList({
    query: PortfolioItemsDocument,
    variables: { ...firstPage, ...(isResalable && { option: { resaleEnabled: true } }) },
    list: (data) => expandOwnedItemEdgesBySku(data.user?.organizationPortfolios),
    nextPage: (cursor) => ({ pageInput: { limit: 15, cursor } }),
    refresh: isReturn
      ? {
          query: FetchNewPortfolioItemsDocument,
          variables: firstPage,
          identify: { __typename: 'User', id: (data) => data.user?.id },
          fields: [
            {
              fieldName: 'organizationPortfolios',
              responsePath: 'user.organizationPortfolios',
              fragment: PortfolioItemsDetailFragmentDoc,
              fragmentName: 'PortfolioItemsDetail',
              listArguments: { type: firstPage.type },
            },
          ],
        }
      : 'inPlace',
  })

  return {
    state: {
      filter,
      isResalable,
      offersResale: filter === ItemType.Ticket && runtimeConfig.modules.resale,
      holdings: list.items,
      paging: list.paging,
    },
    actions: {
      onFilter(next: OwnedItemFilter) {
        // The chosen tag, pressed again, asks for its list anew.
        if (next === filter && !isResalable) void list.retry()
        else choose({ filter: next })
      },
      onFilterResale: (isResalable: boolean) => choose({ filter, isResalable }),
    },
  }
})
