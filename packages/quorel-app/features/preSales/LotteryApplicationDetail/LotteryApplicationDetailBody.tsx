import Typography from '@mui/material/Typography'
import { ItemType } from '#/api/enumerations/items'
import type { PreSaleLotteryApplicantDetailFragment } from '#/api/fragments/pre-sales.generated'
import { CardOnFile, type CardOnFileProps } from '#/components/payment/CardOnFile'
import type { ApplicationView } from '#/components/preSales/applicationStatuses'
import { LotteryApplicationChoiceRow } from '#/components/preSales/LotteryApplicationChoiceRow'
import { LotteryApplicationChoiceTotal } from '#/components/preSales/LotteryApplicationChoiceTotal'
import { Fact, Facts } from '#/components/sections/Facts'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { TitledBlock } from '../TitledBlock'

const namespace = 'lotteryApplicationDetail'

const times = (...moments: (number | null | undefined)[]) =>
  moments.map((moment) => DateFormatter.format(moment)).join(' 〜 ')

interface Props {
  application: PreSaleLotteryApplicantDetailFragment
  view: ApplicationView
  card: CardOnFileProps['card']
}

export function LotteryApplicationDetailBody({ application, view, card }: Props) {
  const { t } = useTranslator(namespace)
  const { preSale, status, winChoiceNumber, resultNoticedAt, appliedAt } = application
  const lottery = preSale?.lottery
  const wishes = (application.choiceItemDetails ?? []).map((choiceItemDetail, index, all) => ({
    index,
    choiceLength: all.length,
    choiceItemDetail,
    winChoiceNumber,
  }))
  return (
    <>
      <TitledBlock title={t('ticketInfo')}>
        <Facts>
          <Typography variant="subtitle1" component="p" sx={{ overflowWrap: 'anywhere' }}>
            {preSale?.title}
          </Typography>
          <Fact label={t('applicationDate')}>
            {times(lottery?.applicationStartedAt, lottery?.applicationEndedAt)}
          </Fact>
          <Fact label={t('resultNoticeDate')}>{times(resultNoticedAt)}</Fact>
          <Fact label={t('purchasableDate')}>
            {times(lottery?.purchasableStartedAt, lottery?.purchasableEndedAt)}
          </Fact>
          <Fact label={t('applicatedAt')}>{times(appliedAt)}</Fact>
        </Facts>
      </TitledBlock>
      <TitledBlock title={t('applicationInfo')}>
        {wishes.map((wish) => (
          <LotteryApplicationChoiceRow
            key={wish.index}
            {...wish}
            applicantStatus={status}
            eventTitle={preSale?.event?.title}
          />
        ))}
      </TitledBlock>
      {view.hasCard && (
        <TitledBlock title={t('paymentInfo')}>
          <CardOnFile bare namespace={namespace} card={card} />
        </TitledBlock>
      )}
      {view.hasTotals && (
        <TitledBlock title={t('totalPriceHead')}>
          {wishes.map((wish) => (
            <LotteryApplicationChoiceTotal key={wish.index} {...wish} />
          ))}
        </TitledBlock>
      )}
      {preSale?.items?.some(({ type }) => type === ItemType.Ticket) && (
        <Typography variant="caption" color="textSecondary" sx={{ mb: 7 }}>
          {t('usageTicketNote')}
        </Typography>
      )}
    </>
  )
}
