import { useEffect, useState } from 'react'

/** The picture of an address once it has loaded; until then, and after a failure, nothing. */
export function useLoadedImage(url?: string | null) {
  const [image, setImage] = useState<HTMLImageElement>()
  useEffect(() => {
    setImage(undefined)
    if (!url) return
    const next = new Image()
    const keep = () => setImage(next)
    next.addEventListener('load', keep)
    next.src = url
    return () => next.removeEventListener('load', keep)
  }, [url])
  return image
}
