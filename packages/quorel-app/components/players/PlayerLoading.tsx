import Box from '@mui/material/Box'
import { LoadingImage } from '#/components/lists/LoadingImage'

export const PlayerLoading = () => (
  <Box
    sx={{
      position: 'fixed',
      inset: 0,
      zIndex: 2,
      display: 'grid',
      placeItems: 'center',
      pointerEvents: 'none',
    }}
  >
    <LoadingImage />
  </Box>
)
