import Box from '@mui/material/Box'
import { LoadingImage } from '#/components/lists/LoadingImage'

export const CenteredLoading = () => (
  <Box sx={{ display: 'grid', placeItems: 'center', height: '100%', minHeight: '90dvh' }}>
    <LoadingImage />
  </Box>
)
