import { useEffect, useMemo, useState } from 'react'
import { useCurrentUser } from '#/shell/session/session'
import type { AppLocation } from './history'
import { recall, remember } from './keptVisits'
import { useLocation } from './useRouteNavigation'
import { isSamePerson } from './visitMemory'

/** A guard says from where it has led on. */
type GuardedLocation = Omit<AppLocation, 'state'> & { state?: { from?: GuardedLocation } }

/** Whoever had to log in on the way is on the same visit of the page again. */
function keyOf({ key, pathname, state }: GuardedLocation): string | undefined {
  const left = state?.from?.state?.from
  return left?.pathname === pathname ? keyOf(left) : key
}

function usePlace(name: string) {
  const location = useLocation() as GuardedLocation
  return `${keyOf(location)} ${location.pathname} ${name}`
}

/** Who enters what stands on the page: it stays theirs when they are signed out before the page goes. */
function useOwner() {
  const { user } = useCurrentUser()
  const [owner, setOwner] = useState(user)
  if (user?.uid !== owner?.uid && isSamePerson(owner, user)) setOwner(user)
  return owner
}

/**
 * State that is there again after a step back, as the scroll position is: the chosen tab, for instance.
 * `isReturn` says that the value is still the one with which the page was left.
 */
export function useVisitState<Value>(name: string, initial: Value) {
  const place = usePlace(name)
  const owner = useOwner()
  const arrive = () => {
    const kept = recall(place, owner)
    return { place, isReturn: !!kept, value: kept ? (kept.value as Value) : initial }
  }
  const [state, setState] = useState(arrive)
  if (state.place !== place) setState(arrive())
  useEffect(() => remember(state.place, owner, state.value), [state, owner])
  return [state.value, (value: Value) => setState({ place, isReturn: false, value }), state.isReturn] as const
}

/** The same for what only matters when the page is entered and left. Without a name nothing is kept. */
export function useVisitMemory<Value>(name: string | null) {
  const place = usePlace(name ?? '')
  const owner = useOwner()
  const isKept = name !== null
  return useMemo(
    () => ({
      recall: () => (isKept ? (recall(place, owner)?.value as Value | undefined) : undefined),
      remember: (value: Value) => (isKept ? remember(place, owner, value) : undefined),
    }),
    [place, owner, isKept],
  )
}

/** Whether a step back has led to the page. */
export const useIsReturn = () => useVisitState('visit', null)[2]
