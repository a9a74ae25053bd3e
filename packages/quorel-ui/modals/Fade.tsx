import Box, { type BoxProps } from '@mui/material/Box'
import { keyframes } from '@mui/material/styles'
import { useEffect, useRef, useState } from 'react'
import { layerSx } from '../theme/layerSx.ts'

interface FadeProps extends BoxProps {
  /** Fades in as it is mounted, wherever that is. */
  in?: boolean
  /** How long it takes, in milliseconds. */
  timeout?: number
}

/**
 * Fades its content in when it is first scrolled into view. What is in view already, or is flung past, is there at
 * once, unless `in` is set.
 */
export const Fade = ({ children, ...props }: FadeProps) =>
  children ? <FadeIn {...props}>{children}</FadeIn> : null

const appear = keyframes({ from: { opacity: 0 } })

// Pixels a frame. Under a faster finger nobody sees it fade, but the page would stutter.
const readingPace = 16
// Out of sight it has two frames to begin.
const margin = 2 * readingPace
const nearby = { rootMargin: `${margin}px`, scrollMargin: `${margin}px` }
let watcher: IntersectionObserver | undefined

function fadeAtReadingPace(element: Element, before: DOMRectReadOnly) {
  requestAnimationFrame(() => {
    const { x, y } = element.getBoundingClientRect()
    element.toggleAttribute('data-appears', Math.hypot(x - before.x, y - before.y) <= readingPace)
  })
}

// Without a word to React: a page that is scrolled has no time to draw anything anew.
function watch(element: HTMLElement) {
  watcher ??= new IntersectionObserver((entries) => {
    for (const { target, isIntersecting, intersectionRect, boundingClientRect } of entries) {
      if (!isIntersecting) continue
      watcher?.unobserve(target)
      const isOutside = Math.min(intersectionRect.width, intersectionRect.height) <= margin
      if (isOutside) fadeAtReadingPace(target, boundingClientRect)
    }
  }, nearby)
  watcher.observe(element)
  return () => watcher?.unobserve(element)
}

function FadeIn({ in: forced = false, timeout, sx, ...props }: FadeProps) {
  const box = useRef<HTMLDivElement>(null)
  const [isForced] = useState(forced)
  useEffect(() => (isForced ? undefined : watch(box.current!)), [isForced])
  const animation = `${appear} ${timeout || 600}ms`
  return (
    <Box
      ref={box}
      {...props}
      sx={layerSx(isForced ? { animation } : { '&[data-appears]': { animation } }, sx)}
    />
  )
}
