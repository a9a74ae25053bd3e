import CircularProgress from '@mui/material/CircularProgress'
import { Fade, Image } from 'quorel-ui'
import { useState } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** The house's loading picture. */
export function LoadingImage() {
  const [isMissing, setMissing] = useState(false)
  if (isMissing) return <CircularProgress aria-label="loading" sx={{ display: 'block', mx: 'auto' }} />
  return (
    <Fade in>
      <Image
        src={`${runtimeConfig.appStorageUrl}images/loading.png`}
        width={50}
        height={50}
        alt="loading"
        onError={() => setMissing(true)}
      />
    </Fade>
  )
}
