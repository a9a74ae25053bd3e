import Box from '@mui/material/Box'
import CircularProgress from '@mui/material/CircularProgress'
import { Fade } from 'quorel-ui'
import { useEffect, useState } from 'react'
import { StorageImage } from '#/components/media/StorageImage'

const quickLine = 500

/** The house's loading picture, and until a slow line has brought it, or without it, a spinner. */
export function LoadingImage() {
  const [picture, setPicture] = useState<'coming' | 'late' | 'shown' | 'missing'>('coming')
  useEffect(() => {
    // At every start, the spinner would take a slow phone longer than the picture.
    const timer = setTimeout(
      () => setPicture((current) => (current === 'coming' ? 'late' : current)),
      quickLine,
    )
    return () => clearTimeout(timer)
  }, [])
  if (picture === 'missing')
    return <CircularProgress aria-label="loading" sx={{ display: 'block', mx: 'auto' }} />
  return (
    <Fade in sx={{ position: 'relative' }}>
      <StorageImage
        src="images/loading.png"
        width={50}
        height={50}
        alt="loading"
        onLoad={() => setPicture('shown')}
        onError={() => setPicture('missing')}
      />
      {picture === 'late' && (
        <Box aria-hidden sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center' }}>
          <CircularProgress />
        </Box>
      )}
    </Fade>
  )
}
