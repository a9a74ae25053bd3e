import { Form } from '#/components/forms/Form'
import { KnownValue } from '#/components/forms/KnownValue'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { AccountName } from './AccountName'
import { firstPasswordSchema } from './firstPasswordSchema'

type UnregisteredPasswordFormProps = { onSubmit: (password: string) => Promise<unknown> }

/** A first password for an account that has none. */
export function UnregisteredPasswordForm({ onSubmit }: UnregisteredPasswordFormProps) {
  const { t } = useTranslator('unregisteredPasswordSettings')
  const { showMessage } = useMessage()
  const { router, routerPages } = useRouteNavigation()
  const { user } = useCurrentUser()
  return (
    <Form
      namespace="unregisteredPasswordSettings"
      labels="passwordSettings"
      schema={firstPasswordSchema}
      refusal={t('emailAddressSettings:error')}
      defaultValues={{ password: '' }}
      onSubmit={async ({ password }) => {
        await onSubmit(password)
        showMessage(t('registerSuccess'))
        if (router.isHere()) router.push(routerPages.AccountSetting)
      }}
    >
      <KnownValue title={t('currentPassword')}>{t('unregistered')}</KnownValue>
      <AccountName email={user?.email} />
      <PasswordField name="password" autoComplete="new-password" />
      <SubmitButton />
    </Form>
  )
}
