import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, DialogButton, IconButton, InformationModal } from 'quorel-ui'
import type { ReactNode } from 'react'
import { CryptoWalletType } from '#/api/enumerations/users'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { isNativeApp } from '#/shell/device/platform'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import type { WalletConnection } from './useWalletConnection'
import { walletLayers } from './walletLayers'

interface Props {
  connection: WalletConnection
  /** For a screen that has something to ask first. */
  onChooseMetamask?: () => void
}

export function WalletConnectDialogs({ connection, onChooseMetamask = connection.connectMetamask }: Props) {
  const { layer, connecting } = connection
  return (
    <>
      <WalletConnectModal
        open={!!layer}
        connecting={connecting}
        onClose={connection.close}
        onConnectWallet={(kind) =>
          kind === CryptoWalletType.Metamask ? onChooseMetamask() : connection.askToCreate()
        }
      />
      <CreateWalletConfirmModal
        open={layer === 'confirmation'}
        loading={connecting}
        onClose={connection.open}
        onCreate={connection.connectInAppWallet}
      />
    </>
  )
}

interface WalletConnectModalProps {
  open: boolean
  connecting: boolean
  onClose: () => void
  onConnectWallet: (kind: CryptoWalletType) => void
}

function WalletConnectModal({ open, connecting, onClose, onConnectWallet }: WalletConnectModalProps) {
  const { t } = useTranslator('wallet')
  const choose = (kind: CryptoWalletType, text: string) => (
    <Button size="small" disabled={connecting} onClick={() => onConnectWallet(kind)} sx={{ flexShrink: 0 }}>
      {text}
    </Button>
  )
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      sx={walletLayers.choice}
      innerSx={{ width: 'min(340px, 100vw - 32px)', pb: 4 }}
      title={
        <Typography variant="body2" sx={{ whiteSpace: 'pre-line' }}>
          {t('nftConnectDescription')}
        </Typography>
      }
      content={
        <Stack sx={{ gap: 3, mt: 2, mb: 4 }}>
          <Typography variant="caption" component="p" color="error" sx={{ mb: 2, fontWeight: 700 }}>
            {t('nftConnectNote')}
          </Typography>
          {!isNativeApp() && (
            <ChoiceRow button={choose(CryptoWalletType.Web3auth, t('create'))}>
              {t('createCryptWalletInApp')}
              <IconButton.Help
                aria-label={t('frame:help')}
                disabled={connecting}
                {...linkTo(helpPageUrl('createCryptoWallet'))}
              />
            </ChoiceRow>
          )}
          <ChoiceRow button={choose(CryptoWalletType.Metamask, t('toConnect'))}>
            <StorageImage target="common" src="images/nft/metaMask.png" width={35} height={35} alt="" />
            MetaMask
          </ChoiceRow>
        </Stack>
      }
      buttons={
        <Button variant="text" fullWidth disabled={connecting} onClick={onClose}>
          {t('cancel')}
        </Button>
      }
    />
  )
}

const row = { display: 'flex', alignItems: 'center', gap: 2 }

const ChoiceRow = ({ children, button }: { children: ReactNode; button: ReactNode }) => (
  <Stack direction="row" sx={{ ...row, minHeight: 60, px: 3, borderRadius: 2, bgcolor: 'grey.50' }}>
    <Typography variant="subtitle1" component="div" sx={{ ...row, flex: 1, textAlign: 'start' }}>
      {children}
    </Typography>
    {button}
  </Stack>
)

interface CreateWalletConfirmModalProps {
  open: boolean
  loading: boolean
  onClose: () => void
  onCreate: () => void
}

function CreateWalletConfirmModal({ open, loading, onClose, onCreate }: CreateWalletConfirmModalProps) {
  const { t } = useTranslator('wallet')
  return (
    <InformationModal
      open={open}
      onClose={() => loading || onClose()}
      sx={walletLayers.confirmation}
      title={t('confirm')}
      content={t('confirmModalContent')}
      buttons={
        <DialogButton loading={loading} onClick={onCreate}>
          {t('create')}
        </DialogButton>
      }
      cancelText={t('close')}
    />
  )
}
