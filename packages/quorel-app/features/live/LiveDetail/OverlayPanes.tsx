import { type PointerEvent, type ReactNode, useLayoutEffect, useRef } from 'react'
import { SnapRow } from '#/components/media/SnapRow'
import { scrollManner } from '#/shell/device/lessMotion'

const turnFrom = 60
const glideTime = 500

/** Three panes, of which the outer ones are empty: a swipe to either side shows the picture alone. */
export function OverlayPanes({ children }: { children: ReactNode }) {
  const row = useRef<HTMLDivElement>(null)
  const gliding = useRef<ReturnType<typeof setTimeout>>(undefined)
  useLayoutEffect(() => {
    row.current!.scrollLeft = row.current!.clientWidth
  }, [])

  // A finger scrolls the row by itself, a mouse doesn't.
  function drag({
    pointerType,
    button,
    clientX: startX,
    currentTarget: panes,
    target,
  }: PointerEvent<HTMLElement>) {
    const isFree = panes.contains(target as Node) && !(target as Element).closest('form, button')
    if (pointerType !== 'mouse' || button !== 0 || !isFree) return
    const { scrollLeft, clientWidth } = panes
    const dragging = new AbortController()
    clearTimeout(gliding.current)
    panes.style.scrollSnapType = 'none'

    function release({ clientX }: MouseEvent) {
      dragging.abort()
      const moved = startX - clientX
      const pane = Math.round(scrollLeft / clientWidth) + (Math.abs(moved) < turnFrom ? 0 : Math.sign(moved))
      panes.scrollTo({ left: pane * clientWidth, behavior: scrollManner() })
      gliding.current = setTimeout(() => panes.style.removeProperty('scroll-snap-type'), glideTime)
    }
    const follow = ({ clientX }: MouseEvent) => panes.scrollTo({ left: scrollLeft + startX - clientX })
    addEventListener('pointermove', follow, { signal: dragging.signal })
    addEventListener('pointerup', release, { signal: dragging.signal })
  }

  return (
    <SnapRow
      ref={row}
      onPointerDown={drag}
      sx={{ position: 'absolute', inset: 0, overscrollBehaviorX: 'contain', userSelect: 'none' }}
    >
      <div />
      <div>{children}</div>
      <div />
    </SnapRow>
  )
}
