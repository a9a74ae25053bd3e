import { useEffect, useMemo, useState, useSyncExternalStore } from 'react'

function openImage(url?: string | null) {
  const image = new Image()
  if (url) image.src = url
  return {
    subscribe(listener: () => void) {
      image.addEventListener('load', listener)
      return () => image.removeEventListener('load', listener)
    },
    read: () => (image.complete && image.naturalWidth ? image : undefined),
  }
}

/**
 * The picture of an address once it has loaded, at once when it was seen before; until then, and after a
 * failure, nothing.
 */
export function useLoadedImage(url?: string | null) {
  const { subscribe, read } = useMemo(() => openImage(url), [url])
  return useSyncExternalStore(subscribe, read)
}

// A picture may have to load again after a step back, when the page must be as high as it was.
const knownRatios = new Map<string | null | undefined, number>()

/** Height over width: `ratio` is 0 until the picture has loaded, `knownRatio` is there from an earlier time too. */
export function useImageRatio(url?: string | null) {
  const image = useLoadedImage(url)
  const ratio = image ? image.naturalHeight / image.naturalWidth : 0
  if (ratio) knownRatios.set(url, ratio)
  return { ratio, knownRatio: knownRatios.get(url) }
}

const longestWait = 500

/**
 * Whether to hold back, for a moment, what the picture would push away when its proportions become known.
 * Only once: what is on screen stays when an answer names the picture by another address.
 */
export function useIsRatioAwaited(url?: string | null) {
  const { knownRatio } = useImageRatio(url)
  const [isOver, setOver] = useState(false)
  if (knownRatio && !isOver) setOver(true)
  const isAwaited = !!url && !isOver
  useEffect(() => {
    if (!isAwaited) return
    const timer = setTimeout(setOver, longestWait, true)
    return () => clearTimeout(timer)
  }, [isAwaited])
  return isAwaited
}
