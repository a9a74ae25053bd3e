import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { type NftCreateStep, NftCreateStepRow } from '../NftCreateStepRow'

interface Props {
  open: boolean
  onClose: () => void
  steps: NftCreateStep[]
  error?: string
  onRetry: () => void
}

export function NftCreateProgressModal({ open, onClose, steps, error, onRetry }: Props) {
  const { t } = useTranslator('nftCreateModal')
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      innerSx={{ width: 220, pb: 4 }}
      title={t('title')}
      content={
        <Box sx={{ mb: 4 }}>
          {steps.map((step, index) => (
            <NftCreateStepRow key={step.label} heading={`STEP ${index + 1}`} step={step} />
          ))}
          {error && (
            <Typography role="alert" variant="caption" component="p" color="error" sx={{ mt: 2 }}>
              {error}
            </Typography>
          )}
        </Box>
      }
      buttons={
        error && (
          <Button size="small" onClick={onRetry}>
            {t('retry')}
          </Button>
        )
      }
      cancelText={t('cancel')}
    />
  )
}
