import { createPageHook } from '#/components/page'
import type { CardEntry } from '#/components/payment/cardEntry'
import { useRegisterCard } from '#/components/payment/useRegisterCard'
import { routes } from '#/shell/navigation/routes'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

/** Opened with the state `{ goBackPath }`, the page goes there when there is no page to go back to. */
export const usePaymentMethodSetting = createPageHook(() => {
  const { router, location } = useRouteNavigation()
  const registerCard = useRegisterCard()
  const { goBackPath } = (location.state ?? {}) as { goBackPath?: string }

  async function onSubmitCreatePayment(entry: CardEntry) {
    await registerCard(entry)
    if (router.isHere()) router.goBack(toAppPath(goBackPath) ?? routes.Setting)
  }

  return { state: {}, actions: { onSubmitCreatePayment } }
})
