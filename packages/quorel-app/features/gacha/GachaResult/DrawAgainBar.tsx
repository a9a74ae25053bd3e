import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { Stock } from '../draw/drawRules'
import { GachaRemainingCount } from '../draw/GachaRemainingCount'

/** Whether it shows the stock or not, and for what stands in its place: the cards above it never move. */
export const barArea = { display: 'grid', alignContent: 'end', minHeight: 116, px: 5, pb: 6 }

interface Props {
  artistId: string
  stock?: Stock | null
  disabled: boolean
  onDrawAgain: () => void
}

export function DrawAgainBar({ artistId, stock, disabled, onDrawAgain }: Props) {
  const { t } = useTranslator('gachaResult')
  return (
    <Box sx={{ ...barArea, rowGap: 1 }}>
      {stock && <GachaRemainingCount stock={stock} disabled={disabled} />}
      <Box sx={{ display: 'flex', gap: 3, '& > .MuiButton-root': { flex: 1, minWidth: 0, px: 2 } }}>
        <Button variant="outlined" size="large" href={generatePath(routes.ArtistCollections, { artistId })}>
          {t('toCollections')}
        </Button>
        <Button size="large" disabled={disabled} onClick={onDrawAgain}>
          {t('turnAgain')}
        </Button>
      </Box>
    </Box>
  )
}
