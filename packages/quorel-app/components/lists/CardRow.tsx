import Box from '@mui/material/Box'
import {
  isValidElement,
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
} from 'react'
import { usePieces } from '#/components/layout/pieces'
import { styleMixins } from '#/components/layout/styleMixins'
import { useSidewaysPlace } from './useSidewaysPlace'

interface CardRowProps {
  /** Tells it from the page's other rows, so that a step back finds it where it was left. */
  name?: string
  count: number
  draw: (index: number) => ReactNode
  spacing: number
  cardWidth?: number
}

/** The page's column is no wider. */
const mostWidth = 600

/**
 * Cards of one width in a row that scrolls sideways. It draws those that can be seen and one more, the others as it
 * is moved or when there is time. They have their places from the start.
 */
export function CardRow({ name, count, draw, spacing, cardWidth = 315 }: CardRowProps) {
  const { left, ref: row, onScroll } = useSidewaysPlace(name)
  const step = cardWidth + 4 * spacing
  const fitting = Math.ceil(Math.min(innerWidth, mostWidth) / step)
  const { count: drawn, drawTo } = usePieces('beside', count, fitting + 1 + Math.ceil(left / step))
  // Each is made once, so that those that are there aren't drawn again with the next.
  const cards = useMemo(() => ({ draw, made: [] as ReactNode[] }), [draw])
  const [isMoved, setMoved] = useState(left > 0)
  const next = useRef<HTMLDivElement>(null)
  const drawNext = useEffectEvent(() => {
    startTransition(() => drawTo(drawn + 1))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time another card is the next
  useEffect(() => {
    if (!next.current) return
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && drawNext(), {
      root: row.current,
      rootMargin: `0px ${cardWidth}px`,
    })
    observer.observe(next.current)
    return () => observer.disconnect()
  }, [drawn, count, cardWidth, row])

  return (
    <Box
      ref={row}
      className="items"
      data-moved={isMoved || undefined}
      onScroll={() => {
        setMoved(true)
        onScroll()
      }}
      sx={{
        overflowX: 'auto',
        overscrollBehaviorX: 'contain',
        ...styleMixins.hideScrollbar,
        // One that is taller would move all that lies below, which is being read.
        [`&:not([data-moved]) > div > :nth-of-type(n + ${fitting + 2})`]: { contain: 'strict' },
      }}
    >
      <Box
        sx={{
          display: 'grid',
          gridAutoFlow: 'column',
          // All as wide as the widest, drawn or not.
          gridAutoColumns: '1fr',
          gap: spacing,
          width: 'max-content',
          px: 5,
        }}
      >
        {Array.from({ length: count }, (_, index) => {
          if (index < drawn) cards.made[index] ??= cards.draw(index)
          const card = cards.made[index]
          return (
            <div key={(isValidElement(card) && card.key) || index} ref={index === drawn ? next : undefined}>
              {card}
            </div>
          )
        })}
      </Box>
    </Box>
  )
}
