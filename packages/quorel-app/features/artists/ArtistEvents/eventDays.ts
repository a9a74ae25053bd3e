import dayjs from 'dayjs'
import type { MonthlyEventsByArtistFragment } from '#/api/fragments/events.generated'
import { listOpenDaysOfMonth } from './openDays'

// A day is "YYYY/MM/DD" and a month "YYYYMM": both sort as texts.
export const dayPattern = 'YYYY/MM/DD'

export const firstDayOf = (month: string) => dayjs(`${month.slice(0, 4)}-${month.slice(4)}-01`)

export const addMonths = (month: string, count: number) =>
  firstDayOf(month).add(count, 'month').format('YYYYMM')

/** Each day of the month on which something is open, with its events in the order of their starts. */
export function groupByDay(events: readonly MonthlyEventsByArtistFragment[], month: string) {
  const days = new Map<string, MonthlyEventsByArtistFragment[]>()
  for (const event of events.toSorted((one, other) => (one.startedAt ?? 0) - (other.startedAt ?? 0)))
    for (const date of listOpenDaysOfMonth(event, month)) days.set(date, [...(days.get(date) ?? []), event])
  return [...days.keys()].sort().map((date) => ({ date, events: days.get(date)! }))
}

export const firstDayToShow = (dates: readonly string[], today: string) =>
  dates.find((date) => date >= today) ?? dates[0]

/** How far a row has gone under the bar when it counts as the top one. */
export const rowInset = 16

/** `offsets` are the rows' distances from the first. Above that one there is no day. */
export const dayAtScroll = (dates: readonly string[], offsets: readonly number[], scrollY: number) =>
  dates[offsets.findLastIndex((offset) => offset <= Math.ceil(scrollY) - rowInset)]
