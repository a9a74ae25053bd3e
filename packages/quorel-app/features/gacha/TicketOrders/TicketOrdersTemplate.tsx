import type { GachaTicketOrderBoxFragment } from '#/api/fragments/gacha.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { ViewProps } from '#/components/page'
import { HistoryRow, HistoryRowsSkeleton } from '#/components/points/HistoryRow'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { useTicketOrders } from './useTicketOrders'

export function TicketOrdersTemplate({ state }: ViewProps<typeof useTicketOrders>) {
  const { t } = useTranslator('ticketOrders')
  return (
    <BaseLayout header={{ title: t('title'), back: true, defaultBackPage: routes.Wallet }}>
      <PageMeta />
      <InfiniteList
        nodes={state.gachaTicketOrders.map((order) => <TicketOrderRow key={order.id} order={order} />)}
        {...state.paging}
        emptyMessage={t('emptyMessage')}
        componentProps={{ spacing: 0 }}
        loadingComponent={<HistoryRowsSkeleton />}
      />
    </BaseLayout>
  )
}

function TicketOrderRow({
  order: { title, count, formattedCreatedAt },
}: {
  order: GachaTicketOrderBoxFragment
}) {
  const { t } = useTranslator('ticketOrders')
  const isGain = Number(count) > 0
  return (
    <HistoryRow
      title={title ? t(title, '') : undefined}
      date={formattedCreatedAt}
      amount={`${isGain ? '+' : ''}${count ?? ''}`}
      isGain={isGain}
    />
  )
}
