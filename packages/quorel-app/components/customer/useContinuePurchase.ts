import { getUserInfoRegisterRedirect, setUserInfoRegisterRedirect } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { choosePurchaseStep } from './choosePurchaseStep'
import type { Customer } from './missingRequirements'

export async function notePhoneNumberVerified() {
  await setUserInfoRegisterRedirect({ ...(await getUserInfoRegisterRedirect()), phoneNumber: true })
}

/** Leaves a page that has saved something of the buyer: on to the purchase that waits, or else back. */
export function useContinuePurchase(fallback?: string) {
  const { router } = useRouteNavigation()
  // `settled` overrules the stored record, for a step that is over whatever is known of the user.
  return async (user: Customer | null | undefined, settled?: { phoneNumber: false }) => {
    const next = choosePurchaseStep({ ...(await getUserInfoRegisterRedirect()), ...settled }, user)
    if (!router.isHere()) return
    if (next) router.push(next)
    else router.goBack(fallback)
  }
}
