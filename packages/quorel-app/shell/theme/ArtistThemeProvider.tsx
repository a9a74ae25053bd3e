import Box from '@mui/material/Box'
import { type Theme, ThemeProvider } from '@mui/material/styles'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useStoredThemes } from './TenantThemeProvider'

export type ArtistThemeState = { artistId?: string; bgImage?: string; theme: Theme }
type ArtistThemeContext = ArtistThemeState & {
  setArtistId: (artistId: string) => void
  /** Inside an artist's page, where the background image shows. */
  scoped?: boolean
}

const context = createContext<ArtistThemeContext>({ theme: {} as Theme, setArtistId: () => {} })

export const useArtistTheme = () => useContext(context)

export function ArtistThemeStateProvider({ children }: { children: ReactNode }) {
  const themes = useStoredThemes()
  const [artistId, setArtistId] = useState<string>()
  const state = artistId ? { artistId, ...themes.artist(artistId) } : { theme: themes.tenant }
  return <context.Provider value={{ ...state, setArtistId }}>{children}</context.Provider>
}

/** Draws an artist's page in the artist's colours: the given artist, the route's, or the one seen last. */
export function ArtistThemeProvider({ artistId, children }: { artistId?: string; children: ReactNode }) {
  const themes = useStoredThemes()
  const state = useArtistTheme()
  const { query } = useRouteNavigation().router
  const chosen = artistId || query.artistId || state.artistId || runtimeConfig.artistId
  const { setArtistId } = state
  useLayoutEffect(() => {
    if (chosen) setArtistId(chosen)
  }, [chosen, setArtistId])
  const own = chosen ? themes.artist(chosen) : { theme: themes.tenant }
  return (
    <context.Provider value={{ ...own, artistId: chosen || undefined, setArtistId, scoped: true }}>
      <ThemeProvider theme={own.theme}>
        <Box className="artist-theme-provider" sx={{ minHeight: '100%' }}>
          {children}
        </Box>
      </ThemeProvider>
    </context.Provider>
  )
}

export const StandaloneArtistTheme = ({ children }: { children: ReactNode }) =>
  runtimeConfig.applicationType === 'standalone' ? (
    <ArtistThemeProvider artistId={runtimeConfig.artistId}>{children}</ArtistThemeProvider>
  ) : (
    children
  )
