import { useState } from 'react'
import type { Ask } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import { setRedirectAfterLogin } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { codeButtonOf } from './codeButton'
import { HeldSerialsDocument } from './codes.generated'

interface Code {
  isAcquired: boolean
  canBeObtain?: boolean
  busy: boolean
  claim: (followUp: () => void) => Promise<ChargeOutcome<unknown>>
  onClaimed?: () => void
}

/** What the pages of all codes decide and do alike. */
export function useRedemption({ claim, busy, onClaimed, ...code }: Code) {
  const { router } = useRouteNavigation()
  const { user, loading: isIdentifying } = useCurrentUser()
  const [completed, setCompleted] = useState(false)

  function complete() {
    setCompleted(true)
    onClaimed?.()
  }

  return {
    state: {
      button: codeButtonOf({ ...code, isLoggedIn: !!user || isIdentifying }),
      busy: busy || isIdentifying,
      completed,
    },
    actions: {
      onClaim: async () => settleCharge(await claim(complete)),
      async onSignUp() {
        await setRedirectAfterLogin(router.pathname)
        router.push(routes.Top)
      },
    },
  }
}

export type Redemption = ReturnType<typeof useRedemption>

/** A spent code doesn't say who spent it: after a lost answer, only what the user holds does. */
export const heldSerials = async (ask: Ask, itemId: string) =>
  (await ask(HeldSerialsDocument, { itemId })).portfolio?.serials ?? []
