import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { MailAuthForm } from '../MailAuthForm'
import type { useMailAuth } from './useMailAuth'

export function MailAuthTemplate({ onSubmitMailAuth, onResendAuthMail }: ViewProps<typeof useMailAuth>) {
  const { t } = useTranslator('mailAuth')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta title={useRouteTitle()} />
      <MailAuthForm description={t('description')} onSubmit={onSubmitMailAuth} onResend={onResendAuthMail} />
    </BaseLayout>
  )
}
