import { useEffect } from 'react'

let spoken: string | undefined

/** Tells a screen reader of each new page by its title, as the browser does for the first one. */
export function useSpokenTitle(page: string | undefined) {
  useEffect(() => {
    if (!page || page === spoken) return
    const isFirst = !spoken
    spoken = page
    if (isFirst) return
    const speaking = import('./behindFirstFrame').then(({ speakTitle }) => speakTitle())
    // Without a line there is nothing to tell yet.
    speaking.catch(() => undefined)
    return () => void speaking.then((stop) => stop()).catch(() => undefined)
  }, [page])
}
