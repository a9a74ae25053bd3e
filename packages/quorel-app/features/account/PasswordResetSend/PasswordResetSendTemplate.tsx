import Typography from '@mui/material/Typography'
import { DialogButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { useCodeAhead } from '#/components/codeAhead'
import { emailSchema } from '#/components/credentials/emailSchema'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { loadIdentity } from '#/shell/session/loadIdentity'
import type { usePasswordResetSend } from './usePasswordResetSend'

export function PasswordResetSendTemplate({
  onSubmitPasswordResetSend,
}: ViewProps<typeof usePasswordResetSend>) {
  const { t } = useTranslator('passwordResetSend')
  const [sent, setSent] = useState(false)
  const close = () => setSent(false)
  useCodeAhead(loadIdentity)
  return (
    <BaseLayout margin header={{ back: true, defaultBackPage: routes.Top, title: t('title') }}>
      <PageMeta />
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {t('description')}
      </Typography>
      <Form
        namespace="passwordResetSend"
        schema={emailSchema}
        defaultValues={{ email: '' }}
        onSubmit={async ({ email }) => {
          await onSubmitPasswordResetSend(email)
          setSent(true)
        }}
      >
        <TextInputField name="email" type="email" autoComplete="email" />
        <SubmitButton />
      </Form>
      <InformationModal
        open={sent}
        onClose={close}
        innerSx={{ '& h2': { mb: 5 } }}
        title={t('completeMessage')}
        buttons={<DialogButton onClick={close}>{t('ok')}</DialogButton>}
      />
    </BaseLayout>
  )
}
