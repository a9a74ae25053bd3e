import { CustomerInfoView } from '#/components/orders/CustomerInfoView'
import { OrderSections } from '#/components/orders/OrderSection'
import { requirementsOf } from '#/components/orders/orderLines'
import { PaymentInfoView } from '#/components/orders/PaymentInfoView'
import { PurchaseDetailSection } from '#/components/orders/PurchaseFeeSummary'
import {
  CustomerInfoViewSkeleton,
  OrderContentsSkeleton,
  PaymentInfoViewSkeleton,
  PurchaseDetailSectionSkeleton,
} from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleOrderContents, ConsoleOrderSaleProfit } from './orderSections'
import type { useConsoleOrderDetail } from './useConsoleOrderDetail'

const placeholder = (
  <OrderSections>
    <OrderContentsSkeleton />
    <PaymentInfoViewSkeleton />
    <CustomerInfoViewSkeleton />
    <PurchaseDetailSectionSkeleton />
    <PurchaseDetailSectionSkeleton />
  </OrderSections>
)

export function ConsoleOrderDetailTemplate({ state }: ViewProps<typeof useConsoleOrderDetail>) {
  const { t } = useTranslator('consoleOrderDetail')
  const back = generatePath(routes.ConsoleUserOrders, { userId: state.userId })
  return (
    <ConsolePage margin back={back} title={t('title')}>
      <PageState of={state.page} placeholder={placeholder}>
        {({ order, customer, bill }) => (
          <OrderSections>
            <ConsoleOrderContents order={order} />
            <PaymentInfoView way={bill.way} paymentSource={customer?.credit} hideBalance />
            <CustomerInfoView
              customer={customer}
              personalInformationRequirements={requirementsOf(order.items)}
              rightLink={
                customer ? generatePath(routes.ConsoleUserDetail, { userId: customer.id }) : undefined
              }
              hideVerified
            />
            <PurchaseDetailSection bill={bill} />
            <ConsoleOrderSaleProfit order={order} />
          </OrderSections>
        )}
      </PageState>
    </ConsolePage>
  )
}
