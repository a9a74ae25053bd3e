import Box from '@mui/material/Box'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { PageState } from '#/components/states/PageState'
import { WalletConnectDialogs } from '#/components/wallet/WalletConnectDialogs'
import { ConnectedWalletCard, WalletCardSkeleton, WalletConnectPrompt } from '#/components/wallet/walletCards'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { useConsoleCryptocurrencyWallet } from './useConsoleCryptocurrencyWallet'

export function ConsoleCryptocurrencyWalletTemplate({
  state: { artist, balance, connection },
}: ViewProps<typeof useConsoleCryptocurrencyWallet>) {
  const { t } = useTranslator('wallet')
  return (
    <ConsolePage margin back={routes.ConsoleAccountSetting} title={t('connectWallet')}>
      <FailureLine error={artist.error ? undefined : connection.error} />
      <Box sx={{ py: 4 }}>
        <PageState of={artist} placeholder={<WalletCardSkeleton />}>
          {({ displayName, cryptoWallet }) =>
            connection.inAppWalletLoading ? (
              <WalletCardSkeleton />
            ) : cryptoWallet?.address ? (
              <ConnectedWalletCard
                displayName={displayName}
                walletAddress={cryptoWallet.address}
                balance={balance}
              />
            ) : (
              <WalletConnectPrompt isArtist onConnect={connection.open} />
            )
          }
        </PageState>
      </Box>
      <WalletConnectDialogs connection={connection} />
    </ConsolePage>
  )
}
