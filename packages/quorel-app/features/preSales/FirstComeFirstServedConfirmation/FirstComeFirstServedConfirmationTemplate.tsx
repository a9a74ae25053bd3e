import { BillFacts } from '#/components/billing/BillFacts'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ChoiceFacts, ConfirmationButtons, ConfirmationSkeleton, PaymentFacts } from '../confirmationSections'
import { PreSaleHeading, PreSalePage } from '../PreSalePage'
import type { useFirstComeFirstServedConfirmation } from './useFirstComeFirstServedConfirmation'

const namespace = 'firstComeFirstServedConfirmation'

export function FirstComeFirstServedConfirmationTemplate({
  state: { page, isForbidden, isGone, detailPath, submitting },
  onSubmit,
  onBack,
}: ViewProps<typeof useFirstComeFirstServedConfirmation>) {
  const { t } = useTranslator(namespace)
  return (
    <PreSalePage
      title={t('title')}
      defaultBackPage={detailPath}
      isForbidden={isForbidden}
      of={page}
      placeholder={<ConfirmationSkeleton />}
    >
      {({ preSale: { title, firstComeFirstServed: period }, chosen, way, card, bill }) => (
        <OrderSections>
          <PreSaleHeading>{t('confirmPurchaseDetail')}</PreSaleHeading>
          <OrderSection title={t('information')}>
            <Facts>
              <Fact label={t('preSale')}>{title}</Fact>
              <Fact label={t('purchasableDate')}>
                {period?.formattedPurchasableStartedAt} 〜 {period?.formattedPurchasableEndedAt}
              </Fact>
            </Facts>
          </OrderSection>
          <OrderSection title={t('purchaseInfo')}>
            <ChoiceFacts namespace={namespace} chosen={chosen} ticketLabel={t('selectionTicket')} />
          </OrderSection>
          <PaymentFacts namespace={namespace} way={way} card={card} />
          <OrderSection title={t('totalPaymentAmount')}>
            <BillFacts bill={bill} totalLabel={t('total')} />
          </OrderSection>
          <ConfirmationButtons
            isGone={isGone}
            main={{ children: t('buy'), loading: submitting, onClick: onSubmit }}
            second={{ children: t('back'), onClick: onBack }}
          />
        </OrderSections>
      )}
    </PreSalePage>
  )
}
