import Box from '@mui/material/Box'
import { TextLink } from 'quorel-ui'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { LoadingOverlay } from '#/components/overlays/LoadingOverlay'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { SocialButtons } from '../SocialButtons'
import type { useLogin } from './useLogin'

// No upper limit: whatever password was once accepted opens the account.
const schema: SchemaBuilder = (joi) => ({
  email: joi.email(),
  password: joi.password().min(6),
})

export function LoginTemplate({
  state,
  onLoginWithEmail,
  onLoginWithApple,
  onLoginWithTwitter,
}: ViewProps<typeof useLogin>) {
  const { t } = useTranslator('login')
  const { routerPages } = useRouteNavigation()
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routerPages.Top }}>
      <PageMeta />
      <SocialButtons namespace="login" onApple={onLoginWithApple} onTwitter={onLoginWithTwitter} />
      <Form
        namespace="login"
        keptAs="account"
        schema={schema}
        defaultValues={{ email: '', password: '' }}
        onSubmit={onLoginWithEmail}
        sx={{ py: 6 }}
      >
        <TextInputField name="email" type="email" autoComplete="username" />
        <PasswordField name="password" />
        <Box sx={{ textAlign: 'right' }}>
          <TextLink href={routerPages.PasswordResetSend} variant="body2">
            {t('forForgetPassword')}
          </TextLink>
        </Box>
        <SubmitButton sx={{ mt: 7 }} />
      </Form>
      <LoadingOverlay open={state.loading} />
    </BaseLayout>
  )
}
