import Typography, { type TypographyProps } from '@mui/material/Typography'
import { layerSx } from '../theme/layerSx.ts'
import './oswald.css'

/** A figure in the display typeface. A span, since a price set in a heading's size is no heading. */
export function EmphasizedNumber({ sx, ...props }: TypographyProps) {
  return (
    <Typography
      component="span"
      {...props}
      sx={layerSx(
        {
          display: 'block',
          fontFamily: ({ typography }) => `Oswald, ${typography.fontFamily}`,
          fontWeight: 400,
        },
        sx,
      )}
    />
  )
}
