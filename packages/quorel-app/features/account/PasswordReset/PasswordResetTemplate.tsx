import { DialogButton, IconButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { AccountName } from '#/components/credentials/AccountName'
import { Form } from '#/components/forms/Form'
import { KnownValue } from '#/components/forms/KnownValue'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { usePasswordReset } from './usePasswordReset'

const schema: SchemaBuilder = (joi) => ({ password: joi.password().min(8).max(30) })

export function PasswordResetTemplate({
  state: { email, loading },
  onSubmitPasswordReset,
}: ViewProps<typeof usePasswordReset>) {
  const { t } = useTranslator('passwordReset')
  const { router, routerPages } = useRouteNavigation()
  const [changed, setChanged] = useState(false)
  const close = () => setChanged(false)
  return (
    <BaseLayout
      margin
      header={{
        title: t('title'),
        left: (
          <IconButton.Back
            size="medium"
            aria-label={t('frame:back')}
            sx={{ ml: '-8px' }}
            onClick={() => router.push(routerPages.Top)}
          />
        ),
      }}
    >
      <PageMeta />
      <KnownValue title={t('email')}>{email}</KnownValue>
      <Form
        namespace="passwordReset"
        schema={schema}
        defaultValues={{ password: '' }}
        onSubmit={async ({ password }, form) => {
          await onSubmitPasswordReset(password)
          form.reset()
          setChanged(true)
        }}
      >
        <AccountName email={email} />
        <PasswordField name="password" autoComplete="new-password" />
        <SubmitButton disabled={loading} />
      </Form>
      <InformationModal
        open={changed}
        onClose={close}
        title={t('passwordSettings:registerSuccess')}
        content={t('completeModalDescription')}
        buttons={<DialogButton onClick={close}>{t('ok')}</DialogButton>}
      />
    </BaseLayout>
  )
}
