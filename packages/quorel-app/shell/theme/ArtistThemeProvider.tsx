import Box from '@mui/material/Box'
import type { Theme } from '@mui/material/styles'
import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo, useState } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAsPageTheme } from './pageTheme'
import { SteadyTheme } from './SteadyTheme'
import { useStoredThemes } from './TenantThemeProvider'

type ArtistThemeState = { artistId?: string; bgImage?: string; theme: Theme }
type ArtistThemeContext = ArtistThemeState & {
  setArtistId: (artistId: string) => void
  /** Inside an artist's page, where the background image shows. */
  scoped?: boolean
}

const context = createContext<ArtistThemeContext>({ theme: {} as Theme, setArtistId: () => {} })

export const useArtistTheme = () => useContext(context)

// One value for as long as the artist stays: a new one would draw every layout again.
function useThemeOf(artistId: string | undefined, setArtistId: (artistId: string) => void, scoped?: boolean) {
  const themes = useStoredThemes()
  return useMemo(
    () => ({
      ...(artistId ? themes.artist(artistId) : { theme: themes.tenant }),
      artistId,
      setArtistId,
      scoped,
    }),
    [themes, artistId, setArtistId, scoped],
  )
}

export function ArtistThemeStateProvider({ children }: { children: ReactNode }) {
  const [artistId, setArtistId] = useState<string>()
  return <context.Provider value={useThemeOf(artistId, setArtistId)}>{children}</context.Provider>
}

/** Draws an artist's page in the artist's colours: the given artist, the route's, or the one seen last. */
export function ArtistThemeProvider({ artistId, children }: { artistId?: string; children: ReactNode }) {
  const { artistId: lastSeen, setArtistId } = useArtistTheme()
  const { query } = useRouteNavigation().router
  const chosen = artistId || query.artistId || lastSeen || runtimeConfig.artistId || undefined
  useLayoutEffect(() => {
    if (chosen) setArtistId(chosen)
  }, [chosen, setArtistId])
  const own = useThemeOf(chosen, setArtistId, true)
  useAsPageTheme(own.theme)
  return (
    <context.Provider value={own}>
      <SteadyTheme theme={own.theme}>
        <Box className="artist-theme-provider" sx={{ minHeight: '100%' }}>
          {children}
        </Box>
      </SteadyTheme>
    </context.Provider>
  )
}

export const StandaloneArtistTheme = ({ children }: { children: ReactNode }) =>
  runtimeConfig.applicationType === 'standalone' ? (
    <ArtistThemeProvider artistId={runtimeConfig.artistId}>{children}</ArtistThemeProvider>
  ) : (
    children
  )
