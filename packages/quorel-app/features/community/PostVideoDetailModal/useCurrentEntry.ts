import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useVisitState } from '#/shell/navigation/useVisitState'

// Fractional heights never reach 1.
const fillsScreen = 0.95

/** Which child of the `container` fills the screen. It goes by id, so it stays there when others come in front. */
export function useCurrentEntry(
  ids: string[],
  openedId: string | undefined,
  onArrive: (index: number) => void,
) {
  const container = useRef<HTMLDivElement>(null)
  const [seen, setSeen] = useVisitState('entry', openedId)
  const current = Math.max(0, ids.indexOf(seen ?? ''))
  const order = ids.join()

  // Where the list stands already: a swipe that is still gliding must not be cut short.
  const placed = useRef<number>(undefined)
  useLayoutEffect(() => {
    const box = container.current
    const entry = box?.children[current] as HTMLElement | undefined
    if (!box || !entry || placed.current === current) return
    // The arrow keys lead on from the start.
    if (placed.current === undefined) box.focus({ preventScroll: true })
    placed.current = current
    box.scrollTop = entry.offsetTop
  }, [current])

  const arrive = useEffectEvent((index: number) => {
    placed.current = index
    setSeen(ids[index])
    onArrive(index)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another order has other children
  useLayoutEffect(() => {
    const entries = [...(container.current?.children ?? [])]
    const observer = new IntersectionObserver(
      (reports) => {
        const filling = reports.findLast(({ intersectionRatio }) => intersectionRatio >= fillsScreen)
        if (filling) arrive(entries.indexOf(filling.target))
      },
      { root: container.current, threshold: fillsScreen },
    )
    for (const entry of entries) observer.observe(entry)
    return () => observer.disconnect()
  }, [order])

  return { container, current }
}
