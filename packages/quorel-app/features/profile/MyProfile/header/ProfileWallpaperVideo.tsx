import Box from '@mui/material/Box'
import { DrmPlayerContainer } from '#/components/players/drm/containers'
import { useDRMPlayer } from '#/components/players/drm/useDRMPlayer'
import type { MediaResource } from '#/components/players/resources'

const film = { height: 1, '& video': { objectFit: 'cover', objectPosition: 'top' } }

/** Starts by itself without sound, and plays once. */
export function ProfileWallpaperVideo({ resource }: { resource: MediaResource }) {
  const { ref, playable } = useDRMPlayer({ source: resource, opts: { mutedAutoplay: 'all' } })
  return (
    <Box sx={{ ...film, opacity: playable ? 1 : 0 }}>
      <DrmPlayerContainer ref={ref} type="video" />
    </Box>
  )
}
