import { StatusBar, Style } from '@capacitor/status-bar'
import { useEffect } from 'react'
import { NotFoundWebPage } from '#/components/errorPages/NotFoundWebPage'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentPlatform, isNativeApp } from '#/shell/device/platform'
import { appHistory } from '#/shell/navigation/history'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf, offersWholeApplication } from './chooseRouter'
import { webConsoleRouteList } from './consoleRoutes'
import { DeepLinkListener } from './DeepLinkListener'
import { FeatureRouter } from './FeatureRouter'
import { organizationRouteList } from './organizationRouteList'
import { preparePage } from './pageViews'
import { RouteSwitch } from './RouteSwitch'
import type { Viewer } from './resolveRoute'
import { standaloneRouteList } from './standaloneRouteList'
import { VisitReports } from './VisitReports'

const { applicationType, environment, modules, organizationId, platform, theme } = runtimeConfig
const list = applicationType === 'standalone' ? standaloneRouteList : organizationRouteList

const visitor: Viewer = {
  hasAccount: false,
  isSigned: false,
  isConsole: false,
  targetPath: '/home',
  modules,
}
const fan: Viewer = { ...visitor, hasAccount: true, isSigned: true }

/** Decides between the whole application and the sign-in for artists. */
export function AppRouter() {
  const { loading, user, userClaims } = useCurrentUser()
  const isConsole = isArtistOf(organizationId, userClaims)
  usePagesAheadOfSession()
  useStatusBarStyle()
  if (loading) return null

  const whole = offersWholeApplication({
    platform,
    environment,
    isConsole,
    native: isNativeApp(),
    onStagingWebView: window.location.host === import.meta.env.QUOREL_STAGING_WEB_VIEW_HOST,
  })
  return (
    <>
      <DeepLinkListener />
      <VisitReports />
      {whole ? (
        <FeatureRouter list={list} isConsole={isConsole} />
      ) : (
        <RouteSwitch list={user ? [] : webConsoleRouteList} viewer={visitor} notFound={<NotFoundWebPage />} />
      )}
    </>
  )
}

// Who is signed in takes a moment to find out; the code of either first page can come meanwhile.
function usePagesAheadOfSession() {
  useEffect(() => {
    const { pathname } = appHistory.getLocation()
    for (const viewer of [visitor, fan]) void preparePage(list, pathname, viewer)
  }, [])
}

function useStatusBarStyle() {
  useEffect(() => {
    if (currentPlatform() !== 'ios') return
    StatusBar.setStyle({ style: theme.dark ? Style.Dark : Style.Light }).catch(() => undefined)
  }, [])
}
