import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { OfficialInformationDocument } from './OfficialInformation.generated'

export const useOfficialInformation = createPageHook(() => {
  const isReturn = useIsReturn()
  const { items, paging } = usePagedList({
    query: OfficialInformationDocument,
    variables: {},
    list: (data) => data.organizationOfficialNotifications,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: isReturn ? 'inPlace' : undefined,
  })
  return { state: { notifications: items, paging }, actions: {} }
})
