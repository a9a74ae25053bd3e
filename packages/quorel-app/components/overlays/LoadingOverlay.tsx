import Backdrop from '@mui/material/Backdrop'
import { LoadingImage } from '../lists/LoadingImage'

export const LoadingOverlay = ({ open }: { open: boolean }) => (
  <Backdrop open={open} sx={{ width: 1, maxWidth: 600, height: 1, mx: 'auto', zIndex: 1 }}>
    <LoadingImage />
  </Backdrop>
)
