import Stack from '@mui/material/Stack'
import { StatusPill } from '#/components/chips/StatusPill'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { wishStatus } from './applicationStatuses'
import { type NamedChoice, unitPriceOf } from './appliedChoice'
import { PriorityChip } from './PriorityChip'

export interface AppliedChoiceProps {
  /** From 0, while `winChoiceNumber` counts from 1. */
  index: number
  choiceLength?: number
  choiceItemDetail: NamedChoice
  winChoiceNumber?: number | null
}

interface Props extends AppliedChoiceProps {
  applicantStatus?: string | null
  hidePrice?: boolean
  eventTitle?: string | null
}

export function LotteryApplicationChoiceRow({
  index,
  choiceLength = 1,
  choiceItemDetail: choice,
  winChoiceNumber,
  applicantStatus,
  hidePrice,
  eventTitle,
}: Props) {
  const { t } = useTranslator('lotteryApplicationDetail')
  if (!choice.item) return null
  const { status, tone } = wishStatus(applicantStatus, winChoiceNumber === index + 1)
  return (
    <Stack sx={{ gap: 3 }}>
      <Stack direction="row" sx={{ gap: 2 }}>
        {choiceLength > 1 && <PriorityChip>{t('choicePriority', { number: index + 1 })}</PriorityChip>}
        <StatusPill tone={tone}>{t(status)}</StatusPill>
      </Stack>
      <Facts>
        <Fact label={t('ticketTitle')}>
          <div>{choice.item.title}</div>
          {choice.skuUnit?.unitName}
        </Fact>
        {eventTitle && <Fact label={t('eventTitle')}>{eventTitle}</Fact>}
        {!hidePrice && (
          <Fact label={t('price')}>{t('priceValue', { price: formatAmount(unitPriceOf(choice)) })}</Fact>
        )}
        <Fact label={t('applicationNumber')}>
          {t('applicationNumberValue', { count: choice.count ?? 0 })}
        </Fact>
      </Facts>
    </Stack>
  )
}
