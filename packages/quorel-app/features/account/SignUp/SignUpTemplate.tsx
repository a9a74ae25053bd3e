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
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isArtistSignUpOffered } from '#/shell/config/tenantTraits'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { SocialButtons } from '../SocialButtons'
import type { useSignUp } from './useSignUp'

const schema: SchemaBuilder = (joi) => ({
  displayName: joi.string().max(50),
  email: joi.email(),
  password: joi.password().min(8).max(30),
})

const { modules } = runtimeConfig

export function SignUpTemplate({
  state,
  signUp,
  signUpWithApple,
  signUpWithTwitter,
}: ViewProps<typeof useSignUp>) {
  const { t } = useTranslator('signUp')
  const { routerPages } = useRouteNavigation()
  const skip = (
    <TextLink
      href={modules.tutorial ? routerPages.Tutorial : routerPages.GlobalHome}
      variant="body2"
      sx={{ whiteSpace: 'nowrap' }}
    >
      {t('skip')}
    </TextLink>
  )
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, right: skip }}>
      <PageMeta />
      <SocialButtons namespace="signUp" onApple={signUpWithApple} onTwitter={signUpWithTwitter} />
      <Form
        namespace="signUp"
        keptAs="account"
        schema={schema}
        defaultValues={{ displayName: '', email: '', password: '' }}
        onSubmit={signUp}
        sx={{ py: 6 }}
      >
        <TextInputField name="displayName" autoComplete="nickname" />
        <TextInputField name="email" type="email" autoComplete="username" />
        <PasswordField name="password" autoComplete="new-password" />
        <SubmitButton sx={{ mt: 6 }} />
      </Form>
      {isArtistSignUpOffered() && (
        <Box sx={{ textAlign: 'center', pb: 7 }}>
          <TextLink href={routerPages.SignUpArtist} variant="body2">
            {t('textToRegisterArtist')}
          </TextLink>
        </Box>
      )}
      <LoadingOverlay open={state.loading} />
    </BaseLayout>
  )
}
