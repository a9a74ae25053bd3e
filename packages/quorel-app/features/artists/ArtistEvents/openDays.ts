import dayjs from 'dayjs'
import { formatInJapan } from '#/i18n/japanTime'

type Time = number | null
type OpenDays = { startedAt?: Time; endedAt?: Time; closeDate?: readonly number[] | null }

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
