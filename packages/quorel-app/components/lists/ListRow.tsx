import type { SxProps, Theme } from '@mui/material/styles'
import { memo, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { FadingIn } from '#/components/layout/FadingIn'

type Watch = (entry: IntersectionObserverEntry) => void

const watches = new WeakMap<Element, Watch>()
let nearby: IntersectionObserver | undefined

/** One observer serves all rows. */
function watch(row: Element, move: Watch) {
  nearby ??= new IntersectionObserver(
    (entries) => {
      for (const entry of entries) watches.get(entry.target)?.(entry)
    },
    // Without the delay, which only Chromium knows, every row is measured at every frame.
    { rootMargin: '100%', delay: 100 } as IntersectionObserverInit,
  )
  watches.set(row, move)
  nearby.observe(row)
  return () => nearby?.unobserve(row)
}

// A panel that is swiped takes its rows out at the side. They need not be drawn again for that.
const isBeside = ({ boundingClientRect: row, rootBounds: near }: IntersectionObserverEntry) =>
  !!near && row.bottom > near.top && row.top < near.bottom && (row.right < 0 || row.left >= innerWidth)

/**
 * For a list beside which the user types: each letter would walk through all rows. Skipped only after it was laid
 * out, a row keeps its true height.
 */
export const skippedWhenFar = {
  display: 'flow-root',
  containIntrinsicSize: 'auto 120px',
  '&[data-far]': { contentVisibility: 'auto' },
}

// Each fading takes a layer of its own, and paints the list anew.
const still = { animation: 'none' }

/**
 * Fades a row of a list in, unless it comes ahead of the user. Far out of sight it keeps what it has drawn, so that a
 * change of a long list costs no more than the rows around the screen.
 */
export const ListRow = memo(function ListRow({
  children,
  sx,
  awake,
  isEarly,
  onSeen,
}: {
  children: ReactNode
  sx?: SxProps<Theme>
  awake?: boolean
  isEarly?: boolean
  /** When it first comes into view, or ends the first screen of its list, wherever that stands. */
  onSeen?: () => void
}) {
  const box = useRef<HTMLDivElement>(null)
  const [style] = useState(isEarly ? still : undefined)
  // One that comes ahead of the user is far away: to be told so would draw it a second time.
  const [kept, setKept] = useState(isEarly && !sx ? { row: children } : undefined)
  const move = useEffectEvent((entry: IntersectionObserverEntry) =>
    setKept((kept) => (entry.isIntersecting || isBeside(entry) ? undefined : (kept ?? { row: children }))),
  )

  useEffect(() => watch(box.current!, (entry) => move(entry)), [])

  const isUnseen = !!onSeen
  const see = useEffectEvent(() => onSeen?.())
  useEffect(() => {
    if (!isUnseen) return
    const observer = new IntersectionObserver((entries) => {
      const { isIntersecting, target } = entries.at(-1)!
      const list = target.closest('#scrollWrapper')!
      // Of a grid, the whole line counts.
      const end = target.parentElement!.getBoundingClientRect().bottom - list.getBoundingClientRect().top
      if (!isIntersecting && end >= innerHeight) return
      observer.disconnect()
      see()
    })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [isUnseen])

  return (
    <FadingIn ref={box} sx={sx} style={style} data-far={kept && ''}>
      {kept && !awake ? kept.row : children}
    </FadingIn>
  )
})
