import MuiDivider, { type DividerProps as MuiDividerProps } from '@mui/material/Divider'
import { layerSx } from '../theme/layerSx.ts'

interface DividerProps extends MuiDividerProps {
  dot?: boolean
  light?: boolean
}

export function Divider({ dot = false, light = true, sx, ...props }: DividerProps) {
  return (
    <MuiDivider
      {...props}
      sx={layerSx(
        { borderStyle: dot ? 'dotted' : 'solid', borderColor: light ? 'grey.100' : 'grey.200' },
        sx,
      )}
    />
  )
}
