import Stack from '@mui/material/Stack'
import type { ReactNode } from 'react'

interface ButtonSetProps {
  variant?: 'horizontal' | 'vertical'
  size?: 'small' | 'medium' | 'large'
  primaryButton: ReactNode
  secondaryButton: ReactNode
}

export function ButtonSet({
  variant = 'horizontal',
  size = 'large',
  primaryButton,
  secondaryButton,
}: ButtonSetProps) {
  return (
    <Stack
      direction={variant === 'horizontal' ? 'row-reverse' : 'column'}
      spacing={size === 'large' ? 6 : 4}
      useFlexGap
      sx={{ alignItems: 'center', justifyContent: 'center' }}
    >
      {primaryButton}
      {secondaryButton}
    </Stack>
  )
}
