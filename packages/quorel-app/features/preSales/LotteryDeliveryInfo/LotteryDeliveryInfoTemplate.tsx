import { BuyerFormPage } from '#/components/customer/BuyerFormPage'
import { DeliveryAddressForm } from '#/components/customer/DeliveryAddressForm'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useLotteryDeliveryInfo } from './useLotteryDeliveryInfo'

export function LotteryDeliveryInfoTemplate({ state, onSubmit }: ViewProps<typeof useLotteryDeliveryInfo>) {
  const { t } = useTranslator('lotteryDeliveryInfo')
  return (
    <BuyerFormPage title={t('title')} label={t('preSaleDeliveryNote')} error={state.error}>
      <DeliveryAddressForm
        namespace="lotteryDeliveryInfo"
        deliveryInfo={state.user}
        onSubmitSetting={onSubmit}
      />
    </BuyerFormPage>
  )
}
