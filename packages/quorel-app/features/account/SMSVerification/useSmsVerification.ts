import { useQuery } from '@apollo/client/react'
import { notePhoneNumberVerified, useContinuePurchase } from '#/components/customer/useContinuePurchase'
import { createPageHook } from '#/components/page'
import { useContinueAfterCode } from '#/features/preSales/useContinueAfterCode'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { SmsVerificationDocument } from './SMSVerification.generated'

export const useSmsVerification = createPageHook(() => {
  const { t } = useTranslator('smsVerification')
  const { showMessage } = useMessage()
  const { data, error } = useLoaded(useQuery(SmsVerificationDocument))
  const continuePurchase = useContinuePurchase()
  const continueApplication = useContinueAfterCode()

  async function onVerified() {
    showMessage(t('verificationCodeSuccess'))
    if (await continueApplication()) return
    await notePhoneNumberVerified()
    await continuePurchase(data?.user, { phoneNumber: false })
  }

  return { state: { phoneNumber: data?.user?.formattedPhoneNumber, error }, actions: { onVerified } }
})
