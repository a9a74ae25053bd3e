import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { PreSaleLotteryConfirmationFragment } from '#/api/fragments/pre-sales.generated'
import { BillFacts } from '#/components/billing/BillFacts'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { waysToPay } from '#/components/payment/waysToPay'
import { PriorityChip } from '#/components/preSales/PriorityChip'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ChoiceFacts, ConfirmationButtons, ConfirmationSkeleton, PaymentFacts } from '../confirmationSections'
import { PreSaleHeading, PreSalePage } from '../PreSalePage'
import type { useLotteryConfirmation } from './useLotteryConfirmation'

const namespace = 'lotteryConfirmation'

export function LotteryConfirmationTemplate({
  state: { page, isForbidden, isGone, detailPath, submitting },
  onSubmit,
  onBack,
}: ViewProps<typeof useLotteryConfirmation>) {
  const { t } = useTranslator(namespace)
  return (
    <PreSalePage
      title={t('title')}
      defaultBackPage={detailPath}
      isForbidden={isForbidden}
      of={page}
      placeholder={<ConfirmationSkeleton />}
    >
      {({ preSale, wishes, way, card }) => (
        <OrderSections>
          <PreSaleHeading>{t('confirmApplicationDetail')}</PreSaleHeading>
          <LotteryConfirmationPreSaleSection {...preSale} />
          <ByWish title={t('lotteryInformation')} wishes={wishes}>
            {(wish) => <ChoiceFacts namespace={namespace} chosen={wish} ticketLabel={t('ticketName')} />}
          </ByWish>
          <PaymentFacts namespace={namespace} way={way} card={card} />
          <ByWish title={t('totalPaymentAmount')} wishes={wishes}>
            {({ bill }) => <BillFacts bill={bill} totalLabel={t('total')} />}
          </ByWish>
          <Typography variant="body2" align="center" sx={{ whiteSpace: 'pre-line' }}>
            {t(waysToPay[way].isPaidLater ? 'noteByKonbini' : 'note')}
          </Typography>
          <ConfirmationButtons
            isGone={isGone}
            main={{ children: t('submit'), loading: submitting, onClick: onSubmit }}
            second={{ children: t('back'), onClick: onBack }}
          />
        </OrderSections>
      )}
    </PreSalePage>
  )
}

function LotteryConfirmationPreSaleSection({ title, lottery }: PreSaleLotteryConfirmationFragment) {
  const { t } = useTranslator(namespace)
  return (
    <OrderSection title={t('information')}>
      <Facts>
        <Fact label={t('preSale')}>{title}</Fact>
        <Fact label={t('applicationDate')}>
          {lottery?.formattedApplicationStartedAt} 〜{lottery?.formattedApplicationEndedAt}
        </Fact>
        {lottery?.formattedResultNoticedAt && (
          <Fact label={t('resultNoticeDate')}>{lottery.formattedResultNoticedAt}</Fact>
        )}
        <Fact label={t('purchasableDate')}>
          {lottery?.formattedPurchasableStartedAt} 〜 {lottery?.formattedPurchasableEndedAt}
        </Fact>
      </Facts>
    </OrderSection>
  )
}

interface ByWishProps<Wish> {
  title: string
  wishes: readonly Wish[]
  children: (wish: Wish) => ReactNode
}

/** A section with one block a wish. A single wish has no rank. */
function ByWish<Wish>({ title, wishes, children }: ByWishProps<Wish>) {
  const { t } = useTranslator(namespace)
  return (
    <OrderSection title={title}>
      <Stack sx={{ gap: 8 }}>
        {wishes.map((wish, index) => (
          <Stack key={index} sx={{ gap: 3 }}>
            {wishes.length > 1 && <PriorityChip>{t('preference', { index: index + 1 })}</PriorityChip>}
            {children(wish)}
          </Stack>
        ))}
      </Stack>
    </OrderSection>
  )
}
