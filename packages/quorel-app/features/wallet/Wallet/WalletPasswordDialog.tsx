import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { walletLayers } from '#/components/wallet/walletLayers'
import { PasswordSettingTemplate } from '#/features/account/PasswordSetting/PasswordSettingTemplate'
import { useFirstPassword } from '#/features/account/PasswordSetting/useFirstPassword'
import { useCurrentUser } from '#/shell/session/session'

export default function WalletPasswordDialog({ onClose }: { onClose: () => void }) {
  const { user } = useCurrentUser()
  const setFirstPassword = useFirstPassword()
  return (
    <FullScreenPageModal open onClose={onClose} sx={walletLayers.page}>
      <PasswordSettingTemplate
        state={{ hasPassword: false, forWallet: true, email: user?.email }}
        onSubmitWalletPassword={setFirstPassword}
        onClose={onClose}
      />
    </FullScreenPageModal>
  )
}
