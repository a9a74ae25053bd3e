/*
 * Backs the step of a checkout where the buyer makes the choices for a store cart. The cart id
 * comes from the address, readCheckout turns the answer into page state, and onProceed saves the
 * choices on the device before it opens the confirmation step.
 */
import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { useLinkingAnonymousAccount } from '#/shell/data/sharedValues'
import { useLoaded } from '#/shell/data/useLoaded'
import { type StoreProceed, setStoreProceed } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { readCheckout } from '../readCheckout'
import { useGoneCart } from '../useGoneCart'
import { StoreItemPurchaseProceedDocument } from './StoreItemPurchaseProceed.generated'

export const useStoreItemPurchaseProceed = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { cartId = '' } = router.query
  const query = useQuery(StoreItemPurchaseProceedDocument, {
    // The fee of the convenience store is shown beside the choice.
    variables: { cartId, isKonbini: true },
    skip: useLinkingAnonymousAccount(),
    ...freshlyAsked,
  })
  const page = useLoaded(query, readCheckout)
  // A query still in flight is reported as loading whatever the page holds, so the buyer is sent
  // away only on a settled answer.
  useGoneCart(query.loading ? 'loading' : page.status)

  async function onProceed(choices: StoreProceed) {
    // Awaited so that the choices are stored before the next step opens.
    await setStoreProceed(choices)
    router.replace(generatePath(routes.StoreItemPurchaseConfirmation, { cartId }))
  }

  return { state: { cartId, page }, actions: { onProceed } }
})
