import { useEffect, useEffectEvent } from 'react'
import { useVisitState } from '#/shell/navigation/useVisitState'

const none: never[] = []

/**
 * The entries of a row of what the user has viewed. A row that wasn't there when the store was left waits for the
 * next visit: on the way back from an item it would push the items away.
 */
export function useViewedRow<Entry>(name: string, entries: Entry[] | undefined) {
  const [wasShown, setShown, isReturn] = useVisitState(name, true)
  const isShown = entries && entries.length > 0
  const remember = useEffectEvent(setShown)
  useEffect(() => {
    if (!isReturn && isShown !== undefined) remember(isShown)
  }, [isReturn, isShown])
  return isReturn && !wasShown ? none : (entries ?? none)
}
