import { useSyncExternalStore } from 'react'

function onResize(listener: () => void) {
  addEventListener('resize', listener)
  return () => removeEventListener('resize', listener)
}

export const useWindowWidth = () => useSyncExternalStore(onResize, () => innerWidth)
