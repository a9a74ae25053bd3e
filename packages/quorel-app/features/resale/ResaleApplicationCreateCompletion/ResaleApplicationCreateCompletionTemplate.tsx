import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleResult } from '../ResaleResult'
import { SummaryCard } from '../SummaryCard'
import type { useResaleApplicationCreateCompletion } from './useResaleApplicationCreateCompletion'

const namespace = 'resaleApplicationCreateCompletion'

export function ResaleApplicationCreateCompletionTemplate({
  state: { entry, isCompleted, raffledAtNext },
}: ViewProps<typeof useResaleApplicationCreateCompletion>) {
  const { t } = useTranslator(namespace)
  return (
    <ResaleResult
      namespace={namespace}
      heading={t('message')}
      text={t('content')}
      tab="raffle"
      isCompleted={isCompleted}
    >
      <SummaryCard
        namespace={namespace}
        of={entry}
        isCompleted={isCompleted}
        afterDate={<ValueRow label={t('nextLotteryDate')}>{raffledAtNext}</ValueRow>}
      />
    </ResaleResult>
  )
}
