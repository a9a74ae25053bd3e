import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'

interface CollectionProgressBarProps {
  /** Whose progress it is. */
  title?: string | null
  itemCount?: number
  totalCount?: number
  sx?: SxProps<Theme>
  /** Colour of the palette that a full bar takes. */
  successColor?: string
}

export function CollectionProgressBar({
  title,
  itemCount = 0,
  totalCount = 1,
  sx,
  successColor = 'primary.main',
}: CollectionProgressBarProps) {
  const percentage = totalCount ? Math.min((itemCount / totalCount) * 100, 100) : 0
  const label = `${itemCount}/${totalCount}`
  return (
    <Stack direction="row" spacing={2} sx={layerSx({ alignItems: 'center' }, sx)}>
      <Box
        role="progressbar"
        aria-valuenow={itemCount}
        aria-valuemin={0}
        aria-valuemax={totalCount}
        aria-valuetext={label}
        aria-label={title || label}
        sx={{
          flex: 1,
          height: 8,
          p: '1px',
          borderRadius: 1,
          bgcolor: 'white',
          boxShadow: ({ palette }) => `0 0 0 1px ${palette.grey[200]}`,
        }}
      >
        <Box
          style={{ width: `${percentage}%` }}
          sx={{
            height: 6,
            borderRadius: '3px',
            bgcolor: itemCount === totalCount ? successColor : 'primary.main',
          }}
        />
      </Box>
      <Typography variant="subtitle2" component="span" aria-hidden sx={{ minWidth: 36, textAlign: 'right' }}>
        {label}
      </Typography>
    </Stack>
  )
}
