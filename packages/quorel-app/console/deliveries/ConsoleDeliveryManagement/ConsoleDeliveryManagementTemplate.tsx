/*
 * Lays out the delivery page: heading with status filter, table and a bar that marks the ticked
 * deliveries as delivered. The selection provider wraps both table and bar, so ticks made in the
 * one are submitted by the other. Data, paging and actions come from the page hook.
 */
import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { DeliveryManagementTable } from './DeliveryManagementTable'
import { DeliverySelection, useSelection } from './DeliverySelection'
import { type StatusFilter, statusFilters } from './deliveries'
import type { useConsoleDeliveryManagement } from './useConsoleDeliveryManagement'

type Props = ViewProps<typeof useConsoleDeliveryManagement>

/**
 * The menu lists the filters in the order of these keys, and each key is also its translation key.
 */
const filters = Object.keys(statusFilters) as StatusFilter[]

export function ConsoleDeliveryManagementTemplate({
  state: { filter, deliveries, paging },
  onFilter,
  onSubmit,
}: Props) {
  const { t } = useTranslator('consoleDeliveryManagement')
  // Only a finished, faultless and last page without rows counts as empty; otherwise the table
  // stays to show loading or the error.
  const isEmpty = !deliveries.length && !paging.loading && !paging.error && !paging.hasNextPage
  const options = filters.map((value) => ({ value, label: t(value) }))
  // The table is keyed by filter, so changing the filter mounts it anew and its scroll position
  // starts at the top.
  return (
    <DeliverySelection rows={deliveries}>
      <ConsolePage menu margin bottomBar={!isEmpty && <MarkDeliveredBar onSubmit={onSubmit} />}>
        <Box sx={{ py: 3 }}>
          <ConsoleHeading action={<SortMenu options={options} value={filter} onChange={onFilter} />}>
            {t('deliveryManagement')}
          </ConsoleHeading>
        </Box>
        {isEmpty ? (
          <EmptyMessage>{t('deliveryManagementEmpty')}</EmptyMessage>
        ) : (
          <DeliveryManagementTable key={filter} rows={deliveries} {...paging} />
        )}
      </ConsolePage>
    </DeliverySelection>
  )
}

/**
 * A component of its own because `useSelection` reads the provider that the template itself
 * renders; called in the template, it would get the context's default.
 */
function MarkDeliveredBar({ onSubmit }: Pick<Props, 'onSubmit'>) {
  const { t } = useTranslator('consoleDeliveryManagement')
  const { ids, clear } = useSelection()
  // The ticks are cleared only if `onSubmit` resolves to something truthy; otherwise they stay for
  // another try.
  async function submit() {
    if (await onSubmit(ids)) clear()
  }
  return (
    <Box sx={{ display: 'grid', placeItems: 'center', height: 76 }}>
      <Button size="main" disabled={!ids.length} onClick={submit}>
        {t('markDelivered')}
      </Button>
    </Box>
  )
}
