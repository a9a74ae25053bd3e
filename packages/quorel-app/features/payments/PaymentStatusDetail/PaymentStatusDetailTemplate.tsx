import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { CustomerInfoView } from '#/components/orders/CustomerInfoView'
import { PurchaseItemRow } from '#/components/orders/itemRows'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { PurchaseFeeSummary } from '#/components/orders/PurchaseFeeSummary'
import { StoreInfoView } from '#/components/orders/StoreInfoView'
import {
  OrderContentsSkeleton,
  PaymentInfoViewSkeleton,
  StoreInfoViewSkeleton,
} from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { VoucherButton } from '#/components/payment/VoucherButton'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PaymentStatusLine } from '../PaymentStatusLine'
import type { PendingPurchase } from '../pendingPurchase'
import type { usePaymentStatusDetail } from './usePaymentStatusDetail'

type Props = ViewProps<typeof usePaymentStatusDetail>
type Payment = NonNullable<Props['state']['page']['data']>

const placeholder = (
  <OrderSections>
    <OrderContentsSkeleton />
    <StoreInfoViewSkeleton />
    <PaymentInfoViewSkeleton />
  </OrderSections>
)

export function PaymentStatusDetailTemplate({ state: { page } }: Props) {
  const { t } = useTranslator('paymentStatusDetail')
  const purchase = page.data?.purchase
  return (
    <BaseLayout
      margin
      header={{ title: t('title'), back: true, defaultBackPage: routes.PaymentStatuses }}
      customNavigation={purchase?.status === 'waiting_payment' && <PaymentDeadlineBar purchase={purchase} />}
    >
      <PageMeta />
      <PageState of={page} placeholder={placeholder}>
        {(payment) => <PaymentSections payment={payment} />}
      </PageState>
    </BaseLayout>
  )
}

function PaymentSections({ payment }: { payment: Payment }) {
  const { t } = useTranslator('paymentStatusDetail')
  const { purchase, user, kind, requirements, hasTicket, resultPath } = payment
  return (
    <OrderSections>
      <PaymentStatusOrderContents payment={payment} />
      <StoreInfoView artist={purchase.artist} />
      {requirements.includes('address') && (
        <CustomerInfoView customer={user} personalInformationRequirements={requirements} />
      )}
      <PaymentInfoView way="konbini" showNote />
      {hasTicket && (
        <Typography variant="caption" color="textSecondary">
          {t('usageTicketNote')}
        </Typography>
      )}
      {purchase.status === 'completed' && (
        <Button variant="outlined" size="main" href={resultPath}>
          {t(kind === 'membership' ? 'viewMembership' : 'confirmOrderDetail')}
        </Button>
      )}
    </OrderSections>
  )
}

function PaymentStatusOrderContents({ payment: { purchase, product, lines, bill } }: { payment: Payment }) {
  const { t } = useTranslator('paymentStatusDetail')
  return (
    <OrderSection title={t('orderDetail')}>
      <PaymentStatusLine purchase={purchase} />
      {product && (
        <div>
          <Typography variant="subtitle1" component="p">
            {product.title}
          </Typography>
          <Typography variant="body2">
            {t(`${product.plan.interval ?? 'month'}Fee`, { amount: product.plan.formattedAmount })}
          </Typography>
        </div>
      )}
      {lines.map(({ key, item, count }) => (
        <PurchaseItemRow key={key} item={item} quantity={count} />
      ))}
      {bill && (
        <>
          <Divider />
          <PurchaseFeeSummary bill={bill} />
        </>
      )}
    </OrderSection>
  )
}

function PaymentDeadlineBar({ purchase: { formattedExpiredAt, voucherUrl } }: { purchase: PendingPurchase }) {
  const { t } = useTranslator('paymentStatusDetail')
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2, pl: 5, pr: 3, py: 3 }}
    >
      <Typography variant="subtitle2" component="p">
        {t('paymentDeadline', { expiredAt: formattedExpiredAt?.replace(' ', '\u00a0') ?? '' })}
      </Typography>
      <VoucherButton voucherUrl={voucherUrl} sx={{ flexShrink: 0, width: 160, px: 0 }}>
        {t('confirmPayment')}
      </VoucherButton>
    </Stack>
  )
}
