import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { MailAuthForm } from '../MailAuthForm'
import type { useSignUp } from './useSignUp'

export function SignUpMailAuthTemplate({
  state,
  verifyAccount,
  resendVerifyMail,
}: ViewProps<typeof useSignUp>) {
  const { t } = useTranslator('mailAuth')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true }}>
      <PageMeta />
      <MailAuthForm
        description={t('description')}
        lacksPassword={state.lacksPassword}
        onSubmit={verifyAccount}
        onResend={resendVerifyMail}
      />
    </BaseLayout>
  )
}
