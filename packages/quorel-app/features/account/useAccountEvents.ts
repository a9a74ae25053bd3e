import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useAnalytics } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'

/** Reports the steps of a sign-in or a sign-up; `isAnonymous` tells whether a guest takes them. */
export function useAccountEvents() {
  const { analytics } = useAnalytics()
  const { user } = useCurrentUser()
  const isAnonymous = user?.isAnonymous ?? false
  const { applicationKey } = runtimeConfig
  return (event: string, loginMethod: string, more = {}) =>
    void analytics?.track(event, { loginMethod, applicationKey, isAnonymous, ...more })
}
