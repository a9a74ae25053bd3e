import Chip, { type ChipProps } from '@mui/material/Chip'
import Typography from '@mui/material/Typography'
import { layerSx } from '../theme/layerSx.ts'

export function SerialNumber({ sx, ...props }: ChipProps) {
  return (
    <Chip
      {...props}
      sx={layerSx(
        { p: 1, height: 20, typography: 'overline', fontSize: 10, '& .MuiChip-label': { p: 0 } },
        sx,
      )}
    />
  )
}

export function Tag({ label, color }: Pick<ChipProps, 'label' | 'color'>) {
  return (
    <Chip
      variant="filled"
      color={color}
      label={
        <Typography variant="subtitle2" component="span" color="inherit">
          {label}
        </Typography>
      }
    />
  )
}
