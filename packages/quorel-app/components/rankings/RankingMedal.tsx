import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { useTranslator } from '#/i18n/useTranslator'

const widths: Record<string, number> = { xSmall: 48, small: 52, medium: 56 }

type RankingMedalSize = 'xSmall' | 'small' | 'medium' | 'large'

export const rankingMedalWidth = (size: RankingMedalSize) => widths[size] ?? 68

const twoTone = (upper: string, stop: number, lower: string) =>
  `linear-gradient(to bottom, ${upper} ${stop}%, ${lower} ${stop}%)`

const metals = [
  { border: '#f3af3d', fill: twoTone('#f3cb70', 50, '#f5bc49') },
  { border: '#b4bbbd', fill: twoTone('#eaebe9', 58, '#d0d0cf') },
  { border: '#d28f60', fill: twoTone('#f9dcc3', 58, '#edc2a0') },
]

// A square standing on its corner, so that its fill runs from top to bottom.
const diamond = 'polygon(50% 0, 100% 50%, 50% 100%, 0 50%)'

interface RankingMedalProps {
  rank?: number | null
  size?: RankingMedalSize
  sx?: SxProps<Theme>
}

/** The place of a fan: gold, silver and bronze for the first three. */
export function RankingMedal({ rank, size = 'medium', sx }: RankingMedalProps) {
  const { t } = useTranslator('myRanking')
  const width = rankingMedalWidth(size)
  const metal = metals[(rank || 0) - 1]
  return (
    <Box
      component="span"
      sx={layerSx(
        {
          position: 'relative',
          isolation: 'isolate',
          display: 'inline-flex',
          flexShrink: 0,
          alignItems: 'center',
          justifyContent: 'center',
          width,
          height: width,
          '&::before, &::after': { content: '""', position: 'absolute', zIndex: -1, clipPath: diamond },
          '&::before': { inset: 0, bgcolor: metal?.border ?? 'grey.200' },
          '&::after': { inset: '4px', bgcolor: 'grey.50', background: metal?.fill },
        },
        sx,
      )}
    >
      {rank ? (
        <Typography
          variant="h6"
          component="span"
          sx={metal && { color: 'black', WebkitTextStroke: '0.5px #000' }}
        >
          {rank}
        </Typography>
      ) : (
        <Typography variant="overline" component="span" sx={{ '&:lang(en)': { fontSize: 8 } }}>
          {t('notAttended')}
        </Typography>
      )}
    </Box>
  )
}
