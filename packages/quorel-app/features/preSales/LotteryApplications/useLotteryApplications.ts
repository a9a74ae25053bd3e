import { createPageHook } from '#/components/page'
import type { ApplicationStatus } from '#/components/preSales/applicationStatuses'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { PreSaleLotteryApplicantsDocument } from './LotteryApplications.generated'

export const useLotteryApplications = createPageHook(() => {
  const [filter, onFilter] = useVisitState<ApplicationStatus | undefined>('filter', undefined)
  const { items, paging } = usePagedList({
    query: PreSaleLotteryApplicantsDocument,
    variables: { filter: filter && [filter] },
    list: (data) => data.preSaleLotteryApplicants,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  return { state: { filter, lotteryApplications: items, paging }, actions: { onFilter } }
})
