import Box from '@mui/material/Box'
import { LoadingImage } from './lists/LoadingImage.tsx'

export const CenteredLoading = () => (
  <Box sx={{ display: 'grid', placeItems: 'center', height: '100%', minHeight: '90dvh' }}>
    <LoadingImage />
  </Box>
)
