import dayjs, { type ConfigType, type Dayjs, type OpUnitType, type QUnitType } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import duration from 'dayjs/plugin/duration'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import relativeTime from 'dayjs/plugin/relativeTime'
import 'dayjs/locale/ja'
import { now } from '#/shell/data/clock'

dayjs.extend(customParseFormat)
dayjs.extend(duration)
dayjs.extend(localizedFormat)
dayjs.extend(relativeTime)

type Empty = null | undefined | ''

const dateTime = 'YYYY/MM/DD HH:mm'

function format<T extends ConfigType>(date: T, pattern: string): string | Extract<T, Empty> {
  return isEmpty(date) ? date : dayjs(date).format(pattern)
}

const isEmpty = <T>(date: T): date is Extract<T, Empty> => date === undefined || date === null || date === ''

/** Dates show in the device's time zone. */
export const DateFormatter = {
  formatRelative: (date: ConfigType) => dayjs(date).from(now()),

  format: <T extends ConfigType>(date: T) => format(date, dateTime),

  formatDate: <T extends ConfigType>(date: T, pattern = 'YYYY/MM/DD') => format(date, pattern),

  formatStartEndTime<T extends ConfigType>(date: T, minutes?: number | null) {
    if (isEmpty(date) || !minutes) return format(date, dateTime)
    const start = dayjs(date)
    const end = start.add(minutes, 'minute')
    const startPattern = start.isSame(now(), 'year') ? 'MM/DD HH:mm' : dateTime
    const endPattern = end.isSame(start, 'day')
      ? 'HH:mm'
      : end.isSame(start, 'year')
        ? 'MM/DD HH:mm'
        : dateTime
    return `${start.format(startPattern)}〜${end.format(endPattern)}`
  },

  now: () => dayjs(now()).format(dateTime),

  nowUnixMilliseconds: now,

  toDate: (text: string) => dayjs(text, dateTime).toDate(),

  durationDate: (start: ConfigType, end: ConfigType) => dayjs.duration(dayjs(end).diff(start)),

  diff: <T extends ConfigType>(date: T, unit: QUnitType | OpUnitType, float = false) =>
    isEmpty(date) ? date : dayjs(now()).diff(date, unit, float),

  isBetween(start: ConfigType, end: ConfigType, moment: ConfigType = now()) {
    if (isEmpty(start) || isEmpty(end)) return false
    const time = dayjs(moment).valueOf()
    return dayjs(start).valueOf() <= time && time < dayjs(end).valueOf()
  },

  isGt: (date: ConfigType, other: ConfigType = now()) =>
    !isEmpty(date) && dayjs(date).valueOf() > dayjs(other).valueOf(),

  isLt: (date: ConfigType, other: ConfigType = now()) =>
    !isEmpty(date) && dayjs(date).valueOf() < dayjs(other).valueOf(),
}

export function setDateLocale(language: string) {
  dayjs.locale(language)
}

export const parseDateTime = (value: string | Dayjs | Date | null | undefined) =>
  isEmpty(value) ? null : dayjs(value, dateTime, 'ja').toDate()

export function nextNoon(pattern = dateTime) {
  const now = dayjs()
  const noon = now.startOf('day').hour(12)
  return (now.isAfter(noon, 'minute') ? noon.add(1, 'day') : noon).format(pattern)
}

export const splitSeconds = (total: number) => ({
  hours: Math.floor(total / 3600),
  minutes: Math.floor((total % 3600) / 60),
  seconds: Math.floor(total % 60),
})

export const PostalCodeFormatter = {
  format: (code: string) => `〒${code.replace(/^(\d{3})(\d{4})$/, '$1-$2')}`,
}

export const padTwoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')
