import { type Theme, ThemeProvider } from '@mui/material/styles'
import { type ReactNode, useCallback } from 'react'

/**
 * Hands on the very theme that it is given. The kit's provider makes a copy each time it is mounted, for which
 * every widget works its styles out again.
 */
export function SteadyTheme({ theme, children }: { theme: Theme; children: ReactNode }) {
  return <ThemeProvider theme={useCallback(() => theme, [theme])}>{children}</ThemeProvider>
}
