import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { useTranslator } from '#/i18n/useTranslator'
import { CryptoWalletAddress } from './CryptoWalletAddress'
import { CryptoWalletBalance } from './CryptoWalletBalance'
import { WalletIdenticon } from './WalletIdenticon'

interface WalletBlockProps {
  caption?: string
  minHeight?: number
  children?: ReactNode
}

/** The grey box of the wallet pages. */
export const WalletBlock = ({ caption, minHeight = 200, children }: WalletBlockProps) => (
  <Stack sx={{ boxSizing: 'border-box', minHeight, p: 4, gap: 3, borderRadius: 3, bgcolor: 'grey.50' }}>
    {caption && (
      <Typography variant="caption" component="h2" color="textSecondary" align="center">
        {caption}
      </Typography>
    )}
    <Stack sx={{ flex: 1, gap: 3, alignItems: 'center', justifyContent: 'center' }}>{children}</Stack>
  </Stack>
)

export const WalletCardSkeleton = () => (
  <WalletBlock>
    <LoadingImage />
  </WalletBlock>
)

interface ConnectedWalletCardProps {
  displayName?: string | null
  walletAddress: string
  balance: string
  /** Under the balance. */
  children?: ReactNode
}

export function ConnectedWalletCard({
  displayName,
  walletAddress,
  balance,
  children,
}: ConnectedWalletCardProps) {
  const { t } = useTranslator('wallet')
  return (
    <WalletBlock caption={t('connectWallet')}>
      <Stack sx={{ alignItems: 'center' }}>
        <WalletIdenticon walletAddress={walletAddress} />
        <Typography variant="subtitle1" component="p" align="center" sx={{ mt: 1, overflowWrap: 'anywhere' }}>
          {displayName}
        </Typography>
        <CryptoWalletAddress cryptoWalletAddress={walletAddress} />
      </Stack>
      <CryptoWalletBalance cryptoWalletBalance={balance} />
      {children}
    </WalletBlock>
  )
}

export function WalletConnectPrompt({ isArtist, onConnect }: { isArtist?: boolean; onConnect: () => void }) {
  const { t } = useTranslator('wallet')
  return (
    <WalletBlock caption={t('connectWallet')}>
      <Stack direction="row" sx={{ gap: 2, mb: 2, px: 2, alignItems: 'center' }}>
        {!isArtist && <Icons.Error color="error" fontSize="small" />}
        <Typography variant="caption" component="p">
          {t(isArtist ? 'artistConnectWalletDescription' : 'connectWalletDescription')}
        </Typography>
      </Stack>
      <Button onClick={onConnect}>{t('connect')}</Button>
    </WalletBlock>
  )
}
