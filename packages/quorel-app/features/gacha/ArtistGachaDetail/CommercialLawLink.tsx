import Box from '@mui/material/Box'
import { HelpLink } from '#/components/links/HelpLink'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'

export function CommercialLawLink() {
  const { t } = useTranslator('gachaDetail')
  return (
    <Box sx={{ textAlign: 'center' }}>
      <HelpLink href={helpPageUrl('specifiedCommercialTransactionLaw')}>
        {t('commercialTransactionLaw')}
      </HelpLink>
    </Box>
  )
}
