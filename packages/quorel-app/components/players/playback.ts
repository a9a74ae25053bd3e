import { useMemo, useSyncExternalStore } from 'react'
import { withinMedia } from './playbackTime'

/** What the browser's media elements and the protected player have in common. */
export interface Playable extends EventTarget {
  readonly paused: boolean
  readonly ended: boolean
  readonly duration: number
  currentTime: number
  play(): Promise<void>
  pause(): void
  /** Of the browser's elements alone. */
  readonly error?: MediaError | null
  load?(): void
}

export interface Playback {
  playing: boolean
  /** Seconds; not a number until it is known. */
  duration: number
  /** Read with `usePlaybackPosition`, so that progress redraws only what shows it. */
  position: { read: () => number; subscribe: (onChange: () => void) => () => void }
  play: () => void
  pause: () => void
  seek: (seconds: number) => void
}

const progressInterval = 100

/** What has failed may only have lacked a line. */
export function reloadFailed(media: Playable | null) {
  if (!media?.error) return
  const { currentTime } = media
  media.load?.()
  media.currentTime = currentTime
}

/** Listens until the result is called. */
export function listen(target: EventTarget | null, listeners: Record<string, (event: Event) => void>) {
  const entries = Object.entries(listeners)
  for (const [name, listener] of entries) target?.addEventListener(name, listener)
  return () => {
    for (const [name, listener] of entries) target?.removeEventListener(name, listener)
  }
}

const changes = ['play', 'pause', 'ended', 'emptied', 'durationchange', 'timeupdate', 'seeking']

const isPlaying = (media: Playable | null) => !!media && !media.paused && !media.ended

function follow(media: Playable | null, restsAtEnd: boolean) {
  const onMediaChange = (onChange: () => void) =>
    listen(media, Object.fromEntries(changes.map((name) => [name, onChange])))

  let position = 0
  const readers = new Set<() => void>()
  const measure = () => {
    position = !media || (media.ended && !restsAtEnd) ? 0 : media.currentTime
    for (const reader of readers) reader()
  }

  function subscribe(reader: () => void) {
    let timer: ReturnType<typeof setTimeout> | undefined
    // Browsers tell of progress only four times a second.
    const tick = () => {
      clearTimeout(timer)
      measure()
      if (isPlaying(media)) timer = setTimeout(tick, progressInterval)
    }
    readers.add(reader)
    const stop = onMediaChange(tick)
    tick()
    return () => {
      readers.delete(reader)
      clearTimeout(timer)
      stop()
    }
  }

  return {
    onMediaChange,
    position: { read: () => position, subscribe },
    // A start that is refused or interrupted leaves the media paused; real failures come as `error`.
    play() {
      reloadFailed(media)
      media?.play().catch(() => {})
    },
    pause: () => media?.pause(),
    seek(seconds: number) {
      if (media) media.currentTime = withinMedia(seconds, media.duration)
      measure()
    },
  }
}

/** At the end the position reads 0 again, unless it `restsAtEnd`. */
export function usePlayback(media: Playable | null, { restsAtEnd = false } = {}): Playback {
  const { onMediaChange, ...controls } = useMemo(() => follow(media, restsAtEnd), [media, restsAtEnd])
  const playing = useSyncExternalStore(onMediaChange, () => isPlaying(media))
  const duration = useSyncExternalStore(onMediaChange, () => media?.duration ?? Number.NaN)
  return { playing, duration, ...controls }
}

export const usePlaybackPosition = ({ position }: Playback) =>
  useSyncExternalStore(position.subscribe, position.read)
