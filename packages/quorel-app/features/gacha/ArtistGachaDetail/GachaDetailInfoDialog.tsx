import Box from '@mui/material/Box'
import Dialog from '@mui/material/Dialog'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { useId } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { CommercialLawLink } from './CommercialLawLink'
import { GachaDates } from './GachaDates'
import type { Gacha } from './useGachaDraw'

export default function GachaDetailInfoDialog({ gacha, onClose }: { gacha: Gacha; onClose: () => void }) {
  const { t } = useTranslator('gachaDetail')
  const titleId = useId()
  return (
    <Dialog
      open
      fullWidth
      maxWidth={false}
      onClose={onClose}
      aria-labelledby={titleId}
      slotProps={{ paper: { sx: { maxWidth: 440, borderRadius: 3, bgcolor: 'grey.100' } } }}
    >
      <Box sx={{ display: 'grid', gridTemplateColumns: '40px 1fr 40px', placeItems: 'center', p: 2 }}>
        <Typography id={titleId} variant="h5" component="h2" align="center" sx={{ gridColumn: 2 }}>
          {gacha.name}
        </Typography>
        <IconButton.Close aria-label={t('close')} onClick={onClose} />
      </Box>
      <Stack spacing={3} sx={{ height: 240, px: 5, pb: 5 }}>
        <Box tabIndex={0} sx={{ flex: 1, overflowY: 'auto', ...styleMixins.hideScrollbar }}>
          <GachaDates gacha={gacha} />
          <Typography variant="body2" sx={{ mt: 3, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
            {gacha.description}
          </Typography>
        </Box>
        <CommercialLawLink />
      </Stack>
    </Dialog>
  )
}
