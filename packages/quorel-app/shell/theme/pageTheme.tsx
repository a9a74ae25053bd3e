import { type Theme, useTheme } from '@mui/material/styles'
import { type ReactNode, useLayoutEffect, useState } from 'react'
import { SteadyTheme } from './SteadyTheme'

// The colours of the pages on screen, the uppermost last.
const shown: Theme[] = []

/** Makes `theme` the one in which questions over the page are asked. */
export function useAsPageTheme(theme: Theme) {
  useLayoutEffect(() => {
    shown.push(theme)
    return () => void shown.splice(shown.lastIndexOf(theme), 1)
  }, [theme])
}

/** What is asked over a page from outside of it has the page's colours, an artist's for instance. */
export function InPageTheme({ children }: { children: ReactNode }) {
  const own = useTheme()
  const [theme] = useState(() => shown.at(-1) ?? own)
  return <SteadyTheme theme={theme}>{children}</SteadyTheme>
}
