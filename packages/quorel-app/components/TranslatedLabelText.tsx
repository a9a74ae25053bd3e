import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator.ts'

export function TranslatedLabelText({ text, sx }: { text: string; sx?: SxProps<Theme> }) {
  const { t } = useTranslator()
  return (
    <Typography variant="subtitle2" component="span" sx={sx}>
      {t(text)}
    </Typography>
  )
}
