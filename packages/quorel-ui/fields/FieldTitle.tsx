import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { TitleProps } from './fieldTypes.ts'

interface FieldTitleProps extends TitleProps {
  htmlFor?: string
  disabled?: boolean
  t?(key: string): string
}

export function FieldTitle({ disabled, required, t, ...props }: FieldTitleProps) {
  const title = (
    <Typography
      variant="subtitle1"
      component="div"
      color={disabled ? 'textDisabled' : 'textSecondary'}
      {...props}
    />
  )
  if (!required?.display) return title
  return (
    <Box sx={{ display: 'flex', alignItems: 'baseline', gap: 1 }}>
      {title}
      <Typography variant="caption" color="error" sx={{ flexShrink: 0 }}>
        {required.label ?? t?.('labelRequired')}
      </Typography>
    </Box>
  )
}
