import type { DeepPartial } from '@apollo/client/utilities'
import dayjs, { type Dayjs } from 'dayjs'
import { dayInJapan } from '#/i18n/japanTime'
import type * as Types from '#/schema/types.generated'

type Time = number | null | undefined
type Event = DeepPartial<Types.Event>

const day = 'YYYY/MM/DD'
const isPresent = (time: Time): time is number => time !== null && time !== undefined

/** Writes the open days between start and end as ranges, cut by the closed days; either side may be open. */
export function formatDateRanges(
  start: Time,
  end: Time,
  closedDays: readonly Time[],
  templates: { start: string; end: string; closed: string },
) {
  const first = isPresent(start) ? dayInJapan(start) : undefined
  const last = isPresent(end) ? dayInJapan(end) : undefined
  if (!first && !last) return ''
  if (first && last?.isSame(first, 'day')) return first.format(templates.start)

  const ranges: [Dayjs | undefined, Dayjs | undefined][] = []
  const add = (from?: Dayjs, to?: Dayjs) => {
    if (!from || !to || !from.isAfter(to, 'day')) ranges.push([from, to])
  }
  let from = first
  for (const time of closedDays.filter(isPresent).sort((a, b) => a - b)) {
    const closed = dayInJapan(time)
    if (first?.isAfter(closed, 'day') || last?.isBefore(closed, 'day')) continue
    add(from, closed.subtract(1, 'day'))
    from = closed.add(1, 'day')
  }
  add(from, last)

  return ranges
    .map(([left, right], index) => {
      const leftText = left?.format(index ? templates.closed : templates.start) ?? ''
      if (left && right?.isSame(left, 'day')) return leftText
      const isLast = index === ranges.length - 1
      const rightTemplate = !left && isLast ? templates.start : isLast ? templates.end : templates.closed
      return `${leftText}〜${right?.format(rightTemplate) ?? ''}`
    })
    .join('・')
}

const timesOf = ({ startedAt, endedAt, closeDate }: Event) =>
  [startedAt, ...(closeDate ?? []), endedAt].filter(isPresent)

/** Whether the event, its closed days included, reaches into another month or year. */
function reach(event: Event) {
  const times = timesOf(event)
  const [earliest, latest] = [dayInJapan(Math.min(...times)), dayInJapan(Math.max(...times))]
  return { months: earliest.month() !== latest.month(), years: earliest.year() !== latest.year() }
}

export function dateRange(event: Event) {
  const { months, years } = reach(event)
  // A line may end before a wide bracket, but not before a narrow one.
  const weekday = dayjs.locale() === 'ja' ? '（ddd）' : '(ddd)'
  const short = (months || years ? 'MM/DD' : 'DD') + weekday
  return formatDateRanges(event.startedAt, event.endedAt, event.closeDate ?? [], {
    start: day + weekday,
    end: years ? day + weekday : short,
    closed: short,
  })
}

export function aboutDateRange(event: Event, now: number) {
  const { startedAt, endedAt, closeDate } = event
  const { months, years } = reach(event)
  const isOtherYear = (time: Time) => isPresent(time) && !dayInJapan(time).isSame(dayInJapan(now), 'year')
  const templates = { start: 'MM/DD', end: months ? 'MM/DD' : 'DD', closed: 'MM/DD' }
  if (years) Object.assign(templates, { start: day, end: day })
  if (isOtherYear(startedAt)) Object.assign(templates, { start: day, end: 'MM/DD' })
  if (!isPresent(startedAt) && isOtherYear(endedAt)) Object.assign(templates, { start: 'MM/DD', end: day })
  return formatDateRanges(startedAt, endedAt, closeDate ?? [], templates)
}

/** Every open day of the event. */
export function dateArray({ startedAt, endedAt, closeDate }: Event) {
  if (!isPresent(startedAt) || !isPresent(endedAt)) return []
  const closed = new Set(closeDate?.map((time) => dayInJapan(time).format(day)))
  const days: string[] = []
  for (let date = dayInJapan(startedAt); !date.isAfter(dayInJapan(endedAt), 'day'); date = date.add(1, 'day'))
    days.push(date.format(day))
  return days.filter((date) => !closed.has(date))
}
