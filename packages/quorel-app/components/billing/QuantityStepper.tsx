import IconButton from '@mui/material/IconButton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

interface QuantityStepperProps {
  value: number
  onMinus: () => void
  onPlus: () => void
  /** No more of it can be had. */
  error?: boolean
  disabledPlus?: boolean
}

const step = { width: 40, height: 36, borderRadius: 0, color: 'text.primary' }

export function QuantityStepper({ value, onMinus, onPlus, error, disabledPlus }: QuantityStepperProps) {
  const { t } = useTranslator('frame')
  return (
    <Stack
      direction="row"
      role="group"
      aria-label={t('quantity')}
      sx={{
        alignItems: 'center',
        flexShrink: 0,
        width: 'fit-content',
        border: 1,
        borderColor: error ? 'error.main' : 'divider',
        borderRadius: 1,
        overflow: 'hidden',
        bgcolor: 'background.default',
      }}
    >
      <IconButton aria-label={t('decrease')} disabled={value <= 1} onClick={onMinus} sx={step}>
        <Icons.Minus color="inherit" fontSize="small" />
      </IconButton>
      <Typography variant="h5" component="output" align="center" sx={{ minWidth: 28 }}>
        {value}
      </Typography>
      <IconButton aria-label={t('increase')} disabled={error || disabledPlus} onClick={onPlus} sx={step}>
        <Icons.Plus color="inherit" fontSize="small" />
      </IconButton>
    </Stack>
  )
}
