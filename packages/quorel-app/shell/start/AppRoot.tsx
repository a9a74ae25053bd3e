import { ApolloProvider } from '@apollo/client/react'
import type { ReactNode } from 'react'
import { SafeAreaConfigProvider } from '#/components/layout/safeArea'
import { MediaPlaybackProvider } from '#/components/media/mediaPlayback'
import { ConfirmProvider } from '#/components/overlays/confirm'
import { MessageProvider } from '#/i18n/messages'
import { useRootLanguage } from '#/i18n/useTranslator'
import { useGraphQLClient } from '#/shell/data/client'
import { useClearMembershipFlagOnInactive, useRemoveAppListenersOnUnmount } from '#/shell/device/nativeApp'
import { AnalyticsProvider, useCreateAnalytics } from '#/shell/services/analytics'
import { AuthProvider } from '#/shell/session/session'
import { AppThemeRoot } from '#/shell/theme/AppThemeRoot'
import { ArtistThemeStateProvider } from '#/shell/theme/ArtistThemeProvider'
import { useRevealedFocus } from '#/shell/theme/focusRing'
import { TenantThemeProvider } from '#/shell/theme/TenantThemeProvider'
import { AppHead } from './AppHead'

/** What every screen relies on, around the page. */
export function AppRoot({ children }: { children: ReactNode }) {
  useClearMembershipFlagOnInactive()
  useRemoveAppListenersOnUnmount()
  useRootLanguage()
  useRevealedFocus()
  const client = useGraphQLClient()
  const analytics = useCreateAnalytics()
  return (
    <>
      <AppHead />
      <AuthProvider>
        <AppThemeRoot>
          <TenantThemeProvider>
            <ArtistThemeStateProvider>
              <ApolloProvider client={client}>
                <MessageProvider>
                  <AnalyticsProvider analytics={analytics}>
                    <MediaPlaybackProvider>
                      <SafeAreaConfigProvider>
                        <ConfirmProvider>{children}</ConfirmProvider>
                      </SafeAreaConfigProvider>
                    </MediaPlaybackProvider>
                  </AnalyticsProvider>
                </MessageProvider>
              </ApolloProvider>
            </ArtistThemeStateProvider>
          </TenantThemeProvider>
        </AppThemeRoot>
      </AuthProvider>
    </>
  )
}
