import { useSyncExternalStore } from 'react'

function subscribe(onChange: () => void) {
  window.visualViewport?.addEventListener('resize', onChange)
  return () => window.visualViewport?.removeEventListener('resize', onChange)
}

/** While two fingers have enlarged the page, one finger moves over it instead of turning it. */
export function useIsZoomed() {
  const isZoomed = useSyncExternalStore(subscribe, () => (window.visualViewport?.scale ?? 1) > 1.01)
  return { isZoomed, touchAction: isZoomed ? 'manipulation' : 'pan-y pinch-zoom' }
}
