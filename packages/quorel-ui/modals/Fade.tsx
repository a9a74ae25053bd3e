import Box from '@mui/material/Box'
import MuiFade, { type FadeProps as MuiFadeProps } from '@mui/material/Fade'
import type { SxProps, Theme } from '@mui/material/styles'
import { type ReactNode, useEffect, useRef, useState } from 'react'

export interface FadeProps extends Omit<MuiFadeProps, 'children'> {
  children?: ReactNode
  sx?: SxProps<Theme>
}

export function Fade({ children, ...props }: FadeProps) {
  return children ? <FadeIn {...props}>{children}</FadeIn> : null
}

function FadeIn({ children, sx, in: forced, timeout, ...props }: FadeProps) {
  const box = useRef<HTMLDivElement>(null)
  const [seen, setSeen] = useState(false)

  useEffect(() => {
    const observer = new IntersectionObserver((entries) => {
      if (entries.some((entry) => entry.isIntersecting)) {
        setSeen(true)
        observer.disconnect()
      }
    })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [])

  return (
    <MuiFade {...props} in={seen || forced} timeout={timeout || 600}>
      <Box ref={box} sx={sx}>
        {children}
      </Box>
    </MuiFade>
  )
}
