import { useEffect, useRef } from 'react'
import { useMediaPlayback } from '#/components/media/mediaPlayback'

const host = 'https://www.youtube-nocookie.com'
const playing = 1

/** Gives way as soon as something else of the application plays. */
export function YouTubePlayer({ videoId }: { videoId: string }) {
  const frame = useRef<HTMLIFrameElement>(null)
  // Until then the frame is a blank page of our own, which refuses messages for the player.
  const isLoaded = useRef(false)
  const { playingResource, playResource } = useMediaPlayback()
  const send = (message: object) => frame.current?.contentWindow?.postMessage(JSON.stringify(message), host)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of what plays matters
  useEffect(() => {
    if (isLoaded.current && playingResource !== videoId)
      send({ event: 'command', func: 'pauseVideo', args: [] })
  }, [playingResource, videoId])

  useEffect(() => {
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (origin !== host || source !== frame.current?.contentWindow || typeof data !== 'string') return
      const { event, info } = JSON.parse(data)
      // The player reports this to whoever listens; its named events need a subscription each.
      if (event === 'infoDelivery' && info?.playerState === playing) playResource?.(videoId)
    }
    addEventListener('message', listen)
    return () => removeEventListener('message', listen)
  }, [videoId, playResource])

  return (
    <iframe
      ref={frame}
      title="YouTube"
      src={`${host}/embed/${encodeURIComponent(videoId)}?enablejsapi=1&playsinline=1&rel=0&origin=${location.origin}`}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      loading="lazy"
      onLoad={() => {
        isLoaded.current = true
        send({ event: 'listening', id: videoId })
      }}
      style={{ display: 'block', width: '100%', height: '100%', border: 0 }}
    />
  )
}
