/*
 * Loads a user's owned items page by page and hands them to the view as cards. The user comes from
 * the route and the item type from local state, which starts with tickets; choosing a filter
 * updates that state and reloads the list.
 */
import { useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleUserOwnedItemsDocument } from './ConsoleUserOwnedItems.generated'
import { ownedItemCards } from './ownedItemCards'

export const useConsoleUserOwnedItems = createPageHook(() => {
  const { userId = '' } = useRouteNavigation().router.query
  const [type, setType] = useState<ItemType | null>(ItemType.Ticket)
  const { items, paging, reload } = usePagedList({
    query: ConsoleUserOwnedItemsDocument,
    variables: { userId, type },
    list: (data) => data.user?.artistPortfolios,
    nextPage: (cursor) => ({ pageInput: { limit: 10, cursor } }),
    refresh: 'inPlace',
  })

  function onFilter(filter: ItemType | 'general') {
    const chosen = filter === 'general' ? null : filter
    setType(chosen)
    // `type` still holds the former value in this render, so the new choice is passed to the
    // reload directly.
    reload({ userId, type: chosen })
  }

  return {
    state: { userId, filterTicket: !!type, portfolios: { items: ownedItemCards(items, userId), paging } },
    actions: { onFilter },
  }
})
