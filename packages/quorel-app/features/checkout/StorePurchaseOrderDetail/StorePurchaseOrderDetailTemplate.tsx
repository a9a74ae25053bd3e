/*
 * Lays out the detail page of one store order. PageState chooses between the placeholder and the
 * sections, and the sections read only what the hook has prepared, so sums and dates are not
 * worked out here. Contents, store, payment, customer, amounts and notes follow one another in
 * that order.
 */
import { BackTo } from '#/components/layout/BackTo'
import { CustomerInfoView } from '#/components/orders/CustomerInfoView'
import { OrderNotesSection } from '#/components/orders/OrderNotesSection'
import { OrderSections } from '#/components/orders/OrderSection'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { PurchaseDetailSection } from '#/components/orders/PurchaseFeeSummary'
import { StoreInfoView } from '#/components/orders/StoreInfoView'
import {
  OrderContentsSkeleton,
  PaymentInfoViewSkeleton,
  PurchaseDetailSectionSkeleton,
  StoreInfoViewSkeleton,
} from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import { OrderContentsView } from './OrderContentsView'
import type { useStorePurchaseOrderDetail } from './useStorePurchaseOrderDetail'

/**
 * Built once outside the component, since it depends on no props. Its sections stand in the order
 * of the real ones, so that little moves when the data arrives. Customer details and notes have no
 * skeleton.
 */
const placeholder = (
  <OrderSections>
    <OrderContentsSkeleton />
    <StoreInfoViewSkeleton />
    <PaymentInfoViewSkeleton />
    <PurchaseDetailSectionSkeleton />
  </OrderSections>
)

export function StorePurchaseOrderDetailTemplate({ state }: ViewProps<typeof useStorePurchaseOrderDetail>) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  // The store shown is that of the first item, and an order without items passes undefined.
  // Customer details appear only if some item asks for them. The comparison with 0 matters there,
  // because a bare length of 0 would be printed by React.
  return (
    <CheckoutPage header={{ title: t('title'), left: <BackTo href={routes.StorePurchaseOrders} /> }}>
      <PageState of={state.page} placeholder={placeholder}>
        {({
          order,
          user,
          paymentSource,
          balance,
          bill,
          events,
          requirements,
          refundedAmount,
          canceledAt,
        }) => (
          <OrderSections>
            <OrderContentsView order={order} canceledAt={canceledAt} />
            <StoreInfoView artist={order.items?.[0]?.item?.issuedArtist} />
            <PaymentInfoView way={bill.way} paymentSource={paymentSource} balance={balance} />
            {requirements.length > 0 && (
              <CustomerInfoView customer={user} personalInformationRequirements={requirements} />
            )}
            <PurchaseDetailSection bill={bill} refundedAmount={refundedAmount} />
            <OrderNotesSection events={events} />
          </OrderSections>
        )}
      </PageState>
    </CheckoutPage>
  )
}
