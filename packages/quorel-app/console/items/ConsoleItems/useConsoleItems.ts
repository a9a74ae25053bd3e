import type { ItemType } from '#/api/enumerations/items'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { createPageHook } from '#/components/page'
import { useItemSwitches } from '#/console/shared/items/useItemSwitches'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useDeleteItem } from '../useDeleteItem'

export type ItemTypeFilter = ItemType | 'general'

/** A type or a term, never both. */
type Filters = { type?: ItemType | null; searchTerm?: string }

export const useConsoleItems = createPageHook(() => {
  const [filters, setFilters] = useVisitState<Filters | undefined>('filters', undefined)
  const items = usePagedList({
    query: ConsoleItemsDocument,
    variables: { filters },
    list: (data) => data.artistItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const type: ItemTypeFilter = filters?.type ?? 'general'
  return {
    state: { items, type, searchTerm: filters?.searchTerm ?? '' },
    actions: {
      ...useItemSwitches(),
      onRemove: useDeleteItem(),
      // The marked tag, tapped again, asks for what is new.
      onFilter: (chosen: ItemTypeFilter) =>
        filters?.type !== undefined && chosen === type
          ? void items.retry()
          : setFilters({ type: chosen === 'general' ? null : chosen }),
      onSearch: (searchTerm: string) => setFilters({ searchTerm }),
    },
  }
})
