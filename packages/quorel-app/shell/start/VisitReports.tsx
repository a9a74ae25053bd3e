import { useEffect } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useAppVersion } from '#/shell/device/nativeApp'
import { useLocationChange } from '#/shell/navigation/useRouteNavigation'
import { useAnalytics } from '#/shell/services/analytics'
import { setCrashTag } from '#/shell/services/crashReporting'
import { useCurrentUser, useUserChange } from '#/shell/session/session'

const { applicationKey, buildId } = runtimeConfig
const titleDelay = 200

/** Tells analytics and crash reports who visits which page. */
export function VisitReports() {
  const { analytics } = useAnalytics()
  const { user } = useCurrentUser()
  const appVersion = useAppVersion()
  const userId = user?.uid

  // The new page needs a moment to set its title.
  useLocationChange(() => {
    if (analytics) setTimeout(() => analytics.page(), titleDelay)
  })

  useUserChange(({ user }) => {
    if (!user || !analytics) return
    void analytics.identify(user, { application_key: applicationKey })
    const provider = user.providers[0]?.providerId
    void analytics.track('login', {
      loginMethod: provider === 'password' ? 'email' : provider,
      applicationKey,
      isAnonymous: user.isAnonymous,
    })
  })

  useEffect(() => {
    const tags = { userId, appVersion, liveupdate: buildId.slice(0, 6) }
    // Whoever has signed out is named no more.
    for (const [name, value] of Object.entries(tags)) setCrashTag(name, value ?? undefined)
  }, [userId, appVersion])

  return null
}
