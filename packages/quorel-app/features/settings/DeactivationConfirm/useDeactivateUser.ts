import { useRef } from 'react'
import { createPageHook } from '#/components/page'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useCharge } from '#/shell/data/useCharge'
import { appHistory } from '#/shell/navigation/history'
import { routes } from '#/shell/navigation/routes'
import { reportError } from '#/shell/services/crashReporting'
import { useAuth } from '#/shell/session/useAuth'
import { DeactivateUserDocument } from './DeactivationConfirm.generated'
import { type DeactivationValues, toDeactivationInput } from './deactivationForm'

// The library reports a deleted account as an expired token.
const goneCodes = ['auth/user-token-expired', 'auth/user-not-found', 'auth/user-disabled']

export const useDeactivateUser = createPageHook(() => {
  const { signOut, reloadUser } = useAuth()
  const leaving = useRef<Promise<void>>(undefined)

  async function isAccountGone() {
    try {
      await reloadUser()
      return false
    } catch (error) {
      if (goneCodes.includes(String(serviceFailure(error).code))) return true
      throw error
    }
  }

  async function leave() {
    const farewellPath = routes.DeactivationCompletion
    await signOut({ farewellPath }).catch((error) => reportError(error, 'useDeactivateUser'))
    if (window.location.pathname !== farewellPath) appHistory.replace(farewellPath)
  }

  const { charge } = useCharge(DeactivateUserDocument, {
    keyed: false,
    unstored: true,
    recover: isAccountGone,
    // The account is gone, on whatever page the user is by then: they are led to its farewell.
    elsewhere: () => null,
    afterwards: () => {
      leaving.current = leave()
    },
  })

  async function onSubmit(values: DeactivationValues) {
    const result = await charge({ input: toDeactivationInput(values) }, () => leaving.current)
    if ('error' in result) throw result.error
  }

  return { state: {}, actions: { onSubmit } }
})
