import { PasswordSettingTemplate } from '#/components/credentials/PasswordSettingTemplate'
import { useFirstPassword } from '#/components/credentials/useFirstPassword'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { walletLayers } from '#/components/wallet/walletLayers'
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
