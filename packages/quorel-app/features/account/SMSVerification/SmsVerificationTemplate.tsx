import { SmsCodeForm } from '#/components/customer/SmsCodeForm'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import type { useSmsVerification } from './useSmsVerification'

export function SmsVerificationTemplate({ state, onVerified }: ViewProps<typeof useSmsVerification>) {
  const { t } = useTranslator('smsVerification')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      <FailureLine error={state.error} />
      <SmsCodeForm phoneNumber={state.phoneNumber} onVerified={onVerified} />
    </BaseLayout>
  )
}
