import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { useTranslator } from '#/i18n/useTranslator'
import { Label } from './Label'

export interface ThreadCategoryChipProps {
  isOfficial?: boolean | null
  category?: string | null
  sx?: SxProps<Theme>
}

export function ThreadCategoryChip({ isOfficial, category, sx }: ThreadCategoryChipProps) {
  const { t } = useTranslator('artistThreads')
  return (
    <Label sx={layerSx({ typography: 'subtitle2', bgcolor: 'grey.100' }, sx)}>
      {isOfficial ? t('officialCommunity') : t(`category_${category}`, category ?? '')}
    </Label>
  )
}
