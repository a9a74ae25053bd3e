import ButtonBase from '@mui/material/ButtonBase'
import type { SxProps, Theme } from '@mui/material/styles'
import { Icons } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { useTranslator } from '#/i18n/useTranslator'

interface ClearSelectionButtonProps {
  /** The picker's choice; without one there is nothing to clear. */
  selected?: object | null
  onClick: () => void
  sx?: SxProps<Theme>
}

export function ClearSelectionButton({ selected, onClick, sx }: ClearSelectionButtonProps) {
  const { t } = useTranslator('frame')
  return (
    <ButtonBase
      aria-label={t('clearSelection')}
      disabled={!selected}
      onClick={onClick}
      sx={layerSx({ width: 1, minHeight: 70, bgcolor: 'grey.50', opacity: selected ? 1 : 0.5 }, sx)}
    >
      <Icons.Trash color="primary" />
    </ButtonBase>
  )
}
