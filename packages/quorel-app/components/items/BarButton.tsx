import Button, { type ButtonProps } from '@mui/material/Button'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { ReactNode } from 'react'

export interface BarButtonProps extends Omit<ButtonProps, 'color' | 'children'> {
  icon: ReactNode
  label: ReactNode
  labelVariant?: 'overline' | 'body2'
  /** Colours of the palette. */
  color?: string
  labelColor?: string
}

/** A button of an item's bar: its icon above its label. */
export function BarButton({
  icon,
  label,
  labelVariant = 'overline',
  color = 'text.secondary',
  labelColor = 'text.hint',
  sx,
  ...button
}: BarButtonProps) {
  const shown = (wanted: string) => (button.disabled ? 'text.disabled' : wanted)
  return (
    <Button
      variant="text"
      data-uncovered
      {...button}
      sx={layerSx(
        {
          flexDirection: 'column',
          gap: '2px',
          minWidth: 44,
          minHeight: 44,
          p: 1,
          borderRadius: 1,
          '& svg': { color: shown(color) },
        },
        sx,
      )}
    >
      {icon}
      <Typography
        variant={labelVariant}
        component="span"
        noWrap
        sx={{ color: shown(labelColor), lineHeight: '14px' }}
      >
        {label}
      </Typography>
    </Button>
  )
}
