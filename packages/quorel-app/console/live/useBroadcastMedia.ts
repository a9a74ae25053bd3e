import { useEffect, useState } from 'react'
import { createBroadcastMedia, offAir } from '#/components/live/broadcastMedia'
import { useBeforeUnload, useVideoError } from '#/components/live/liveScreen'

/** The camera and the microphone of a screen; they go with it. The `controls` show their failures themselves. */
export function useBroadcastMedia() {
  const [state, setState] = useState(offAir)
  const [media] = useState(() => createBroadcastMedia(setState))
  const showVideoError = useVideoError()
  useEffect(() => () => void media.leaveChannel(), [media])
  useBeforeUnload(media.leaveChannel)
  const shown = (run: () => Promise<void>) => () => void run().catch(showVideoError)
  return {
    ...state,
    media,
    showVideoError,
    controls: {
      toggleVideo: shown(media.toggleVideo),
      toggleAudio: shown(media.toggleAudio),
      switchCamera: shown(media.switchCamera),
    },
  }
}
