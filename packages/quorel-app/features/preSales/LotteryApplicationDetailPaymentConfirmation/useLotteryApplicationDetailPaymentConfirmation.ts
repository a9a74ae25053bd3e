import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { applicationView } from '#/components/preSales/applicationStatuses'
import { appliedChoiceBill, wonChoiceOf } from '#/components/preSales/appliedChoice'
import { useTranslator } from '#/i18n/useTranslator'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure, showChargeFailure, withdrawChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { askApplication } from '../lotteryStatus'
import {
  type LotteryApplicationDetailPaymentPaymentConfirmationQuery as Answer,
  LotteryApplicationDetailPaymentPaymentConfirmationDocument as PaymentDocument,
  PayPreSaleLotteryDocument,
} from './LotteryApplicationDetailPaymentConfirmation.generated'

export const useLotteryApplicationDetailPaymentConfirmation = createPageHook(() => {
  const { t } = useTranslator('lotteryApplicationDetailPaymentConfirmation')
  const { router } = useRouteNavigation()
  const { preSaleId = '' } = router.query
  const query = useQuery(PaymentDocument, { variables: { preSaleId }, ...freshlyAsked })
  const read = ({ preSaleLotteryApplicant: application, paymentSource }: Answer) => {
    if (!application) return null
    const won = wonChoiceOf(application)
    const isPayable = !!won && applicationView(application).action === 'pay'
    return { bill: appliedChoiceBill(won, t('ticketPrice')), isPayable, paymentSource }
  }
  const page = useLoaded(query, read)
  const detailPath = generatePath(routes.LotteryApplicationDetail, { preSaleId })

  const isPaid = async (ask: Ask) => (await askApplication(ask, preSaleId))?.status === '11_win_paid'

  const { charge, busy } = useCharge(PayPreSaleLotteryDocument, {
    keyed: true,
    next: routes.LotteryApplicationDetail,
    elsewhere: () => ({ path: detailPath }),
    async prepare(_, ask) {
      const now = read(await ask(PaymentDocument, { preSaleId }))
      if (now && now.bill.total !== page.data?.bill.total) throw new PriceChange()
    },
    cost: () => ({ unit: 'yen', amount: page.data?.bill.total ?? 0 }),
    recover: (_, ask) => isPaid(ask),
  })

  async function onPurchase() {
    const result = await charge({ inputs: { preSaleId } }, () => router.replace(detailPath))
    if (!isChargeFailure(result)) return
    // A refusal that waits for an answer would come over the next press, or over its success.
    const isRefused = result.outcome === 'refused'
    if (isRefused) showChargeFailure(result)
    // Its own page says that it is paid, also in another window or with an answer that was lost.
    const isDone = await isPaid(askerOf(query.client)).catch(() => false)
    if (isDone && router.isHere()) {
      withdrawChargeFailure(result)
      router.replace(detailPath)
    } else if (!isRefused) showChargeFailure(result)
  }

  return {
    state: { page, detailPath, submitting: busy },
    actions: {
      onPurchase,
      onBack: () => router.goBack(detailPath),
      onRegister: () => router.push(routes.PaymentMethodSetting, { goBackPath: router.pathname }),
    },
  }
})
