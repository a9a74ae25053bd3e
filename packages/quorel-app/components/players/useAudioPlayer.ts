import { useEffect, useEffectEvent, useId, useMemo, useState, useSyncExternalStore } from 'react'
import { useMediaPlayback } from '#/components/media/mediaPlayback'
import { onReconnect } from '#/shell/device/onReconnect'
import { listen, reloadFailed, usePlayback } from './playback'

/** Plays a plain sound or film in the element that is given `mediaProps`, one at a time in the whole application. */
export function useAudioPlayer(uri: string, { autoplay = false } = {}) {
  const [element, setElement] = useState<HTMLMediaElement | null>(null)
  const { playingResource, playResource, pauseResource } = useMediaPlayback()
  const playback = usePlayback(uri ? element : null)
  const { play, pause, seek } = playback
  // Two players may have the same address.
  const key = `${useId()}${uri}`

  const claim = useEffectEvent(() => playResource?.(key))
  const release = useEffectEvent((own: string) => pauseResource?.(own))
  useEffect(() => {
    // The element's own events: the system's media keys start and stop it too.
    const stop = listen(element, {
      play: () => claim(),
      pause: () => release(key),
      ended: () => seek(0),
      // Chromium up to 126 fires it for a film's poster too.
      error: () => element?.error && pause(),
    })
    return () => {
      stop()
      release(key)
    }
  }, [element, key, seek, pause])

  const giveWay = useEffectEvent(() => playingResource !== key && pause())
  useEffect(() => {
    if (playingResource) giveWay()
  }, [playingResource])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address starts anew
  useEffect(() => {
    if (autoplay) play()
    return pause
  }, [autoplay, uri, play, pause])

  useEffect(() => onReconnect(() => reloadFailed(element)), [element])

  // Asked of the element: it loads, and may fail, before it is on the page and anybody listens.
  const onLoadChange = useMemo(
    () => (onChange: () => void) => listen(element, { error: onChange, emptied: onChange }),
    [element],
  )
  const isUriUnavailable = useSyncExternalStore(onLoadChange, () => !!element?.error)

  return {
    playback,
    isUriUnavailable,
    mediaProps: { ref: setElement, src: uri || undefined, preload: 'metadata', controlsList: 'nodownload' },
  }
}
