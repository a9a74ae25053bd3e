import Avatar from '@mui/material/Avatar'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { OrderCard, OrderCardBlock, OrderCardLines } from '#/components/orders/OrderCard'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PaymentStatusLine } from '../PaymentStatusLine'
import { type PendingPurchase, readPendingPurchase } from '../pendingPurchase'
import { useOrderedAmounts } from '../useOrderedAmounts'

export function PaymentStatusCard({ purchase }: { purchase: PendingPurchase }) {
  const { t } = useTranslator('paymentStatuses')
  const { ordered, isAsking } = useOrderedAmounts(purchase)
  const { kind, product, amount } = readPendingPurchase(purchase, ordered)
  const price = formatAmount(amount)
  const summaries = {
    membership: (
      <Summary text={product?.title}>
        <Avatar
          src={purchase.artist?.avatar?.smallUri ?? undefined}
          alt={purchase.artist?.displayName ?? ''}
          sx={{ width: 48, height: 48 }}
        />
      </Summary>
    ),
    cash: (
      <Stack sx={{ gap: 1 }}>
        <OrderCardLines
          items={purchase.items}
          titleLines={2}
          quantityText={(quantity) => t('itemQuantity', { quantity })}
        />
      </Stack>
    ),
    prepaid_point: (
      <Summary text={t('purchasePoint', { point: price })}>
        <Icons.Point sx={{ fontSize: 48 }} />
        <Typography variant="overline" sx={{ px: 2, borderRadius: '9px', bgcolor: 'grey.100' }}>
          ×{price}
        </Typography>
      </Summary>
    ),
  }
  return (
    <OrderCard
      href={generatePath(routes.PaymentStatusDetail, { pendingPurchaseId: purchase.id })}
      disabled={purchase.status === 'failed'}
    >
      <PaymentStatusLine purchase={purchase} />
      {/* Only its order says whether a ticket that costs points was sold for yen. */}
      {summaries[isAsking && kind === 'prepaid_point' ? 'cash' : kind]}
      {amount !== undefined && (
        <OrderCardBlock label={t('payment')}>
          <Typography variant="h4" component="p" sx={{ visibility: isAsking ? 'hidden' : undefined }}>
            {t('price', { price })}
          </Typography>
        </OrderCardBlock>
      )}
    </OrderCard>
  )
}

/** What was ordered, with its picture at the right. */
function Summary({ text, children }: { text?: string | null; children: ReactNode }) {
  const { t } = useTranslator('paymentStatuses')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 4 }}>
      <OrderCardBlock label={t('orderDetails')}>
        <Typography variant="body2">{text}</Typography>
      </OrderCardBlock>
      <Stack sx={{ alignItems: 'center', flexShrink: 0 }}>{children}</Stack>
    </Stack>
  )
}
