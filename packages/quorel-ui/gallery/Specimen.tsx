import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { layerSx } from '../theme/layerSx.ts'

interface SpecimenProps {
  name: string
  /** Takes the whole width of the section. */
  wide?: boolean
  sx?: SxProps<Theme>
  children: ReactNode
}

/** A frame with the component's name over its examples, which stand in a wrapping row. */
export function Specimen({ name, wide, sx, children }: SpecimenProps) {
  return (
    <Box
      component="section"
      aria-label={name}
      sx={{
        gridColumn: wide ? '1 / -1' : undefined,
        minWidth: 0,
        border: '1px solid',
        borderColor: 'grey.100',
        borderRadius: 3,
        overflow: 'hidden',
      }}
    >
      <Typography
        variant="subtitle2"
        component="h3"
        sx={{ px: 5, py: 2, m: 0, color: 'text.secondary', bgcolor: 'grey.50' }}
      >
        {name}
      </Typography>
      <Box sx={layerSx({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 5, p: 5 }, sx)}>
        {children}
      </Box>
    </Box>
  )
}
