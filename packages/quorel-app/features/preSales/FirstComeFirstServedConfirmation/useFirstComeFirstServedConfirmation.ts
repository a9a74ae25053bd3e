import { useState } from 'react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { PaymentMethod } from '#/api/enumerations/store'
import { findOrder } from '#/components/orders/newestOrders'
import { createPageHook } from '#/components/page'
import { missingToPay, waysToPay } from '#/components/payment/waysToPay'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { isChargeRunning } from '#/shell/data/charges'
import { now } from '#/shell/data/clock'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { isChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import {
  getStoredJson,
  type PreSaleApplicationInput,
  removePreSaleApplication,
  setStoredItem,
} from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { choicesOf } from '../application'
import { choiceBill } from '../fees'
import { preSaleListOf, ticketEntry } from '../preSaleEvents'
import { findChosen, toChoice } from '../tickets'
import { useConfirmation } from '../useConfirmation'
import {
  FirstComeFirstServedConfirmationDocument,
  type FirstComeFirstServedConfirmationQuery,
  PurchaseFirstComeFirstServedDocument,
} from './FirstComeFirstServedConfirmation.generated'

/** The purchase as it is shown and sent; nothing for an application that can't be bought as it stands. */
function orderOf(
  { preSale, ...payer }: FirstComeFirstServedConfirmationQuery,
  application: PreSaleApplicationInput,
  priceLabel: string,
) {
  const [choice] = choicesOf(application)
  const chosen = choice && findChosen(choice, preSale?.items)
  const { preSaleId, paymentMethod: way = PaymentMethod.CreditCard, fullName } = application
  if (!preSale || !chosen?.count || missingToPay(way, payer, fullName).length) return undefined
  const { order, asksName } = waysToPay[way]
  const bill = choiceBill(chosen, way, priceLabel)
  const inputs = {
    ...toChoice(chosen),
    price: bill.total,
    preSaleId,
    ...order,
    ...(asksName && { fullName }),
  }
  return { preSale, card: payer.paymentSource, chosen, way, bill, inputs }
}

type Order = NonNullable<ReturnType<typeof orderOf>>

const checkoutOf = ({ preSale, chosen, way, bill }: Order, detail?: string) => ({
  type: waysToPay[way].analytics,
  value: bill.total,
  items: [{ ...ticketEntry(preSale.id, chosen.ticket, detail), quantity: chosen.count }],
})

const completionOf = (preSaleId: string, cartTransactionOrderId: string) =>
  generatePath(routes.FirstComeFirstServedComplete, { preSaleId, cartTransactionOrderId })

/** The device's last purchase in a first-come sale, whichever window made it. */
const lastPurchase = 'lastPreSalePurchase'
type Purchase = { preSaleId: string; bought: string; at: number }

const boughtWith = ({ itemId, skuId, count }: Order['inputs']) => [itemId, skuId, count].join(' ')

export const useFirstComeFirstServedConfirmation = createPageHook(() => {
  const { t } = useTranslator('firstComeFirstServedConfirmation')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const sale = useConfirmation(
    PreSaleType.FirstComeFirstServed,
    FirstComeFirstServedConfirmationDocument,
    (data, application) => orderOf(data, application, t('totalPrice')),
  )
  const { preSaleId, page, isForbidden, detailPath } = sale
  const [openedAt] = useState(now)
  const order = page.data

  const { charge, busy } = useCharge(PurchaseFirstComeFirstServedDocument, {
    keyed: true,
    next: routes.FirstComeFirstServedComplete,
    cost: ({ inputs }) => ({ unit: 'yen', amount: inputs.price }),
    async recover({ inputs }, ask, sent) {
      const purchaseItemImmediately = await findOrder(ask, sent, inputs.price, inputs)
      return purchaseItemImmediately && { purchaseItemImmediately }
    },
    afterwards() {
      void removePreSaleApplication()
      if (!order) return
      const bought = boughtWith(order.inputs)
      void setStoredItem(lastPurchase, { preSaleId, bought, at: now() } satisfies Purchase)
      const checkout = checkoutOf(order, 'FirstComeFirstServedConfirmation')
      return analytics?.ecommerce({ transaction_id: generateRandomHashId(), currency: 'JPY', ...checkout })
    },
  })

  useLeaveWhen(sale.isUnfit && !busy, () => router.replace(detailPath))

  async function onSubmit() {
    if (!order || isChargeRunning('PurchaseFirstComeFirstServed', router.pathname)) return
    // Made in another window or before a step back. The stored choice can't tell: any other sale's page replaces it.
    const last = await getStoredJson<Purchase>(lastPurchase)
    const isSame = last.preSaleId === preSaleId && last.bought === boughtWith(order.inputs)
    if (isSame && (last.at ?? 0) > openedAt) {
      showMessage(t('choiceGone'), 'info')
      return router.replace(detailPath)
    }
    void analytics?.track('begin_checkout', {
      ...preSaleListOf(preSaleId),
      ...checkoutOf(order, order.chosen.unit?.id),
    })
    const result = await charge({ inputs: order.inputs }, ({ purchaseItemImmediately: placed }) =>
      router.replace(placed?.id ? completionOf(preSaleId, placed.id) : routes.StorePurchaseOrders),
    )
    if (!isChargeFailure(result)) return
    const { errorCode, metadataMessage } = serviceFailure(result.error)
    track('error_preSaleCheckout', { preSaleId, error: result.error.name, errorCode })
    await sale.tellFailure(result, metadataMessage)
  }

  return {
    state: { page, isForbidden, isGone: sale.isGone, detailPath, submitting: busy },
    actions: { onSubmit, onBack: () => router.goBack(detailPath) },
  }
})
