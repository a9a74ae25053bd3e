import Box from '@mui/material/Box'
import { AudioResourcePlayer } from './AudioResourcePlayer'
import { AudioPlayerControls } from './controls'
import { DrmPlayerContainer } from './drm/containers'
import { usePreparedDrmPlayer } from './drm/useDRMPlayer'
import { PlayerLoading } from './PlayerLoading'
import { isProtectedResource, type MediaResource } from './resources'

type Props = { resource: MediaResource; autoplay?: boolean }

export const ItemAudioResourcePlayer = ({ resource, autoplay }: Props) =>
  isProtectedResource(resource) ? (
    <DrmAudioResourcePlayer resource={resource} autoplay={autoplay} />
  ) : (
    <AudioResourcePlayer uri={resource.uri ?? ''} autoplay={autoplay} />
  )

function DrmAudioResourcePlayer({ resource, autoplay }: Props) {
  const { player, playback, ref, isWaiting } = usePreparedDrmPlayer(resource, autoplay)
  return (
    <Box sx={{ position: 'relative', px: 6, py: 2 }}>
      {isWaiting && <PlayerLoading />}
      <DrmPlayerContainer ref={ref} />
      {player && <AudioPlayerControls playback={playback} />}
    </Box>
  )
}
