/*
 * Shows the list of store orders, with two links above it to deliveries and to orders awaiting
 * payment. The hook supplies the loaded orders and the paging state, InfiniteList takes both, and
 * each order becomes a card that opens its detail page.
 */
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { StorePurchaseHistoryFragment } from '#/api/fragments/store.generated'
import { BackTo } from '#/components/layout/BackTo'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { OrderCard, OrderCardContents } from '#/components/orders/OrderCard'
import { RefundChip } from '#/components/orders/refunds'
import { OrderCardSkeleton } from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import type { useStorePurchaseOrders } from './useStorePurchaseOrders'

/**
 * Three skeleton cards stand in while orders load. The spacing of 5 equals the one given to the
 * list below, so the cards keep their distance when the real ones replace them.
 */
const placeholder = (
  <Stack spacing={5}>
    {[0, 1, 2].map((index) => (
      <OrderCardSkeleton key={index} />
    ))}
  </Stack>
)

/**
 * The paging state is spread into InfiniteList as the hook returns it, so a change to its shape
 * must suit the props of that component.
 */
export function StorePurchaseOrdersTemplate({ state }: ViewProps<typeof useStorePurchaseOrders>) {
  const { t } = useTranslator('storePurchaseOrders')
  return (
    <CheckoutPage header={{ title: t('title'), left: <BackTo href={routes.Management} /> }}>
      <StorePurchaseOrdersLinks />
      <InfiniteList
        nodes={state.purchaseHistories.map((order) => (
          <StorePurchaseOrderCard key={order.id} purchaseHistory={order} />
        ))}
        {...state.paging}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('storePurchaseHistoryEmpty')}
        loadingComponent={placeholder}
      />
    </CheckoutPage>
  )
}

function StorePurchaseOrdersLinks() {
  const { t } = useTranslator('storePurchaseOrders')
  // Shared by both buttons, and flex: 1 gives them equal shares of the row. Without "as const" the
  // variant and size would widen to string and no longer fit props that take only certain words.
  const link = {
    variant: 'text',
    size: 'small',
    sx: { flex: 1, py: 3, borderRadius: 2, bgcolor: 'grey.50', textAlign: 'center' },
  } as const
  return (
    <Stack direction="row" sx={{ gap: 3, mt: 4, mb: 5 }}>
      <Button {...link} href={routes.DeliveryManagement}>
        {t('checkDeliveryStatus')}
      </Button>
      <Button {...link} href={routes.PaymentStatuses}>
        {t('ordersAwaitingPayment')}
      </Button>
    </Stack>
  )
}

function StorePurchaseOrderCard({
  purchaseHistory: order,
}: {
  purchaseHistory: StorePurchaseHistoryFragment
}) {
  const { t } = useTranslator('storePurchaseOrders')

  // The parameter must be called purchaseOrderId, the name under which the detail hook reads it
  // from the address. The double negation turns the number of cancellations into a boolean: an
  // order with none would otherwise show a 0 in place of the chip.
  return (
    <OrderCard href={generatePath(routes.StorePurchaseOrderDetail, { purchaseOrderId: order.id })}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        {!!order.cancels?.length && <RefundChip label={t('refundAvailable')} />}
        <Typography variant="subtitle1" component="p">
          {t('orderDate', { date: order.formattedCreatedAt })}
        </Typography>
      </Stack>
      <OrderCardContents namespace="storePurchaseOrders" order={order} />
    </OrderCard>
  )
}
