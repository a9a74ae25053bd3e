import { CautionText } from 'quorel-ui'
import { ResultPage } from '#/components/layout/ResultPage'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { isStillToPay } from '#/components/payment/waysToPay'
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

  if (!isStillToPay(page.data))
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

  const { id: pendingPurchaseId, voucherUrl, formattedExpiredAt } = page.data.pendingPurchaseItem ?? {}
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
