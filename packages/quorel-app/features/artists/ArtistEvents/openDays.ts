import dayjs from 'dayjs'
import type { MonthlyEventsByArtistFragment } from '#/api/fragments/events.generated'
import { formatInJapan } from '#/i18n/japanTime'

type OpenDays = Pick<MonthlyEventsByArtistFragment, 'startedAt' | 'endedAt' | 'closeDate'>

/** The days of a month ("YYYYMM") on which something is open at its venue, as "YYYY/MM/DD". */
export function listOpenDaysOfMonth({ startedAt, endedAt, closeDate }: OpenDays, month: string) {
  const prefix = `${month.slice(0, 4)}/${month.slice(4)}`
  const [first, last] = [formatInJapan(startedAt) ?? '', formatInJapan(endedAt) ?? '9']
  const closed = closeDate?.map((time) => formatInJapan(time))
  return Array.from(
    { length: dayjs(`${prefix}/01`).daysInMonth() },
    (_, index) => `${prefix}/${String(index + 1).padStart(2, '0')}`,
  ).filter((day) => first <= day && day <= last && !closed?.includes(day))
}
