import { BuyerFormPage } from '#/components/customer/BuyerFormPage'
import { CustomerInfoForm } from '#/components/customer/CustomerInfoForm'
import { PhoneVerificationPrompt } from '#/components/customer/PhoneVerificationPrompt'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useStoreUserInfo } from './useStoreUserInfo'

export function StoreUserInfoTemplate({
  state,
  onSubmit,
  onCodeSent,
  onCloseSMSVerificationModal,
}: ViewProps<typeof useStoreUserInfo>) {
  const { t } = useTranslator('storeUserInfo')
  return (
    <BuyerFormPage title={t('title')} label={t('label')} error={state.error}>
      <CustomerInfoForm deliveryInfo={state.user} onSubmitSetting={onSubmit} />
      <PhoneVerificationPrompt
        open={state.openSMSVerificationModal}
        content={t('verifyDesc', { phoneNumber: state.user?.formattedPhoneNumber ?? '' })}
        onSent={onCodeSent}
        onClose={onCloseSMSVerificationModal}
      />
    </BuyerFormPage>
  )
}
