import { useEffect, useEffectEvent } from 'react'
import { useMessage } from '#/i18n/messages'
import { setRedirectAfterLogin } from '#/shell/device/preferences'
import { useLocationChange } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

interface Answer {
  loading: boolean
  error?: unknown
  /** Brings the account up to date after each answer. */
  refreshesAccount?: boolean
}

/** What a home does with a visit: whoever logs in comes back to it, and the account follows its answers. */
export function useHomeVisit({ loading, error, refreshesAccount = true }: Answer) {
  const { user: account, reloadUser } = useAuth()
  const { showError } = useMessage()

  // A page that is left at once is still the one to come back to.
  useLocationChange(({ location }) => {
    setTimeout(() => void setRedirectAfterLogin(location.pathname), 300)
  })

  const refreshAccount = useEffectEvent(() => {
    if (account?.isSigned && refreshesAccount && !loading && !error) void reloadUser().catch(showError)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each answer
  useEffect(() => refreshAccount(), [loading])
}
