import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { BackTo } from '#/components/layout/BackTo'
import { ButtonSkeleton } from '#/components/layout/StepButtons'
import { CustomerInfoView } from '#/components/orders/CustomerInfoView'
import { OrderNotesSection } from '#/components/orders/OrderNotesSection'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import { eventsOf } from '#/components/orders/orderLines'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { PurchaseFeeSummary } from '#/components/orders/PurchaseFeeSummary'
import {
  OrderContentsSkeleton,
  PaymentInfoViewSkeleton,
  PurchaseDetailSectionSkeleton,
} from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { waysToPay } from '#/components/payment/waysToPay'
import { PageState } from '#/components/states/PageState'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { CheckoutPage } from '../CheckoutPage'
import { PurchaseOrderDetailSection } from '../PurchaseOrderDetailSection'
import { VerifyPhoneButton } from '../VerifyPhoneButton'
import type { Order, useStoreItemPurchaseConfirmation } from './useStoreItemPurchaseConfirmation'

const namespace = 'storeItemPurchaseConfirmation'

const placeholder = (
  <OrderSections>
    <PurchaseDetailSectionSkeleton />
    <PaymentInfoViewSkeleton />
    <OrderContentsSkeleton />
    <ButtonSkeleton />
  </OrderSections>
)

export function StoreItemPurchaseConfirmationTemplate({
  state,
  onCheckout,
  onBack,
  onClose,
}: ViewProps<typeof useStoreItemPurchaseConfirmation>) {
  const { t } = useTranslator(namespace)
  const events = eventsOf(state.page.data?.cartItems)
  return (
    <CheckoutPage header={{ title: t('title'), left: <BackTo onClick={onBack} /> }}>
      <PageState of={state.page} placeholder={placeholder}>
        {(order) => (
          <OrderSections>
            <OrderSection title={t('billingDetail')}>
              <PurchaseFeeSummary bill={order.bill} />
            </OrderSection>
            {order.requirements.length > 0 && (
              <CustomerInfoView
                namespace={namespace}
                customer={order.user}
                personalInformationRequirements={order.requirements}
                verifyButton={<VerifyPhoneButton />}
              />
            )}
            <ConfirmationPaymentInfo order={order} />
            <PurchaseOrderContents order={order} />
            <OrderNotesSection namespace={namespace} events={events} />
            <Stack sx={{ alignItems: 'center', gap: 3 }}>
              {events.length > 0 && <Typography variant="caption">{t('agreeNote')}</Typography>}
              <Button
                size="large"
                loading={state.submitting}
                disabled={order.obstacles.length > 0}
                onClick={onCheckout}
                sx={{ width: 212 }}
              >
                {t('confirmOrder')}
              </Button>
              <Button variant="text" onClick={onClose}>
                {t('close')}
              </Button>
            </Stack>
          </OrderSections>
        )}
      </PageState>
    </CheckoutPage>
  )
}

function ConfirmationPaymentInfo({ order }: { order: Order }) {
  const { t } = useTranslator(namespace)
  const { way, paymentSource, balance, bill } = order
  const { terms, missing } = waysToPay[way]
  const lack = missing({ ...order, total: bill.total })
  return (
    <PaymentInfoView {...{ namespace, way, paymentSource, balance }} showNote>
      {terms && (
        <Typography variant="caption" color="textSecondary">
          {t(terms)}
        </Typography>
      )}
      {lack && (
        <Typography variant="body2" color="error">
          {t(lack)}
        </Typography>
      )}
    </PaymentInfoView>
  )
}

function PurchaseOrderContents({ order }: { order: Order }) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  return (
    <PurchaseOrderDetailSection
      groups={order.cartItemsByCollection}
      pickupOf={({ eventCollection: plan }) => {
        const start = order.pickupTimes.find(
          ({ collectionId }) => collectionId === plan?.collectionId,
        )?.pickupTime
        return (
          start && (
            <Typography variant="body2">
              {t('receiptDateTime')} {DateFormatter.formatStartEndTime(start, plan?.validMinutes)}
            </Typography>
          )
        )
      }}
    />
  )
}
