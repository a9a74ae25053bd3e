import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { MailAuthForm } from '../MailAuthForm'
import type { useMailAuth } from './useMailAuth'

export function MailAuthTemplate({ onSubmitMailAuth, onResendAuthMail }: ViewProps<typeof useMailAuth>) {
  const { t } = useTranslator('mailAuth')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      <MailAuthForm description={t('description')} onSubmit={onSubmitMailAuth} onResend={onResendAuthMail} />
    </BaseLayout>
  )
}
