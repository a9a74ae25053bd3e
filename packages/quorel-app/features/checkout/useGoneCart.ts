import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

/** A cart that was bought or deleted elsewhere says so, and leads to the others. */
export function useGoneCart(isGone: boolean, leave?: () => void) {
  const { t } = useTranslator('storeCartList')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  useLeaveWhen(isGone, () => {
    showMessage(t('cartGone'), 'info')
    if (leave) leave()
    else router.replace(routes.StoreCartList)
  })
}
