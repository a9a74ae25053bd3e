import Box from '@mui/material/Box'
import MuiFade, { type FadeProps as MuiFadeProps } from '@mui/material/Fade'
import type { SxProps, Theme } from '@mui/material/styles'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { layerSx } from '../theme/layerSx.ts'

interface FadeProps extends Omit<MuiFadeProps, 'children'> {
  children?: ReactNode
  sx?: SxProps<Theme>
}

/** Fades its content in when it is first scrolled into view. What is in view already is there at once, unless `in` is set. */
export function Fade({ children, ...props }: FadeProps) {
  return children ? <FadeIn {...props}>{children}</FadeIn> : null
}

function FadeIn({ children, sx, in: forced, timeout, ...props }: FadeProps) {
  const box = useRef<HTMLDivElement>(null)
  const [seen, setSeen] = useState(true)

  useEffect(() => {
    const observer = new IntersectionObserver((entries) => {
      const isSeen = entries.some((entry) => entry.isIntersecting)
      setSeen(isSeen)
      if (isSeen) observer.disconnect()
    })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [])

  return (
    <MuiFade appear={!!forced} {...props} in={seen || forced} timeout={timeout || 600}>
      {/* Hidden from the eye alone: the keyboard and screen readers reach it before it is scrolled to. */}
      <Box ref={box} sx={layerSx({ visibility: 'visible !important' }, sx)}>
        {children}
      </Box>
    </MuiFade>
  )
}
