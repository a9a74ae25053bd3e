import { useEffect } from 'react'
import { NotFoundWebPage } from '#/components/errorPages/NotFoundWebPage'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'
import { paymentKey, storedKeys } from '#/shell/device/preferences'
import { reportError } from '#/shell/services/crashReporting'
import { useCurrentUser } from '#/shell/session/session'
import { startSession } from '#/shell/session/startSession'
import { isArtistOf } from '#/shell/session/user'
import { offersWholeApplication } from './chooseRouter'
import { DeepLinkListener } from './DeepLinkListener'
import { FeatureRouter } from './FeatureRouter'
import { appRouteList, visitor } from './firstPage'
import { RouteSwitch } from './RouteSwitch'
import { createWebConsoleList, type RouteList } from './routeLists'
import { VisitReports } from './VisitReports'

const { environment, organizationId, platform } = runtimeConfig

const noRoutes: RouteList = []
const webConsoleList = createWebConsoleList()

/** Decides between the whole application and the sign-in for artists. */
export function AppRouter() {
  const { loading, user, userClaims } = useCurrentUser()
  const isConsole = isArtistOf(organizationId, userClaims)
  useUnheardPurchase()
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
        <FeatureRouter list={appRouteList} isConsole={isConsole} />
      ) : (
        <RouteSwitch
          list={user ? noRoutes : webConsoleList}
          viewer={visitor}
          notFound={<NotFoundWebPage />}
        />
      )}
    </>
  )
}

/** Tells of a purchase that a reload, or the phone, has cut off from its answer. */
function useUnheardPurchase() {
  useEffect(() => {
    async function tell() {
      await startSession()
      const keys = await storedKeys(paymentKey)
      if (keys.length) await (await import('#/shell/data/unheardPayments')).tellUnheardPayments(keys)
    }
    tell().catch((error) => reportError(error, 'useUnheardPurchase'))
  }, [])
}
