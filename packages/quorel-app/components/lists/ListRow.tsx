import type { SxProps, Theme } from '@mui/material/styles'
import { memo, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { FadingIn } from '#/components/layout/FadingIn'

// Without the delay, which only Chromium knows, every row is measured at every frame.
const nearby = { rootMargin: '100%', delay: 100 }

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
  isAhead,
  onSeen,
}: {
  children: ReactNode
  sx?: SxProps<Theme>
  awake?: boolean
  isAhead?: boolean
  /** When it first comes into view. */
  onSeen?: () => void
}) {
  const box = useRef<HTMLDivElement>(null)
  const [style] = useState(isAhead ? still : undefined)
  const [kept, setKept] = useState<{ row: ReactNode }>()
  const move = useEffectEvent((entry: IntersectionObserverEntry) =>
    setKept(entry.isIntersecting || isBeside(entry) ? undefined : { row: children }),
  )

  useEffect(() => {
    const observer = new IntersectionObserver((entries) => move(entries.at(-1)!), nearby)
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [])

  const isUnseen = !!onSeen
  const see = useEffectEvent(() => onSeen?.())
  useEffect(() => {
    if (!isUnseen) return
    const observer = new IntersectionObserver((entries) => {
      if (!entries.at(-1)!.isIntersecting) return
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
