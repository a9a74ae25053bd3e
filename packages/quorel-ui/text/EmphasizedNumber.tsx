import type { Theme } from '@mui/material/styles'
import Typography, { type TypographyProps } from '@mui/material/Typography'
import { layerSx } from '../theme/layerSx.ts'
import './oswald.css'

export const figureFamily = ({ fontFamily }: Pick<Theme['typography'], 'fontFamily'>) =>
  `Oswald, ${fontFamily}`

/** A figure in the display typeface. A span, since a price set in a heading's size is no heading. */
export function EmphasizedNumber({ sx, ...props }: TypographyProps) {
  return (
    <Typography
      component="span"
      {...props}
      sx={layerSx(
        {
          display: 'block',
          fontFamily: ({ typography }) => figureFamily(typography),
          fontWeight: 400,
        },
        sx,
      )}
    />
  )
}
