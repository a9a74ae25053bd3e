import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { emailSchema } from '#/components/credentials/emailSchema'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { useMailRegister } from './useMailRegister'

export function MailRegisterTemplate({ onSubmitMailRegister, onLogout }: ViewProps<typeof useMailRegister>) {
  const { t } = useTranslator('mailRegister')
  const { showError } = useMessage()
  return (
    <BaseLayout
      margin
      header={{
        title: t('title'),
        right: (
          <Button
            variant="text"
            size="small"
            onClick={() => onLogout().catch(showError)}
            sx={{ flexShrink: 0 }}
          >
            {t('logout')}
          </Button>
        ),
      }}
    >
      <PageMeta />
      <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
        {t('desc', { appName: runtimeConfig.appName })}
      </Typography>
      <Form
        namespace="mailRegister"
        schema={emailSchema}
        defaultValues={{ email: '' }}
        onSubmit={({ email }) => onSubmitMailRegister(email)}
      >
        <TextInputField name="email" type="email" autoComplete="email" />
        <SubmitButton />
      </Form>
    </BaseLayout>
  )
}
