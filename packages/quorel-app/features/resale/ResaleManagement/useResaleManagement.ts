import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ItemResaleRaffleUsersDocument, ResaleManagementDocument } from './ResaleManagement.generated'
import { tabs } from './tabs'

const nextPage = (cursor: string) => ({ pageInput: { cursor } })

export const useResaleManagement = createPageHook(() => {
  const { router } = useRouteNavigation()
  const tab = tabs.find(({ type }) => type === router.query.tab) ?? tabs[0]
  const [chosen, setChosen] = useState({ tab, filter: 0 })
  if (chosen.tab !== tab) setChosen({ tab, filter: 0 })
  const status = tab.filters[chosen.filter]?.status
  const isListed = tab.type === 'listed'

  const listings = usePagedList({
    query: ResaleManagementDocument,
    variables: { status },
    list: (data) => data.resaleItemsByUser,
    nextPage,
    refresh: 'inPlace',
    skip: !isListed,
  })
  const entries = usePagedList({
    query: ItemResaleRaffleUsersDocument,
    variables: { status: status ?? [] },
    list: (data) => data.itemResaleRaffleUsers,
    nextPage,
    refresh: 'inPlace',
    skip: isListed,
  })
  const { items, paging } = isListed ? listings : entries

  return {
    state: { tab, filter: chosen.filter, items, paging },
    actions: {
      onFilter: (filter: number) => setChosen({ tab, filter }),
      onChangeTab(index: number) {
        const type = tabs[index]?.type
        router.replace(generatePath(routes.ResaleManagement, { tab: type === 'listed' ? undefined : type }))
      },
    },
  }
})
