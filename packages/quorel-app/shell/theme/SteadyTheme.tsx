import type { Theme } from '@mui/material/styles'
// The kit's own adds themes made of CSS variables, which the application doesn't have.
import { ThemeProvider } from '@mui/system'
import { type ReactNode, useCallback } from 'react'

/**
 * Hands on the very theme that it is given. The kit's provider makes a copy each time it is mounted, for which
 * every widget works its styles out again.
 */
export function SteadyTheme({ theme, children }: { theme: Theme; children: ReactNode }) {
  return <ThemeProvider theme={useCallback(() => theme, [theme])}>{children}</ThemeProvider>
}
