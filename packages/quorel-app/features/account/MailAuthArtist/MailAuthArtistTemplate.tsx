import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { MailAuthForm } from '../MailAuthForm'
import type { useMailAuthArtist } from './useMailAuthArtist'

export function MailAuthArtistTemplate({ onSubmit, onResendAuthMail }: ViewProps<typeof useMailAuthArtist>) {
  const { t } = useTranslator('mailAuthArtist')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      <MailAuthForm
        namespace="mailAuthArtist"
        description={t('desc')}
        onSubmit={onSubmit}
        onResend={onResendAuthMail}
      />
    </BaseLayout>
  )
}
