import ButtonBase from '@mui/material/ButtonBase'
import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { UserCartTransactionOrderBoxFragment } from '#/api/fragments/store.generated'
import { moneyUnitOf } from '#/components/billing/bill'
import { Money } from '#/components/billing/Money'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { orderCard } from './OrderSection'
import { orderLines } from './orderLines'

const greyed = { '& .MuiTypography-root': { color: 'text.hint' } }

/** The frame of an order in a list. */
export const OrderCard = ({
  href,
  disabled,
  children,
}: {
  href?: string
  disabled?: boolean
  children: ReactNode
}) => (
  <Card elevation={0} sx={{ borderRadius: orderCard.borderRadius }}>
    {disabled || !href ? (
      <Stack sx={{ ...orderCard, ...(disabled && greyed) }}>{children}</Stack>
    ) : (
      <ButtonBase href={href} sx={{ ...orderCard, alignItems: 'stretch', textAlign: 'left' }}>
        {children}
      </ButtonBase>
    )}
  </Card>
)

export const OrderCardBlock = ({ label, children }: { label: string; children: ReactNode }) => (
  <Stack sx={{ gap: 1 }}>
    <Typography variant="subtitle2" component="p" color="textSecondary">
      {label}
    </Typography>
    {children}
  </Stack>
)

type Order = UserCartTransactionOrderBoxFragment
type Entry = Pick<NonNullable<Order['items']>[number], 'count' | 'item' | 'skus'>

interface OrderCardLinesProps {
  items: readonly Entry[] | null
  quantityText: (quantity: number) => string
  titleLines?: number
}

export const OrderCardLines = ({ items, quantityText, titleLines = 1 }: OrderCardLinesProps) =>
  orderLines(items).map(({ key, item, count }) => (
    <Stack key={key} direction="row" sx={{ alignItems: 'baseline', justifyContent: 'space-between', gap: 4 }}>
      <Typography variant="body2" sx={styleMixins.lineCamp(titleLines)}>
        {item?.title}
        {item?.sku?.unitName && ` (${item.sku.unitName})`}
      </Typography>
      <Typography variant="caption" sx={{ flexShrink: 0 }}>
        {quantityText(count)}
      </Typography>
    </Stack>
  ))

interface OrderCardContentsProps {
  namespace: 'storePurchaseOrders' | 'consoleOrders'
  order: Pick<Order, 'totalAmount' | 'paymentType'> & Pick<OrderCardLinesProps, 'items'>
}

/** What was bought, and what it cost. */
export function OrderCardContents({ namespace, order }: OrderCardContentsProps) {
  const { t } = useTranslator(namespace)
  const unit = moneyUnitOf(order.paymentType)
  return (
    <>
      <OrderCardBlock label={t('orderDetails')}>
        <OrderCardLines items={order.items} quantityText={(quantity) => t('quantity', { quantity })} />
      </OrderCardBlock>
      <OrderCardBlock label={t(unit === 'yen' ? 'payment' : 'totalPoint')}>
        <Money amount={order.totalAmount ?? 0} unit={unit} yenSign="￥" />
      </OrderCardBlock>
    </>
  )
}
