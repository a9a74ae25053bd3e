import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'

/** Reports the steps of a sign-in or a sign-up; `isAnonymous` tells whether a guest takes them. */
export function useAccountEvents() {
  const track = useTrackWithKey()
  const { user } = useCurrentUser()
  const isAnonymous = user?.isAnonymous ?? false
  return (event: string, loginMethod: string, more = {}) =>
    track(event, { loginMethod, isAnonymous, ...more })
}
