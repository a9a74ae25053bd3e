import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { ArtistSignUpInput } from '#/shell/device/preferences'
import { artistFields } from '../artistFields'

export const signUpArtistSchema: SchemaBuilder = (joi) => ({
  ...artistFields(joi),
  email: joi.email(),
  password: joi.password().min(8).max(30),
  invitationCode: joi.digits().length(8).allow(''),
})

type SignUpArtistFormProps = {
  /** Of the invitation link. */
  code?: string
  onSignUp: (input: ArtistSignUpInput) => Promise<unknown>
}

export function SignUpArtistForm({ code = '', onSignUp }: SignUpArtistFormProps) {
  const { t } = useTranslator('signUpArtist')
  return (
    <Form
      // Another invitation starts the form anew.
      key={code}
      namespace="signUpArtist"
      keptAs="account"
      schema={signUpArtistSchema}
      defaultValues={{ displayName: '', accountId: '', email: '', password: '', invitationCode: code }}
      onSubmit={onSignUp}
    >
      <TextInputField name="displayName" autoComplete="nickname" />
      <TextInputField name="accountId" autoComplete="off" autoCapitalize="none" />
      <TextInputField name="email" type="email" autoComplete="username" />
      <PasswordField name="password" autoComplete="new-password" />
      <TextInputField
        name="invitationCode"
        inputMode="numeric"
        autoComplete="off"
        titleProps={{ children: `${t('invitationCode')} (${t('invitationCodeNote')})` }}
      />
      <SubmitButton sx={{ mb: 8 }}>{t('signUp:submit')}</SubmitButton>
    </Form>
  )
}
