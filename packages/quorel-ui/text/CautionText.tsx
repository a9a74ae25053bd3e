import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography, { type TypographyProps } from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { Info } from '../icons/icons.ts'
import { layerSx } from '../theme/layerSx.ts'

interface CautionTextProps {
  type?: 'normal' | 'info' | 'error'
  hiddenIcon?: boolean
  sx?: SxProps<Theme>
  typographyProps?: TypographyProps
  children?: ReactNode
}

const frames = {
  normal: {},
  info: { p: 2 },
  error: { p: 2, border: '1px solid', borderColor: 'error.main' },
}

export function CautionText({ type = 'error', hiddenIcon, sx, typographyProps, children }: CautionTextProps) {
  return (
    <Stack direction="row" spacing={1} sx={layerSx(frames[type] ?? frames.error, sx)}>
      {type !== 'normal' && !hiddenIcon && (
        <Info sx={{ width: 16, height: 16, color: type === 'info' ? 'primary.main' : 'error.main' }} />
      )}
      <Typography variant="subtitle2" component="div" {...typographyProps}>
        {children}
      </Typography>
    </Stack>
  )
}
