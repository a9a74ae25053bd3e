import { useCallback, useLayoutEffect, useRef } from 'react'
import { appHistory } from './history'

/** Gives the visit for which a component speaks: the present one while it is drawn, later the one in which it was. */
export function useOwnVisit() {
  const own = useRef({ visit: 0, isDrawn: false })
  useLayoutEffect(() => {
    own.current.visit = appHistory.getVisit()
  })
  useLayoutEffect(() => {
    const { current } = own
    current.isDrawn = true
    return () => {
      current.isDrawn = false
    }
  }, [])
  return useCallback(() => (own.current.isDrawn ? appHistory.getVisit() : own.current.visit), [])
}
