import { useEffect } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { guestCheckoutVar } from '#/shell/data/sharedValues'
import type { Loaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'

/** A cart that was bought or deleted elsewhere says so, and leads to the others. */
export function useGoneCart(status: Loaded<unknown>['status'], leave?: () => void) {
  const { t } = useTranslator('storeCartList')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const { user } = useCurrentUser()
  const checkoutPath = generatePath(routes.StoreItemPurchaseProceed, { cartId: router.query.cartId ?? '' })
  const isThere = status === 'ready'
  useEffect(() => {
    if (isThere && guestCheckoutVar() === checkoutPath) guestCheckoutVar(undefined)
  }, [isThere, checkoutPath])
  useLeaveWhen(status === 'missing', () => {
    // A guest's may have joined the user's own. Whoever has signed out in another window has no cart either.
    if (user && guestCheckoutVar() !== checkoutPath) showMessage(t('cartGone'), 'info')
    if (leave) leave()
    else router.replace(routes.StoreCartList)
  })
}
