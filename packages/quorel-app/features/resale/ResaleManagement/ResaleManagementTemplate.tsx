import Box from '@mui/material/Box'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ResaleManagementRow, ResaleManagementRowSkeleton } from './ResaleManagementRow'
import { tabs } from './tabs'
import type { useResaleManagement } from './useResaleManagement'

type Props = ViewProps<typeof useResaleManagement>

export function ResaleManagementTemplate({ state, onChangeTab, onFilter }: Props) {
  const { t } = useTranslator('resaleManagement')
  return (
    <BaseLayout header={{ back: true, defaultBackPage: routes.Management, title: t('title') }}>
      <PageMeta />
      <ScrollableTabs
        labels={tabs.map(({ type }) => t(type))}
        value={tabs.indexOf(state.tab)}
        onChange={onChangeTab}
        disableAnimateTransitions
      >
        {tabs.map((tab) => (
          <div key={tab.type}>
            {tab === state.tab && <ResaleManagementList state={state} onFilter={onFilter} />}
          </div>
        ))}
      </ScrollableTabs>
    </BaseLayout>
  )
}

function ResaleManagementList({
  state: { tab, filter, items, paging },
  onFilter,
}: Omit<Props, 'onChangeTab'>) {
  const { t } = useTranslator('resaleManagement')
  const options = tab.filters.map(({ label }, value) => ({ value, label: t(label) }))
  return (
    <Box sx={{ px: 5, py: 4 }}>
      {options.length > 1 && (
        <Box sx={{ display: 'flex', justifyContent: 'flex-end', mt: -2, mb: 2 }}>
          <SortMenu options={options} value={filter} onChange={onFilter} />
        </Box>
      )}
      <InfiniteList
        key={filter}
        nodes={items.map((node) => <ResaleManagementRow key={node.id} node={node} />)}
        {...paging}
        emptyMessage={t('ticketNotExist')}
        loadingComponent={
          <Repeated times={5}>
            <ResaleManagementRowSkeleton />
          </Repeated>
        }
      />
    </Box>
  )
}
