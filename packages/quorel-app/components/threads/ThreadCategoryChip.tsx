import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

type Props = { isOfficial?: boolean | null; category?: string | null; sx?: SxProps<Theme> }

export function ThreadCategoryChip({ isOfficial, category, sx }: Props) {
  const { t } = useTranslator('artistThreads')
  const colors = isOfficial ? chipColors.secondary : chipColors.light
  return (
    <Label sx={layerSx({ typography: 'subtitle2', ...colors }, sx)}>
      {isOfficial ? t('officialCommunity') : t(`category_${category}`, category ?? '')}
    </Label>
  )
}
