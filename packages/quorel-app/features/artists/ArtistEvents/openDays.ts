import dayjs, { type Dayjs } from 'dayjs'

type Day = string | number | Date | Dayjs

type OpenDays = { startedAt?: Day | null; endedAt?: Day | null; closeDate?: readonly Day[] | null }

/** The days of a month ("YYYYMM") on which something is open, as "YYYY/MM/DD". */
export function listOpenDaysOfMonth({ startedAt, endedAt, closeDate }: OpenDays, month: string) {
  const first = dayjs(`${month.slice(0, 4)}-${month.slice(4)}-01`)
  return Array.from({ length: first.daysInMonth() }, (_, index) => first.add(index, 'day'))
    .filter(
      (day) =>
        !(startedAt && day.isBefore(startedAt, 'day')) &&
        !(endedAt && day.isAfter(endedAt, 'day')) &&
        !closeDate?.some((closed) => day.isSame(closed, 'day')),
    )
    .map((day) => day.format('YYYY/MM/DD'))
}
