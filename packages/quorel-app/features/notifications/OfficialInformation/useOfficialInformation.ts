import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { OfficialInformationDocument } from './OfficialInformation.generated'

export const useOfficialInformation = createPageHook(() => {
  const { items, paging } = usePagedList({
    query: OfficialInformationDocument,
    variables: {},
    list: (data) => data.organizationOfficialNotifications,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { notifications: items, paging }, actions: {} }
})
