import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { loadApng, playApngOnCanvas } from './apng'

interface Props {
  url: string
  onEnded: () => void
  onError: (fault: 'decoding' | 'canvas', error: unknown) => void
}

/** An animated PNG as high as the window, cropped equally at both sides. */
export function GachaAnimationCanvas({ url, onEnded, onError }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const [isLoaded, setIsLoaded] = useState(false)

  const play = useEffectEvent(async (url: string, signal: AbortSignal) => {
    let step: 'decoding' | 'canvas' = 'decoding'
    try {
      const animation = await loadApng(url, signal)
      step = 'canvas'
      setIsLoaded(true)
      await playApngOnCanvas(canvas.current, animation, signal)
      if (!signal.aborted) onEnded()
    } catch (error) {
      if (!signal.aborted) onError(step, error)
    }
  })
  useEffect(() => {
    const left = new AbortController()
    void play(url, left.signal)
    return () => left.abort()
  }, [url])

  return (
    <>
      {!isLoaded && <LoadingImage />}
      <canvas
        ref={canvas}
        width={346}
        height={614}
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </>
  )
}
