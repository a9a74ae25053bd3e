import Chip from '@mui/material/Chip'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'

type Props = { isOfficial?: boolean | null; category?: string | null; sx?: SxProps<Theme> }

export function ThreadCategoryChip({ isOfficial, category, sx }: Props) {
  const { t } = useTranslator('artistThreads')
  const colours = isOfficial
    ? { color: 'white', bgcolor: 'secondary.dark' }
    : { color: 'text.secondary', bgcolor: 'grey.100' }
  return (
    <Chip
      size="small"
      label={
        <Typography variant="subtitle2" component="span">
          {isOfficial ? t('officialCommunity') : t(`category_${category}`, category ?? '')}
        </Typography>
      }
      sx={[{ height: 20, borderRadius: '2px', ...colours }, ...(Array.isArray(sx) ? sx : [sx])]}
    />
  )
}
