import { ApolloProvider } from '@apollo/client/react'
import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs'
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider'
import { jaJP } from '@mui/x-date-pickers/locales'
import type { ReactNode } from 'react'
import { MessageProvider } from '#/i18n/messages'
import { useRootLanguage } from '#/i18n/useTranslator'
import { useGraphQLClient } from '#/shell/data/client'
import { useClearMembershipFlagOnInactive, useRemoveAppListenersOnUnmount } from '#/shell/device/nativeApp'
import { AnalyticsProvider, useCreateAnalytics } from '#/shell/services/analytics'
import { AuthProvider } from '#/shell/session/session'
import { AppHead } from './AppHead'

const pickerTexts = jaJP.components.MuiLocalizationProvider.defaultProps.localeText

/** What every screen relies on, around the page. */
export function AppRoot({ children }: { children: ReactNode }) {
  useClearMembershipFlagOnInactive()
  useRemoveAppListenersOnUnmount()
  useRootLanguage()
  const client = useGraphQLClient()
  const analytics = useCreateAnalytics()
  return (
    <LocalizationProvider dateAdapter={AdapterDayjs} adapterLocale="ja" localeText={pickerTexts}>
      <AppHead />
      <AuthProvider>
        <ApolloProvider client={client}>
          <MessageProvider>
            <AnalyticsProvider analytics={analytics}>{children}</AnalyticsProvider>
          </MessageProvider>
        </ApolloProvider>
      </AuthProvider>
    </LocalizationProvider>
  )
}
