import { combine } from '@atlaskit/pragmatic-drag-and-drop/combine'
import { draggable, dropTargetForElements } from '@atlaskit/pragmatic-drag-and-drop/element/adapter'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'

/** A dragged row passes another once the pointer is beyond that one's middle. */
function placeAt(rows: Element[], from: number, y: number) {
  const isAbove = (row: Element) => {
    const { top, height } = row.getBoundingClientRect()
    return top + height / 2 < y
  }
  return rows.filter((row, index) => index !== from && isAbove(row)).length
}

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 }

/**
 * Lets a row be moved among its siblings by a handle: with the mouse, a finger or the arrow keys.
 * The handle needs `touchAction: 'none'`.
 */
export function useSortableRow(type: string, onMove: (from: number, to: number) => void) {
  const rowRef = useRef<HTMLDivElement>(null)
  const handleRef = useRef<HTMLDivElement>(null)
  const [dragging, setDragging] = useState(false)
  const tell = useEffectEvent(onMove)

  useEffect(() => {
    const [row, handle] = [rowRef.current, handleRef.current]
    if (!row || !handle) return
    const listening = new AbortController()
    const { signal } = listening
    let finger: number | undefined

    const move = (pick: (rows: Element[], from: number) => number) => {
      const rows = [...(row.parentElement?.children ?? [])]
      const from = rows.indexOf(row)
      const to = pick(rows, from)
      // The next step measures the rows, so they must be in their new order by then.
      if (to !== from && rows[to]) flushSync(() => tell(from, to))
    }
    const follow = (y: number) => move((rows, from) => placeAt(rows, from, y))
    const hold = (pointerId?: number) => {
      finger = pointerId
      setDragging(pointerId !== undefined)
    }

    // The browser's own dragging begins only after a long press, and not on every phone.
    handle.addEventListener(
      'pointerdown',
      (event) => event.pointerType === 'touch' && hold(event.pointerId),
      { signal },
    )
    addEventListener('pointermove', (event) => event.pointerId === finger && follow(event.clientY), {
      signal,
    })
    for (const end of ['pointerup', 'pointercancel'] as const)
      addEventListener(end, (event) => event.pointerId === finger && hold(), { signal })

    const step = (event: KeyboardEvent) => {
      const by = steps[event.key]
      if (!by) return
      event.preventDefault()
      move((_, from) => from + by)
      handle.focus()
    }
    handle.addEventListener('keydown', step, { signal })

    return combine(
      () => listening.abort(),
      dropTargetForElements({ element: row, canDrop: ({ source }) => source.data.type === type }),
      // The handle alone is draggable: inside a draggable row, text can't be selected in every browser.
      draggable({
        element: handle,
        getInitialData: () => ({ type }),
        onGenerateDragPreview: ({ nativeSetDragImage, location }) => {
          const { left, top } = row.getBoundingClientRect()
          const { clientX, clientY } = location.current.input
          nativeSetDragImage?.(row, clientX - left, clientY - top)
        },
        onDragStart: () => setDragging(true),
        onDrag: ({ location }) => follow(location.current.input.clientY),
        onDrop: () => setDragging(false),
      }),
    )
  }, [type])

  return { rowRef, handleRef, dragging }
}
