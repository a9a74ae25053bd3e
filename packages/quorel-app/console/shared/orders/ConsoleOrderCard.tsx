import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { PointDisplay } from 'quorel-ui'
import { ItemPaymentType } from '#/api/enumerations/items'
import type { UserCartTransactionOrderBoxFragment } from '#/api/fragments/store.generated'
import { moneyUnitOf } from '#/components/billing/bill'
import { OrderCard, OrderCardBlock, OrderCardContents } from '#/components/orders/OrderCard'
import { RefundChip } from '#/components/orders/refunds'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface ConsoleOrderCardProps {
  order: UserCartTransactionOrderBoxFragment
  /** Whose list it is, if it is one customer's. */
  userId?: string
}

export function ConsoleOrderCard({ order, userId }: ConsoleOrderCardProps) {
  const { t } = useTranslator('consoleOrders')
  const bought = order.itemOrders?.[0]
  const customer = bought?.user
  // Not every order names its customer.
  const customerId = customer?.id ?? bought?.userId ?? userId
  const href = customerId
    ? generatePath(routes.ConsoleOrderDetail, { orderId: order.id, userId: customerId })
    : undefined
  const pickupTime = order.pickupUsers?.[0]?.formattedPickupStartEndTime
  const unit = moneyUnitOf(order.paymentType)
  return (
    <OrderCard href={href}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        {!!order.cancels?.length && <RefundChip label={t('refundAvailable')} />}
        <Typography variant="subtitle1" component="p" noWrap sx={{ flex: 1 }}>
          {customer?.fullName}
        </Typography>
        <Typography variant="caption" color="textSecondary" sx={{ flexShrink: 0 }}>
          {t('orderDate', { date: order.formattedCreatedAt })}
        </Typography>
      </Stack>
      {pickupTime && (
        <OrderCardBlock label={t('pickupTime')}>
          <Typography variant="body2">{pickupTime}</Typography>
        </OrderCardBlock>
      )}
      <OrderCardContents namespace="consoleOrders" order={order} />
      {unit === 'yen' && order.formattedSaleProfit && (
        <OrderCardBlock label={t('saleProfit')}>
          <PointDisplay point={order.formattedSaleProfit} paymentType={ItemPaymentType.Cash} yenSign="￥" />
        </OrderCardBlock>
      )}
    </OrderCard>
  )
}
