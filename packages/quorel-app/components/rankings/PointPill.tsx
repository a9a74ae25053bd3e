import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { formatAmount } from '#/shell/data/amounts'

/** The points of a fan in a ranking. */
export const PointPill = ({ point }: { point?: number | null }) => (
  <Box
    component="span"
    sx={{
      position: 'relative',
      display: 'flex',
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 80,
      height: 20,
      pl: '18px',
      pr: '10px',
      boxSizing: 'border-box',
      borderRadius: '10px',
      bgcolor: 'grey.50',
    }}
  >
    <Icons.EventPoint sx={{ position: 'absolute', left: -8, top: -3, fontSize: 24, color: 'bonus.main' }} />
    <Typography variant="subtitle2" component="span">
      {point ? formatAmount(point) : '---'}
    </Typography>
  </Box>
)
