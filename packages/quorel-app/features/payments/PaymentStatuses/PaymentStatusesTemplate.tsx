import Box from '@mui/material/Box'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { OrderCardSkeleton } from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PaymentStatusCard } from './PaymentStatusCard'
import type { usePaymentStatuses } from './usePaymentStatuses'

export function PaymentStatusesTemplate({ state }: ViewProps<typeof usePaymentStatuses>) {
  const { t } = useTranslator('paymentStatuses')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routes.Management }}>
      <PageMeta />
      <Box sx={{ pt: 4, pb: 8 }}>
        <InfiniteList
          nodes={state.pendingPurchaseItems.map((purchase) => (
            <PaymentStatusCard key={purchase.id} purchase={purchase} />
          ))}
          {...state.paging}
          emptyMessage={t('noPayments')}
          loadingComponent={
            <Repeated times={2}>
              <OrderCardSkeleton />
            </Repeated>
          }
        />
      </Box>
    </BaseLayout>
  )
}
