import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { fading } from '../ReaderFrame'

export const PageNumberIndicator = ({
  page,
  total,
  visible,
}: {
  page: number
  total: number
  visible: boolean
}) => (
  <Box
    className="PageNumberIndicator"
    sx={{
      ...fading(visible),
      opacity: visible ? 0.6 : 0,
      pointerEvents: 'none',
      position: 'absolute',
      top: 'calc(50% - 80px)',
      left: 'calc(50% - 80px)',
      zIndex: 2,
      display: 'grid',
      placeContent: 'center',
      gap: 1,
      width: 160,
      height: 160,
      borderRadius: 3,
      bgcolor: 'background.default',
      textAlign: 'center',
    }}
  >
    <Typography sx={{ minWidth: 40, pb: 1, borderBottom: 2, fontSize: 20, fontWeight: 600 }}>
      {page}
    </Typography>
    <Typography sx={{ fontSize: 15, fontWeight: 600, color: 'text.secondary' }}>{total}</Typography>
  </Box>
)
