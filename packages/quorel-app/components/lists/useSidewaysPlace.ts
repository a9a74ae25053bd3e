import { useLayoutEffect, useRef, useState } from 'react'
import { appHistory } from '#/shell/navigation/history'
import { useIsAhead } from '#/shell/navigation/useRouteNavigation'

const leftAt = new Map<string, number>()

function placeOf(name: string) {
  const { key, pathname } = appHistory.getLocation()
  return `${key} ${pathname} sideways ${name}`
}

/**
 * For what scrolls sideways: after a step back it stands where it was left. `left` is that place at the first drawing.
 * Without a name it has none.
 */
export function useSidewaysPlace(name: string | undefined) {
  const isAhead = useIsAhead()
  const [left] = useState(() => (name && !isAhead && leftAt.get(placeOf(name))) || 0)
  const ref = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (left && ref.current) ref.current.scrollLeft = left
  }, [left])
  const onScroll = () => void (name && leftAt.set(placeOf(name), ref.current?.scrollLeft ?? 0))
  return { left, ref, onScroll }
}
