import { useQuery } from '@apollo/client/react'
import { ownedItemPath } from '#/components/items/itemPaths'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { type ApplicationAction, applicationView } from '#/components/preSales/applicationStatuses'
import { asOrdered, wonChoiceOf } from '#/components/preSales/appliedChoice'
import { useTranslator } from '#/i18n/useTranslator'
import { isPast, useMoments } from '#/shell/data/clock'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { askApplication } from '../lotteryStatus'
import {
  CancelPreSaleLotteryDocument,
  PreSaleLotteryApplicantDocument,
} from './LotteryApplicationDetail.generated'

export const useLotteryApplicationDetail = createPageHook(() => {
  const { t } = useTranslator('lotteryApplicationDetail')
  const { router } = useRouteNavigation()
  const confirm = useConfirm()
  const { preSaleId = '' } = router.query
  const query = useQuery(PreSaleLotteryApplicantDocument, { variables: { preSaleId } })
  const page = useLoaded(
    query,
    ({ preSaleLotteryApplicant: application }) => application && asOrdered(application),
  )
  const view = applicationView(page.data ?? {})
  const applicationEndedAt = page.data?.preSale?.lottery?.applicationEndedAt
  useMoments([applicationEndedAt])

  const { charge, busy } = useCharge(CancelPreSaleLotteryDocument, {
    keyed: false,
    next: routes.LotteryApplicationDetailCancelCompletion,
    recover: async (_, ask) => (await askApplication(ask, preSaleId))?.status === '60_canceled',
  })

  const cancel = async () =>
    settleCharge(
      await charge({ inputs: { preSaleId } }, () =>
        router.push(generatePath(routes.LotteryApplicationDetailCancelCompletion, { preSaleId })),
      ),
    )

  const won = page.data && wonChoiceOf(page.data)
  const actions: Record<ApplicationAction, () => unknown> = {
    cancel: () =>
      confirm({
        title: t('cancelModalTitle'),
        content: t('cancelModalDesc'),
        okText: t('cancelModalButton'),
        cancelText: t('cancelModalClose'),
        run: cancel,
      }),
    pay: () => router.push(generatePath(routes.LotteryApplicationDetailPaymentConfirmation, { preSaleId })),
    openTicket: () => won && router.push(ownedItemPath({ id: won.itemId, sku: { id: won.skuId } })),
  }

  return {
    state: {
      page,
      view,
      paymentSource: query.data?.paymentSource,
      isActionDisabled: view.action === 'cancel' && (busy || isPast(applicationEndedAt)),
    },
    actions: { onAction: () => void (view.action && actions[view.action]()) },
  }
})
