import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import type { MissionLabel } from '#/schema/types.generated'

const looks: Record<MissionLabel, Parameters<typeof layerSx>[0]> = {
  clear: { bgcolor: 'secondary.main', color: 'black' },
  expired: chipColors.light,
  new: { ...chipColors.warning, borderRadius: '100px', px: '12px' },
}

/** Marks a mission as new, cleared or expired. */
export function MissionLabelChip({ label, sx }: { label?: MissionLabel | null; sx?: SxProps<Theme> }) {
  const { t } = useTranslator()
  const look = label && looks[label]
  if (!look) return null
  return <Label sx={layerSx({ typography: 'subtitle2', ...look }, sx)}>{t(label)}</Label>
}
