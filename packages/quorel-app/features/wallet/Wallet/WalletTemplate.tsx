import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, DialogButton, InformationModal, MenuListItem, PointDisplay } from 'quorel-ui'
import { Suspense } from 'react'
import { CryptoWalletType } from '#/api/enumerations/users'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { onDemand, type ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { WalletConnectDialogs } from '#/components/wallet/WalletConnectDialogs'
import {
  ConnectedWalletCard,
  WalletBlock,
  WalletCardSkeleton,
  WalletConnectPrompt,
} from '#/components/wallet/walletCards'
import { walletLayers } from '#/components/wallet/walletLayers'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { routes } from '#/shell/navigation/routes'
import type { useWallet } from './useWallet'

const { modules } = runtimeConfig

const WalletPasswordDialog = onDemand(() => import('./WalletPasswordDialog'))
const MetamaskWalletConnectInfoModal = onDemand(() => import('./MetamaskWalletConnectInfoModal'))

type Props = ViewProps<typeof useWallet>

export function WalletTemplate(props: Props) {
  const { t } = useTranslator('wallet')
  const { wallet, connection } = props.state
  return (
    <BaseLayout header={{ title: t('title'), back: true }}>
      <PageMeta />
      <FailureLine error={wallet.error ?? connection.error} />
      <Stack sx={{ gap: 4, px: 5, pt: 4, pb: 7 }}>
        {modules.prepaidPoint && <PointBalance {...props} />}
        {modules.nft && <CryptoWallet {...props} />}
      </Stack>
      <WalletMenu />
      <WalletConnectDialogs connection={connection} onChooseMetamask={props.onChooseMetamask} />
      <MetamaskDetour {...props} />
    </BaseLayout>
  )
}

function PointBalance({ state: { wallet } }: Props) {
  const { t } = useTranslator('wallet')
  const point = wallet.data ? wallet.data.prepaidPointBalance?.formattedPrepaidPointBarance || 0 : ''
  return (
    <WalletBlock caption={t('pointBalance')} minHeight={0}>
      <PointDisplay
        size="large"
        point={point}
        sx={{ height: 44, visibility: wallet.data ? 'visible' : 'hidden' }}
      />
      {modules.prepaidPoint?.chargeable && <Button href={routes.PrepaidPointCharge}>{t('charge')}</Button>}
    </WalletBlock>
  )
}

function CryptoWallet({ state: { wallet, connection, balance, opening }, openInAppWallet }: Props) {
  const { t } = useTranslator('wallet')
  if (!wallet.data || connection.inAppWalletLoading) return <WalletCardSkeleton />
  const { displayName, cryptoWallet } = wallet.data.user ?? {}
  if (!cryptoWallet?.address) return <WalletConnectPrompt onConnect={connection.open} />
  return (
    <ConnectedWalletCard displayName={displayName} walletAddress={cryptoWallet.address} balance={balance}>
      {cryptoWallet.walletType === CryptoWalletType.Web3auth && (
        <Button loading={opening} onClick={openInAppWallet}>
          {t('openCryptoWallet')}
        </Button>
      )}
    </ConnectedWalletCard>
  )
}

const histories = withoutHidden([
  { title: 'pointOrders' as const, href: routes.PointOrders, hidden: !modules.prepaidPoint },
  { title: 'ticketOrders' as const, href: routes.TicketOrders, hidden: !modules.gacha },
])

function WalletMenu() {
  const { t } = useTranslator('wallet')
  if (!histories.length) return null
  return (
    <Box component="nav" aria-label={t('menu')} sx={{ pb: 7 }}>
      <Typography variant="caption" component="h2" color="textSecondary" sx={{ px: 5, mb: 2 }}>
        {t('menu')}
      </Typography>
      {histories.map(({ title, href }) => (
        <MenuListItem
          key={title}
          divider
          bgcolor="grey.50"
          href={href}
          title={t(title)}
          primaryTypographyProps={{ variant: 'body1' }}
          sx={{ px: { xs: 5, md: 5 } }}
        />
      ))}
    </Box>
  )
}

function MetamaskDetour({ state: { detour }, onSetPassword, onCloseDetour }: Props) {
  const { t } = useTranslator('wallet')
  return (
    <>
      <InformationModal
        open={detour === 'passwordRequired' || detour === 'password'}
        onClose={onCloseDetour}
        sx={walletLayers.passwordRequired}
        title={t('passwordRequireModalTitle')}
        content={t('passwordRequireModalContent')}
        buttons={<DialogButton onClick={onSetPassword}>{t('toSetting')}</DialogButton>}
        cancelText={t('close')}
      />
      <Suspense>
        {detour === 'password' && <WalletPasswordDialog onClose={onCloseDetour} />}
        {detour === 'guide' && <MetamaskWalletConnectInfoModal onClose={onCloseDetour} />}
      </Suspense>
    </>
  )
}
