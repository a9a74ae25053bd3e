import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { paymentBill } from '../bills'
import { entryStateOf } from '../statuses'
import { asDealt, resaleEntriesPath, useEntryParams } from '../steps'
import { afterSuccess } from '../useCompletion'
import {
  PurchaseResaleItemDocument,
  ResaleRaffleRepaymentConfirmationDocument,
} from './ResaleRaffleRepaymentConfirmation.generated'

export const useResaleRaffleRepaymentConfirmation = createPageHook(() => {
  const { router } = useRouteNavigation()
  const params = useEntryParams()
  const query = useQuery(ResaleRaffleRepaymentConfirmationDocument, { variables: params, ...freshlyAsked })
  const entry = useLoaded(query, (data) => asDealt(data.itemResaleRaffleUser))
  const card = query.data?.paymentSource
  const [openError, setOpenError] = useState(false)

  const { charge, busy } = useCharge(PurchaseResaleItemDocument, {
    keyed: false,
    next: routes.ResaleRaffleRepaymentCompletion,
    terse: true,
    history: resaleEntriesPath,
    cost: () => ({ unit: 'yen', amount: entry.data ? paymentBill(entry.data).total : 0 }),
    elsewhere: () => ({ path: generatePath(routes.ResaleRaffleDetail, params) }),
    async recover(_, ask) {
      const { itemResaleRaffleUser: now } = await ask(ResaleRaffleRepaymentConfirmationDocument, params)
      return entryStateOf(now?.status).isPurchase
    },
  })

  // The entry's own page tells why there is nothing to pay.
  const isDue = entryStateOf(entry.data?.status).action === 'pay'
  useLeaveWhen(!!entry.data && !isDue && !busy, () =>
    router.replace(generatePath(routes.ResaleRaffleDetail, params)),
  )

  async function onPurchase() {
    const result = await charge({ inputs: { itemId: params.itemId, resaleRaffleId: params.raffleId } }, () =>
      router.replace(generatePath(routes.ResaleRaffleRepaymentCompletion, params), afterSuccess),
    )
    if (result.outcome !== 'refused') return showChargeFailure(result)
    // The dialog goes with the page, while a message reaches somebody who has left.
    if (router.isHere() && serviceFailure(result.error).errorCode === 'STRIPE_CARD_ERROR')
      return setOpenError(true)
    showChargeFailure(result)
  }

  return {
    state: { entry, card, canPay: isDue && !!card, submitting: busy, openError },
    actions: {
      onPurchase,
      onCloseError: () => setOpenError(false),
      onBack: () => router.goBack(),
    },
  }
})
