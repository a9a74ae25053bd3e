import Box from '@mui/material/Box'
import { Image } from 'quorel-ui'
import { useEffect, useEffectEvent } from 'react'
import { DrmPagePlayerContainer } from '#/components/players/drm/containers'
import { useDRMPlayer } from '#/components/players/drm/useDRMPlayer'
import { isProtectedResource, type MediaResource } from '#/components/players/resources'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'

type Props = { resource: MediaResource; open: boolean }

/** One picture, whole, in the middle of its parent. A protected one is a silent film. */
export const DrmResourceImage = ({ resource, open }: Props) => (
  <Box sx={{ display: 'flex', alignItems: 'center', width: 1, maxWidth: 600, height: 1, mx: 'auto' }}>
    {isProtectedResource(resource) ? (
      <DrmResourceVideo resource={resource} open={open} />
    ) : (
      <Image
        src={resource.compressedUri || resource.uri || undefined}
        alt=""
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      />
    )}
  </Box>
)

function DrmResourceVideo({ resource, open }: Props) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const { ref, playback, playable, isWaiting, accessToken, isUnauthorized } = useDRMPlayer({
    source: resource,
    opts: { mutedAutoplay: 'all' },
  })

  const { play } = playback
  useEffect(() => {
    if (open) play()
  }, [open, play])

  const refuse = useEffectEvent(() => showError(t('drmAuthorizingError')))
  useEffect(() => {
    if (open && isUnauthorized) refuse()
  }, [open, isUnauthorized])

  return accessToken && <DrmPagePlayerContainer ref={ref} playable={playable} isWaiting={isWaiting} />
}
