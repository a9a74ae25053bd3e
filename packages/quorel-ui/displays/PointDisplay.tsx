import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import type { TypographyProps } from '@mui/material/Typography'
import { Point } from '../icons/icons.ts'
import { EmphasizedNumber } from '../text/EmphasizedNumber.tsx'
import { layerSx } from '../theme/layerSx.ts'

interface Preset {
  /** A size name of the icons, or a length. */
  iconSize: string
  variant: TypographyProps['variant']
  spacing: number
}

export interface PointDisplayProps {
  point: number | string
  size?: keyof typeof presets
  custom?: Preset
  sx?: SxProps<Theme>
  paymentType?: string | null
  /** Stands before an amount in yen. */
  yenSign?: string
}

const presets = {
  small: { iconSize: 'xSmall', variant: 'subtitle1', spacing: 1 },
  medium: { iconSize: '16px', variant: 'h4', spacing: 2 },
  large: { iconSize: 'large', variant: 'h1', spacing: 2 },
} satisfies Record<string, Preset>

const iconLengths: Record<string, number> = { xSmall: 12, small: 20, medium: 24, large: 35, xLarge: 40 }
const yenLengths: Record<string, number> = { xSmall: 14, large: 24 }

/** Draws the full-width "￥" without the blank around it, so that it looks like "¥". */
export const narrowYen = { fontFeatureSettings: '"pwid"' }

export function PointDisplay({
  point,
  size = 'medium',
  custom,
  sx,
  paymentType = 'prepaid_point',
  yenSign = '¥',
}: PointDisplayProps) {
  const { iconSize, variant, spacing }: Preset = custom ?? presets[size]
  const isPoint = paymentType === 'prepaid_point'

  return (
    <Stack direction="row" spacing={isPoint ? spacing : 1} sx={layerSx({ alignItems: 'center' }, sx)}>
      {isPoint ? (
        <Point sx={{ fontSize: iconLengths[iconSize] ?? iconSize }} />
      ) : (
        <EmphasizedNumber sx={{ lineHeight: 1, fontSize: yenLengths[iconSize] ?? 18, ...narrowYen }}>
          {yenSign}
        </EmphasizedNumber>
      )}
      <EmphasizedNumber variant={variant}>{point}</EmphasizedNumber>
    </Stack>
  )
}
