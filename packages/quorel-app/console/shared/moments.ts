import { formatInJapan, fromJapan } from '#/i18n/japanTime'

/** The service's number, a picker's text, or the date that the rules make of either. */
export type Moment = number | string | Date | null

export const toInstant = (moment?: Moment) => (moment ? new Date(moment).toISOString() : null)

/** What the clocks in Japan show, as a text. */
export type JapaneseTime = string | null

// To the millisecond: what isn't touched stays as it is.
export const toJapaneseTime = (time?: number | null): JapaneseTime =>
  formatInJapan(time, 'YYYY-MM-DDTHH:mm:ss.SSS') ?? null

export const fromJapaneseTime = (time?: JapaneseTime) => (time ? fromJapan(time).toISOString() : null)
