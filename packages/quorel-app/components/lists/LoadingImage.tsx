import CircularProgress from '@mui/material/CircularProgress'
import { Fade } from 'quorel-ui'
import { useState } from 'react'
import { StorageImage } from '#/components/media/StorageImage'

/** The house's loading picture. */
export function LoadingImage() {
  const [isMissing, setMissing] = useState(false)
  if (isMissing) return <CircularProgress aria-label="loading" sx={{ display: 'block', mx: 'auto' }} />
  return (
    <Fade in>
      <StorageImage
        src="images/loading.png"
        width={50}
        height={50}
        alt="loading"
        onError={() => setMissing(true)}
      />
    </Fade>
  )
}
