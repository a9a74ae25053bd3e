import Stack from '@mui/material/Stack'
import { BillFacts } from '#/components/billing/BillFacts'
import { useTranslator } from '#/i18n/useTranslator'
import { appliedChoiceBill } from './appliedChoice'
import type { AppliedChoiceProps } from './LotteryApplicationChoiceRow'
import { PriorityChip } from './PriorityChip'

/** Once a wish has won, the totals of the others go. */
export function LotteryApplicationChoiceTotal({
  index,
  choiceLength = 1,
  choiceItemDetail,
  winChoiceNumber,
}: AppliedChoiceProps) {
  const { t } = useTranslator('lotteryApplicationDetail')
  if (winChoiceNumber && winChoiceNumber !== index + 1) return null
  return (
    <Stack sx={{ gap: 3 }}>
      {choiceLength > 1 && <PriorityChip>{t('choicePriority', { number: index + 1 })}</PriorityChip>}
      <BillFacts
        bill={appliedChoiceBill(choiceItemDetail, t('totalPrice'))}
        totalLabel={t('total')}
        yenSign="¥"
      />
    </Stack>
  )
}
