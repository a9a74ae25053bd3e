import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleItemInformationDocument } from './ConsoleItemInformation.generated'

export const useConsoleItemInformation = createPageHook(() => {
  const { itemId = '' } = useRouteNavigation().router.query
  const serials = usePagedList({
    query: ConsoleItemInformationDocument,
    variables: { id: itemId },
    list: (data) => data.item?.serials,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const item = useLoaded(serials, (data) => data.item)
  return {
    state: { itemId, item, serials: serials.items, paging: serials.paging },
    actions: {},
  }
})
