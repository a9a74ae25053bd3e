import { createPageHook } from '#/components/page'
import { findMembershipProduct, planIdsOf } from '#/console/shared/memberships/membershipProducts'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { useMemberExport } from '../useMemberExport'
import { ConsoleMembershipDetailDocument } from './ConsoleMembershipDetail.generated'

export const useConsoleMembershipDetail = createPageHook(() => {
  const { planId = '' } = useRouteNavigation().router.query
  const planIds = planIdsOf(planId)
  const isReturn = useIsReturn()
  const { data, items, paging } = usePagedList({
    query: ConsoleMembershipDetailDocument,
    variables: { filters: { planIds } },
    list: ({ artist }) => artist?.patrons,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: isReturn ? 'inPlace' : undefined,
  })
  const product = findMembershipProduct(data?.artist, planIds[0])
  const exportMembers = useMemberExport()
  return {
    state: {
      planId,
      product,
      isMissing: !!data && !product && !paging.loading && !paging.error,
      members: items,
      paging,
      patronCount: data && (data.artist?.patrons?.pageInfo?.hits ?? 0),
    },
    actions: { onExportCsv: () => product && exportMembers([product]) },
  }
})
