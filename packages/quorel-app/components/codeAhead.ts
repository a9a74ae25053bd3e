import { useEffect, useEffectEvent } from 'react'
import { whenStill } from '#/shell/device/stillness'

/**
 * Fetches code that only the end of a page's work needs, as soon as there is time: once there is another release, the
 * host has it no more.
 */
export function useCodeAhead(fetch: () => unknown) {
  const onStill = useEffectEvent(fetch)
  useEffect(() => {
    if (import.meta.env.PROD)
      whenStill()
        .then(() => onStill())
        .catch(() => undefined)
  }, [])
}
