import Box from '@mui/material/Box'
import { CoverPicture } from './CoverPicture'

/** The picture at the start of a row; a grey area without one. */
export const RowPicture = ({ src, ...size }: { src?: string | null; width: number; height: number }) => (
  <Box sx={{ ...size, flexShrink: 0, bgcolor: 'grey.100' }}>
    <CoverPicture src={src} />
  </Box>
)
