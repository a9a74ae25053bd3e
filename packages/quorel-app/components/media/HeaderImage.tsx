import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'

/** The picture above a page. Without one, the page moves up. */
export function HeaderImage({ image, loading }: { image?: string | null; loading?: boolean }) {
  if (loading) return <Skeleton variant="rectangular" width="100%" height={212} />
  if (!image) return null
  return (
    <Box
      sx={{ width: '100%', height: 212, backgroundPosition: 'center', backgroundSize: 'cover' }}
      style={{ backgroundImage: `url(${JSON.stringify(image)})` }}
    />
  )
}
