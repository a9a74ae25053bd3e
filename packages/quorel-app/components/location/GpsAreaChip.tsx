import Chip from '@mui/material/Chip'
import { useTranslator } from '#/i18n/useTranslator'

/** Says whether the user stands in an area. */
export function GpsAreaChip({ isInside }: { isInside: boolean }) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Chip
      color={isInside ? 'primary' : 'error'}
      role="status"
      label={t(isInside ? 'areaExist' : 'areaNotExist')}
      sx={{
        height: 24,
        typography: 'subtitle1',
        color: 'common.white',
        bgcolor: isInside ? 'primary.main' : 'error.main',
      }}
    />
  )
}
