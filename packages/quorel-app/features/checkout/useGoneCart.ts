import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'

/** A cart that was bought or deleted elsewhere says so, and leads to the others. */
export function useGoneCart(isGone: boolean, leave?: () => void) {
  const { t } = useTranslator('storeCartList')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const { user } = useCurrentUser()
  useLeaveWhen(isGone, () => {
    // Whoever has signed out in another window has no cart either.
    if (user) showMessage(t('cartGone'), 'info')
    if (leave) leave()
    else router.replace(routes.StoreCartList)
  })
}
