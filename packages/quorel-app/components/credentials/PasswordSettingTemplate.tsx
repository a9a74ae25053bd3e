import { IconButton } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { PasswordChangeForm } from './PasswordChangeForm'
import { UnregisteredPasswordForm } from './UnregisteredPasswordForm'
import { WalletPasswordForm } from './WalletPasswordForm'

export type PasswordSettingTemplateProps = {
  /** `forWallet` asks for the password of the registered address `email`. */
  state: { hasPassword: boolean; forWallet?: boolean; email?: string }
  onSubmit?: (password: string, newPassword: string) => Promise<unknown>
  onSubmitUnregisteredPassword?: (password: string) => Promise<unknown>
  onSubmitWalletPassword?: (password: string) => Promise<unknown>
  /** Within a dialog: a close button takes the place of the way back. */
  onClose?: () => void
}

const nothing = async () => {}

export function PasswordSettingTemplate({
  state: { hasPassword, forWallet, email = '' },
  onSubmit = nothing,
  onSubmitUnregisteredPassword = nothing,
  onSubmitWalletPassword = nothing,
  onClose,
}: PasswordSettingTemplateProps) {
  const { t } = useTranslator('passwordSettings')
  const title = useRouteTitle()
  const leave = onClose
    ? { left: <IconButton.Close aria-label={t('frame:close')} sx={{ ml: '-8px' }} onClick={onClose} /> }
    : { back: true, defaultBackPage: routes.AccountSetting }
  return (
    <BaseLayout margin header={{ ...leave, title: t('title') }}>
      {!onClose && <PageMeta title={title} />}
      {forWallet ? (
        <WalletPasswordForm email={email} onSubmit={onSubmitWalletPassword} onClose={onClose} />
      ) : hasPassword ? (
        <PasswordChangeForm onSubmit={onSubmit} />
      ) : (
        <UnregisteredPasswordForm onSubmit={onSubmitUnregisteredPassword} />
      )}
    </BaseLayout>
  )
}
