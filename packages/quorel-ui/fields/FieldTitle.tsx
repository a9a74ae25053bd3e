import Typography from '@mui/material/Typography'
import type { TitleProps } from './fieldTypes.ts'

export function FieldTitle({ sx, ...props }: TitleProps & { htmlFor?: string }) {
  return <Typography variant="subtitle1" color="textSecondary" sx={{ display: 'block', ...sx }} {...props} />
}
