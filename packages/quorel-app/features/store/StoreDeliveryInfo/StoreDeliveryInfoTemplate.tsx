import { BuyerFormPage } from '#/components/customer/BuyerFormPage'
import { DeliveryAddressForm } from '#/components/customer/DeliveryAddressForm'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useStoreDeliveryInfo } from './useStoreDeliveryInfo'

export function StoreDeliveryInfoTemplate({ state, onSubmit }: ViewProps<typeof useStoreDeliveryInfo>) {
  const { t } = useTranslator('storeDeliveryInfo')
  return (
    <BuyerFormPage title={t('title')} label={t('label')} error={state.error}>
      <DeliveryAddressForm deliveryInfo={state.user} onSubmitSetting={onSubmit} />
    </BuyerFormPage>
  )
}
