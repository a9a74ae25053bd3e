import Divider from '@mui/material/Divider'
import { TextLink } from 'quorel-ui'
import { BoundForm } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { ButtonSkeleton } from '#/components/layout/StepButtons'
import { CustomerRows } from '#/components/orders/CustomerInfoView'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import { PurchaseFeeSummary } from '#/components/orders/PurchaseFeeSummary'
import {
  CustomerInfoViewSkeleton,
  OrderContentsSkeleton,
  PaymentInfoViewSkeleton,
} from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { CheckoutPage } from '../CheckoutPage'
import { PurchaseOrderDetailSection } from '../PurchaseOrderDetailSection'
import type { Checkout } from '../readCheckout'
import { VerifyPhoneButton } from '../VerifyPhoneButton'
import { PickupDateTimeSelect } from './PickupDateTimeSelect'
import { PaymentMethodSection, PointPaymentSection } from './paymentSections'
import { useProceedForm } from './useProceedForm'
import type { useStoreItemPurchaseProceed } from './useStoreItemPurchaseProceed'

type Props = ViewProps<typeof useStoreItemPurchaseProceed>

const placeholder = (
  <OrderSections>
    <CustomerInfoViewSkeleton />
    <PaymentInfoViewSkeleton />
    <OrderContentsSkeleton />
    <ButtonSkeleton />
  </OrderSections>
)

export function StoreItemPurchaseProceedTemplate({ state: { cartId, page }, onProceed }: Props) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const defaultBackPage = generatePath(routes.StoreCartDetail, { cartId })
  return (
    <CheckoutPage header={{ back: true, defaultBackPage, title: t('title') }}>
      <PageState of={page} placeholder={placeholder}>
        {(checkout) => <ProceedForm checkout={checkout} onProceed={onProceed} />}
      </PageState>
    </CheckoutPage>
  )
}

function ProceedForm({ checkout, onProceed }: { checkout: Checkout } & Pick<Props, 'onProceed'>) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { form, bill, pickups, exceededItemCount, isPickupAsked, ...step } = useProceedForm(
    checkout,
    onProceed,
  )
  return (
    <BoundForm form={form} namespace="storeItemPurchaseProceed" onSubmit={step.submit}>
      <OrderSections>
        {checkout.requirements.length > 0 && <ProceedCustomerInfoSection {...checkout} />}
        {bill.unit === 'points' ? (
          <PointPaymentSection balance={checkout.balance} total={bill.total} />
        ) : (
          <PaymentMethodSection checkout={checkout} />
        )}
        <PurchaseOrderDetailSection
          groups={checkout.cartItemsByCollection}
          pickupOf={({ collection }) => {
            const pickup = pickups.find((one) => one.collection.id === collection?.id)
            return pickup && <PickupDateTimeSelect {...{ pickup, exceededItemCount, isPickupAsked }} />
          }}
        >
          <Divider />
          <PurchaseFeeSummary bill={bill} />
        </PurchaseOrderDetailSection>
        <SubmitButton disabled={!step.canProceed}>{t('toConfirmOrder')}</SubmitButton>
      </OrderSections>
    </BoundForm>
  )
}

function ProceedCustomerInfoSection({ user, requirements }: Checkout) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const track = useTrackWithKey()
  const change = (
    <TextLink
      href={requirements.includes('address') ? routes.DeliveryInfoSetting : routes.StoreUserInfo}
      onClick={() =>
        track('click_registerShippingInfo', { type: user?.address?.fullAddress ? 'update' : 'register' })
      }
      variant="subtitle1"
      color="primary"
    >
      {t('change')}
    </TextLink>
  )
  return (
    <OrderSection title={t('personalInfo')} action={change}>
      <CustomerRows
        namespace="storeItemPurchaseProceed"
        customer={user}
        shown={requirements}
        verifyButton={<VerifyPhoneButton />}
      />
    </OrderSection>
  )
}
