import ButtonBase from '@mui/material/ButtonBase'
import { Icons } from 'quorel-ui'
import { copyText } from '#/components/sharing/clipboard'
import { useTranslator } from '#/i18n/useTranslator'
import { shortTokenId } from './nftState'

const iconSizes = { subtitle1: 16, subtitle2: 12 }

interface NftTokenIdCopyProps {
  tokenId?: string | null
  variant?: keyof typeof iconSizes
  withTitle?: boolean
}

export function NftTokenIdCopy({ tokenId, variant = 'subtitle1', withTitle }: NftTokenIdCopyProps) {
  const { t } = useTranslator('nftItems')
  return (
    <ButtonBase
      // Without an id a press would only empty the clipboard.
      disabled={!tokenId}
      onClick={() => copyText(tokenId ?? '', t('tokenIdCopied'))}
      sx={{ gap: 1, py: 1, typography: variant }}
    >
      {withTitle && t('tokenId')}
      {tokenId ? shortTokenId(tokenId) : t('issuing')}
      <Icons.Copy color={tokenId ? 'default' : 'inherit'} sx={{ fontSize: iconSizes[variant] }} />
    </ButtonBase>
  )
}
