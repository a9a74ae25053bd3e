import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleResult } from '../ResaleResult'
import { SummaryCard } from '../SummaryCard'
import type { useResaleRaffleRepaymentCompletion } from './useResaleRaffleRepaymentCompletion'

const namespace = 'resaleRaffleRepaymentCompletion'

export function ResaleRaffleRepaymentCompletionTemplate({
  state: { entry, isCompleted },
}: ViewProps<typeof useResaleRaffleRepaymentCompletion>) {
  const { t } = useTranslator(namespace)
  return (
    <ResaleResult
      namespace={namespace}
      heading={t('purchaseCompleted')}
      text={t('purchaseCompletedDesc')}
      tab="purchased"
      isCompleted={isCompleted}
    >
      <SummaryCard
        namespace={namespace}
        of={entry}
        isCompleted={isCompleted}
        beforeDate={<ValueRow label={t('paymentInfo')}>{t('creditCard')}</ValueRow>}
      />
    </ResaleResult>
  )
}
