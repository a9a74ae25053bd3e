import { useEffect, useMemo, useState } from 'react'
import { useLocation } from './useRouteNavigation'
import { remembered } from './visitMemory'

function usePlace(name: string) {
  const { key, pathname } = useLocation()
  return `${key} ${pathname} ${name}`
}

/**
 * State that is there again after a step back, as the scroll position is: the chosen tab, for instance.
 * `isReturn` says that the value is still the one with which the page was left.
 */
export function useVisitState<Value>(name: string, initial: Value) {
  const place = usePlace(name)
  const arrive = () => {
    const isReturn = remembered.has(place)
    return { place, isReturn, value: isReturn ? (remembered.get(place) as Value) : initial }
  }
  const [state, setState] = useState(arrive)
  if (state.place !== place) setState(arrive())
  useEffect(() => void remembered.set(state.place, state.value), [state])
  return [state.value, (value: Value) => setState({ place, isReturn: false, value }), state.isReturn] as const
}

/** The same for what only matters when the page is entered and left. */
export function useVisitMemory<Value>(name: string) {
  const place = usePlace(name)
  return useMemo(
    () => ({
      recall: () => remembered.get(place) as Value | undefined,
      remember: (value: Value) => void remembered.set(place, value),
    }),
    [place],
  )
}

/** Whether a step back has led to the page. */
export const useIsReturn = () => useVisitState('visit', null)[2]
