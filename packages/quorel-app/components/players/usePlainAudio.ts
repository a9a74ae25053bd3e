import { useEffect, useState } from 'react'
import { listen, usePlayback } from './playback'

/** A short sound beside whatever else plays. Nothing is fetched before it is started. */
export function usePlainAudio(uri: string) {
  const [audio, setAudio] = useState<HTMLAudioElement | null>(null)
  useEffect(() => {
    if (!uri) return
    const element = Object.assign(new Audio(), { preload: 'none', src: uri })
    const stopListening = listen(element, { error: () => element.pause() })
    setAudio(element)
    return () => {
      stopListening()
      element.pause()
      setAudio(null)
    }
  }, [uri])

  const { playing, play, pause, seek } = usePlayback(audio)
  const stop = () => {
    pause()
    seek(0)
  }
  return { playing, play, pause, stop, togglePlay: playing ? pause : play }
}
