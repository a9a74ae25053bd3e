import Box, { type BoxProps } from '@mui/material/Box'
import { layerSx } from '../theme/layerSx.ts'

export function Container({ sx, ...props }: BoxProps) {
  return <Box {...props} sx={layerSx({ p: { xs: 6, md: 7 }, m: { xs: 4, md: 7 } }, sx)} />
}
