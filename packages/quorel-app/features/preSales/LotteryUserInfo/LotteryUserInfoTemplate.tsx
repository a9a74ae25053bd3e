import { BuyerFormPage } from '#/components/customer/BuyerFormPage'
import { PhoneVerificationPrompt } from '#/components/customer/PhoneVerificationPrompt'
import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import { ForbiddenView } from '#/components/errorPages/ForbiddenView'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { formatPhoneNumber } from '#/shell/data/amounts'
import { LotteryUserInfoForm } from './LotteryUserInfoForm'
import type { useLotteryUserInfo } from './useLotteryUserInfo'

export function LotteryUserInfoTemplate({
  state: { page, user, isForbidden, prompt },
  onSubmit,
  onCodeSent,
  onCloseSMSVerificationModal,
}: ViewProps<typeof useLotteryUserInfo>) {
  const { t } = useTranslator('lotteryUserInfo')
  if (isForbidden) return <ForbiddenView useNextRouter={false} />
  if (page.status === 'missing') return <ErrorNotice namespace="notFound" />
  return (
    <BuyerFormPage title={t('title')} label={t('preSaleUserNote')} error={page.error}>
      <LotteryUserInfoForm user={user} onSubmit={onSubmit} />
      <PhoneVerificationPrompt
        namespace="lotteryUserInfo"
        open={prompt.open}
        content={t('verifyDesc', { phoneNumber: formatPhoneNumber(prompt.phoneNumber) })}
        onSent={onCodeSent}
        onClose={onCloseSMSVerificationModal}
      />
    </BuyerFormPage>
  )
}
