import { useApolloClient } from '@apollo/client/react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { PaymentMethod } from '#/api/enumerations/store'
import { createPageHook } from '#/components/page'
import { missingToPay, waysToPay } from '#/components/payment/waysToPay'
import { isApplied } from '#/components/preSales/applicationStatuses'
import { useTranslator } from '#/i18n/useTranslator'
import { isChargeRunning } from '#/shell/data/charges'
import { PriceChange } from '#/shell/data/priceChange'
import { askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { type PreSaleApplicationInput, removePreSaleApplication } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { choicesOf } from '../application'
import { choiceBill } from '../fees'
import { askApplication } from '../lotteryStatus'
import { findChosen, toChoice } from '../tickets'
import { useConfirmation } from '../useConfirmation'
import {
  ApplyPreSaleLotteryDocument,
  LotteryConfirmationDocument,
  type LotteryConfirmationQuery,
} from './LotteryConfirmation.generated'

/** The application as it is shown and sent; nothing when a wish's ticket has left the sale. */
function entryOf(
  { preSale, ...payer }: LotteryConfirmationQuery,
  application: PreSaleApplicationInput,
  priceLabel: string,
) {
  const { preSaleId, paymentMethod = PaymentMethod.CreditCard, fullName } = application
  const choices = choicesOf(application)
  const wishes = choices.flatMap((choice) => {
    const chosen = findChosen(choice, preSale?.items)
    return chosen?.count ? { ...chosen, bill: choiceBill(chosen, paymentMethod, priceLabel) } : []
  })
  if (!preSale || !wishes.length || wishes.length < choices.length) return undefined
  if (missingToPay(paymentMethod, payer, fullName).length) return undefined
  const inputs = {
    preSaleId,
    choices: wishes.map(({ ticket, unit }) => (unit ?? ticket).id),
    purchaseCountChoices: wishes.map(({ count }) => count),
    paymentMethod,
    ...(waysToPay[paymentMethod].asksName && { fullName }),
  }
  return { preSale, card: payer.paymentSource, wishes, way: paymentMethod, inputs }
}

const wishesOf = (application?: { choices?: unknown; purchaseCountChoices?: unknown } | null) =>
  JSON.stringify([application?.choices, application?.purchaseCountChoices])

export const useLotteryConfirmation = createPageHook(() => {
  const { t } = useTranslator('lotteryConfirmation')
  const { router } = useRouteNavigation()
  const track = useTrackWithKey()
  const ask = askerOf(useApolloClient())
  const sale = useConfirmation(PreSaleType.Lottery, LotteryConfirmationDocument, (data, application) =>
    entryOf(data, application, t('totalPrice')),
  )
  const { preSaleId, access, page, isForbidden, detailPath } = sale
  const completionPath = generatePath(routes.LotteryCompletion, { preSaleId })

  const { charge, busy } = useCharge(ApplyPreSaleLotteryDocument, {
    keyed: false,
    next: routes.LotteryCompletion,
    history: routes.LotteryApplications,
    // A win is paid without another question.
    async prepare(_, ask) {
      const link = { clientId: access?.clientId, token: access?.token }
      const { preSale } = await ask(LotteryConfirmationDocument, { id: preSaleId, ...link })
      const isSame = page.data?.wishes.every((wish) => {
        const now = findChosen(toChoice(wish), preSale?.items)
        return !now || choiceBill(now, page.data.way, '').total === wish.bill.total
      })
      if (!isSame) throw new PriceChange()
    },
    async recover({ inputs }, ask) {
      const made = await askApplication(ask, preSaleId)
      // Another device may have applied for other tickets.
      return isApplied(made) && wishesOf(made) === wishesOf(inputs)
    },
    elsewhere: () => ({ text: t('lotteryCompletion:applicationCompleted') }),
    afterwards: () => removePreSaleApplication(),
  })
  useLeaveWhen(sale.isUnfit && !busy, () => router.replace(detailPath))

  async function onSubmit() {
    if (!page.data || isChargeRunning('ApplyPreSaleLottery', router.pathname)) return
    const { inputs, way } = page.data
    const paymentMethod = waysToPay[way].analytics
    track('click_preSaleLotteryApply', { preSaleId, choiceCount: inputs.choices.length, paymentMethod })
    const link = access?.preSaleId === preSaleId && { clientId: access.clientId, token: access.token }
    const result = await charge({ inputs, ...link }, () => router.replace(completionPath))
    if (!isChargeFailure(result)) return
    await sale.tellFailure(result)
    if (result.outcome !== 'refused') return
    // Whoever has applied elsewhere can only be refused again: the sale's page leads to that application.
    const isMade = await askApplication(ask, preSaleId).then(isApplied, () => false)
    if (isMade && router.isHere()) router.replace(detailPath)
  }

  return {
    state: { page, isForbidden, isGone: sale.isGone, detailPath, submitting: busy },
    actions: { onSubmit, onBack: () => router.goBack(detailPath) },
  }
})
