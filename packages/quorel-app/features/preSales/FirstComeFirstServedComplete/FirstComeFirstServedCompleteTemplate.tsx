import { CautionText } from 'quorel-ui'
import { PendingPurchaseItemStatus } from '#/api/enumerations/store'
import { ResultPage } from '#/components/layout/ResultPage'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { wayOf, waysToPay } from '#/components/payment/waysToPay'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { openLink } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useFirstComeFirstServedComplete } from './useFirstComeFirstServedComplete'

export function FirstComeFirstServedCompleteTemplate({
  state: { page, isShowUsageTicketNote },
  onOpenOrder,
}: ViewProps<typeof useFirstComeFirstServedComplete>) {
  const { t } = useTranslator('firstComeFirstServedComplete')
  const toOrder = { children: t('checkOwnedTicket'), onClick: onOpenOrder }
  const ticketNote = isShowUsageTicketNote && <CautionText type="info">{t('completeNote')}</CautionText>

  // Only the order tells whether it is still to be paid.
  if (!page.data)
    return (
      <ResultPage main={page.status !== 'loading' && toOrder}>
        <PageState of={page} placeholder={null}>
          {null}
        </PageState>
      </ResultPage>
    )

  const {
    id: pendingPurchaseId,
    status,
    voucherUrl,
    formattedExpiredAt,
  } = page.data.pendingPurchaseItem ?? {}
  if (!waysToPay[wayOf(page.data)].isPaidLater || status === PendingPurchaseItemStatus.Completed)
    return (
      <ResultPage
        title={t('title')}
        heading={t('completeMessage')}
        text={t('completeDescMessage')}
        main={toOrder}
        second={{ children: t('topPage'), href: routes.Top }}
      >
        {ticketNote}
      </ResultPage>
    )

  return (
    <ResultPage
      title={t('titleKonbini')}
      heading={t('completeMessageKonbini')}
      text={t('completeDescMessageKonbini')}
      main={
        voucherUrl ? { children: t('proceedPaymentProcedure'), onClick: () => openLink(voucherUrl) } : toOrder
      }
      second={
        !!pendingPurchaseId && {
          children: t('paymentStatus'),
          href: generatePath(routes.PaymentStatusDetail, { pendingPurchaseId }),
        }
      }
    >
      <PaymentDeadline>{t('paymentDeadline', { date: formattedExpiredAt ?? '' })}</PaymentDeadline>
      {ticketNote}
    </ResultPage>
  )
}
