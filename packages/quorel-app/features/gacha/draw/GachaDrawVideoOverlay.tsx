import { useEffect, useEffectEvent, useRef } from 'react'

/** A browser that refuses sound without a tap still plays the picture. */
async function start(video: HTMLVideoElement) {
  if (video.error) throw new Error(video.error.message)
  try {
    await video.play()
  } catch (error) {
    if (video.muted || (error as Error).name !== 'NotAllowedError') throw error
    video.muted = true
    await video.play()
  }
}

interface Props {
  url: string
  /** Until then it loads unseen. */
  playing: boolean
  shouldMute?: boolean
  onEnded: () => void
  onError: (error: unknown) => void
}

export function GachaDrawVideoOverlay({ url, playing, shouldMute, onEnded, onError }: Props) {
  const ref = useRef<HTMLVideoElement>(null)
  const fail = useEffectEvent(onError)

  useEffect(() => {
    if (!playing) return
    const video = ref.current!
    const over = new AbortController()
    const failOnce = (error: unknown) => {
      if (!over.signal.aborted) fail(error)
      over.abort()
    }
    video.addEventListener('error', () => failOnce(new Error(video.error?.message)), { signal: over.signal })
    start(video).catch(failOnce)
    return () => {
      over.abort()
      video.pause()
    }
  }, [playing])

  return (
    <video
      ref={ref}
      className="videoFullScreen"
      src={url}
      muted={shouldMute}
      playsInline
      preload="auto"
      onEnded={onEnded}
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        opacity: playing ? 1 : 0,
      }}
    />
  )
}
