import dayjs from 'dayjs'
import { useState } from 'react'
import { DateFormatter } from '#/i18n/formats'
import { now } from '#/shell/data/clock'
import { useVisitState } from '#/shell/navigation/useVisitState'

const periodTypes = ['monthly', 'yearly'] as const

const monthSoFar = () =>
  [dayjs(now()).startOf('month'), now()].map((day) => DateFormatter.formatDate(day, 'll')).join('〜')

/** The two tabs of a ranking; `period` is the text of the days that the first one counts. */
export function useRankingPeriod() {
  const [selected, onChangePeriod] = useVisitState('period', 0)
  const [period] = useState(monthSoFar)
  return { selected, periodType: periodTypes[selected]!, period, onChangePeriod }
}
