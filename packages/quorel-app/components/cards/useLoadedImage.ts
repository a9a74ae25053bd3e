import { useMemo, useSyncExternalStore } from 'react'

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
