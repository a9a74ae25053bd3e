import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import { ButtonSkeleton, StepButtons, type StepButtonsProps } from '#/components/layout/StepButtons'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import {
  CustomerInfoViewSkeleton,
  PaymentInfoViewSkeleton,
  PurchaseDetailSectionSkeleton,
} from '#/components/orders/skeletons'
import { CardOnFile, type CardOnFileProps } from '#/components/payment/CardOnFile'
import { WayDetails } from '#/components/payment/WayDetails'
import type { WayToPay } from '#/components/payment/waysToPay'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { PreSaleHeading } from './PreSalePage'
import { TicketName } from './TicketName'
import { type Chosen, priceOf } from './tickets'

type Texts = { namespace: 'firstComeFirstServedConfirmation' | 'lotteryConfirmation' }

export function ChoiceFacts({
  namespace,
  chosen,
  ticketLabel,
}: Texts & { chosen: Chosen; ticketLabel: string }) {
  const { t } = useTranslator(namespace)
  return (
    <Facts>
      <Fact label={ticketLabel}>
        <TicketName {...chosen} />
      </Fact>
      <Fact label={t('ticketDetail')}>{chosen.ticket.metadata?.ticket?.description}</Fact>
      <Fact label={t('price')}>{t('pricePerSheet', { price: formatAmount(priceOf(chosen).price) })}</Fact>
      <Fact label={t('quantity')}>
        {chosen.count}
        {t('sheet')}
      </Fact>
    </Facts>
  )
}

/** Without the main button where the service no longer has what it would buy. */
export function ConfirmationButtons({ isGone, main, second }: StepButtonsProps & { isGone: boolean }) {
  const { t } = useTranslator()
  return (
    <>
      {isGone && (
        <Typography role="alert" color="error" align="center">
          {t('noLongerOffered')}
        </Typography>
      )}
      <StepButtons main={!isGone && main} second={second} />
    </>
  )
}

export function PaymentFacts({
  namespace,
  way,
  card,
}: Texts & { way: WayToPay; card: CardOnFileProps['card'] }) {
  const { t } = useTranslator(namespace)
  return (
    <OrderSection title={t('paymentInfo')}>
      {way === 'credit_card' ? (
        <CardOnFile namespace={namespace} card={card} />
      ) : (
        <Stack sx={{ gap: 1 }}>
          <WayDetails namespace={namespace} way={way} />
        </Stack>
      )}
    </OrderSection>
  )
}

export const ConfirmationSkeleton = () => (
  <OrderSections>
    <PreSaleHeading>
      <SkeletonText width="50%" />
    </PreSaleHeading>
    <CustomerInfoViewSkeleton />
    <CustomerInfoViewSkeleton />
    <PaymentInfoViewSkeleton />
    <PurchaseDetailSectionSkeleton />
    <ButtonSkeleton />
  </OrderSections>
)
