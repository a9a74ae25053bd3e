import { type ReactNode, useEffect, useSyncExternalStore } from 'react'
import { SteadyTheme } from './SteadyTheme'
import { loadThemes, storedThemes } from './storedThemes'

export const useStoredThemes = () => useSyncExternalStore(storedThemes.subscribe, storedThemes.read)

export const useTenantTheme = () => useStoredThemes().tenant

export function TenantThemeProvider({ children }: { children: ReactNode }) {
  useEffect(() => void loadThemes(), [])
  return <SteadyTheme theme={useTenantTheme()}>{children}</SteadyTheme>
}
