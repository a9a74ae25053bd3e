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

/** Fades its content in when it is first scrolled into view. What is in view already is there at once, unless `in` is set. */
export const Fade = ({ children, ...props }: FadeProps) =>
  children ? <FadeIn {...props}>{children}</FadeIn> : null

const appear = keyframes({ from: { opacity: 0 } })

let watcher: IntersectionObserver | undefined

// Without a word to React: a page that is scrolled has no time to draw anything anew.
function watch(element: HTMLElement) {
  watcher ??= new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) {
      target.toggleAttribute('data-unseen', !isIntersecting)
      if (isIntersecting) watcher?.unobserve(target)
    }
  })
  watcher.observe(element)
  return () => watcher?.unobserve(element)
}

function FadeIn({ in: forced = false, timeout, sx, ...props }: FadeProps) {
  const box = useRef<HTMLDivElement>(null)
  const [isForced] = useState(forced)
  useEffect(() => (isForced ? undefined : watch(box.current!)), [isForced])
  const duration = `${timeout || 600}ms`
  return (
    <Box
      ref={box}
      {...props}
      sx={layerSx(
        isForced
          ? { animation: `${appear} ${duration}` }
          : {
              transition: `opacity ${duration}`,
              // Hidden from the eye alone: the keyboard and screen readers reach it before it is scrolled to.
              '@media screen': { '&[data-unseen]': { opacity: 0, transition: 'none' } },
            },
        sx,
      )}
    />
  )
}
