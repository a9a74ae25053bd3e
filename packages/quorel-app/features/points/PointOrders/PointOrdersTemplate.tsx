import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { ViewProps } from '#/components/page'
import { HistoryRowsSkeleton } from '#/components/points/HistoryRow'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PointHistoryRow } from './PointHistoryRow'
import type { usePointOrders } from './usePointOrders'

export function PointOrdersTemplate({ state }: ViewProps<typeof usePointOrders>) {
  const { t } = useTranslator('prepaidPointOrders')
  return (
    <BaseLayout header={{ title: t('title'), back: true, defaultBackPage: routes.Wallet }}>
      <PageMeta />
      <InfiniteList
        nodes={state.prepaidPointTransactions.map((entry) => (
          <PointHistoryRow key={entry.id} entry={entry} />
        ))}
        {...state.paging}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('prepaidPointEmptyMessage')}
        loadingComponent={<HistoryRowsSkeleton hasIcons />}
      />
    </BaseLayout>
  )
}
