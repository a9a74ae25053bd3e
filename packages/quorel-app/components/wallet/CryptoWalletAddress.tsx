import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { SyntheticEvent } from 'react'
import { copyText } from '#/components/sharing/clipboard'
import { useTranslator } from '#/i18n/useTranslator'

const iconSizes = { subtitle2: 12, subtitle1: 16 }

interface Props {
  cryptoWalletAddress?: string | null
  variant?: keyof typeof iconSizes
  color?: string
}

// A card around it must not answer the same press.
const keep = (event: SyntheticEvent) => event.stopPropagation()

export function CryptoWalletAddress({
  cryptoWalletAddress: address,
  variant = 'subtitle2',
  color = 'text.secondary',
}: Props) {
  const { t } = useTranslator('wallet')
  if (!address) return null
  const copy = (message?: string) => (event: SyntheticEvent) => {
    keep(event)
    event.preventDefault()
    void copyText(address, message)
  }
  return (
    <Box onMouseDown={keep} onTouchStart={keep} sx={{ display: 'flex', color }}>
      <ButtonBase onClick={copy(t('cryptoWalletAddressCopied'))} sx={{ py: 1 }}>
        <Typography variant={variant} component="span" color="inherit">
          {address.slice(0, 8)}...{address.slice(-6)}
        </Typography>
      </ButtonBase>
      <ButtonBase aria-label={t('frame:copy')} onClick={copy()} sx={{ px: '6px' }}>
        <Icons.Copy color="inherit" sx={{ fontSize: iconSizes[variant] }} />
      </ButtonBase>
    </Box>
  )
}
