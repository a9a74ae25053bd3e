import type { SxProps, Theme } from '@mui/material/styles'
import Toolbar from '@mui/material/Toolbar'
import type { ReactNode } from 'react'
import { layerSx } from '../theme/layerSx.ts'

export function MenuHeader({ sx, children }: { sx?: SxProps<Theme>; children?: ReactNode }) {
  return (
    <Toolbar disableGutters sx={layerSx({ px: { xs: 6, md: 7 }, py: 4 }, sx)}>
      {children}
    </Toolbar>
  )
}
