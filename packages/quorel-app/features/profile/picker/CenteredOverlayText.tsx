import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'

/** A caption over the whole of its positioned parent; the caller gives it its background. */
export const CenteredOverlayText = ({ text, sx }: { text: string; sx?: SxProps<Theme> }) => (
  <Typography
    variant="subtitle1"
    component="span"
    sx={layerSx({ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center' }, sx)}
  >
    {text}
  </Typography>
)
