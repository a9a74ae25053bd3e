import dayjs, { type ConfigType, type Dayjs, type OpUnitType, type QUnitType } from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import relativeTime from 'dayjs/plugin/relativeTime'
import 'dayjs/locale/ja'
import { now } from '#/shell/data/clock'
import { formatInJapan, fromJapan } from './japanTime'

dayjs.extend(localizedFormat)
dayjs.extend(relativeTime)

type Empty = null | undefined | ''

const dateTime = 'YYYY/MM/DD HH:mm'
const [minute, day] = [60_000, 86_400_000]

function format<T extends ConfigType>(date: T, pattern: string): string | Extract<T, Empty> {
  return isEmpty(date) ? date : dayjs(date).format(pattern)
}

const isEmpty = <T>(date: T): date is Extract<T, Empty> => date === undefined || date === null || date === ''

/** Dates show in the device's time zone, but for slots at a venue. */
export const DateFormatter = {
  formatRelative: (date: ConfigType) => dayjs(date).from(now()),

  format: <T extends ConfigType>(date: T) => format(date, dateTime),

  formatDate: <T extends ConfigType>(date: T, pattern = 'YYYY/MM/DD') => format(date, pattern),

  formatStartEndTime<T extends ConfigType>(date: T, minutes?: number | null) {
    if (isEmpty(date)) return date
    const start = dayjs(date).valueOf()
    if (!minutes) return formatInJapan(start, dateTime)
    const end = start + minutes * minute
    const isSame = (unit: string, time: number) => formatInJapan(start, unit) === formatInJapan(time, unit)
    const startPattern = isSame('YYYY', now()) ? 'MM/DD HH:mm' : dateTime
    const endPattern = isSame('YYYYMMDD', end) ? 'HH:mm' : isSame('YYYY', end) ? 'MM/DD HH:mm' : dateTime
    return `${formatInJapan(start, startPattern)}〜${formatInJapan(end, endPattern)}`
  },

  now: () => dayjs(now()).format(dateTime),

  nowUnixMilliseconds: now,

  toDate: (text: string) => dayjs(text).toDate(),

  /** "HH:mm:ss", with as many hours as there are. */
  durationDate(start: ConfigType, end: ConfigType) {
    const { hours, minutes, seconds } = splitSeconds(Math.max(0, dayjs(end).diff(start)) / 1000)
    return [hours, minutes, seconds].map(padTwoDigits).join(':')
  },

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
  isEmpty(value) ? null : dayjs(value).toDate()

/** The next draw of the resale, at Japan's noon. During that minute it is still to come. */
export function nextDraw() {
  const noon = fromJapan(formatInJapan(now(), 'YYYY/MM/DD 12:00')).getTime()
  return now() < noon + minute ? noon : noon + day
}

export const nextNoon = (pattern = dateTime) => dayjs(nextDraw()).format(pattern)

export const splitSeconds = (total: number) => ({
  hours: Math.floor(total / 3600),
  minutes: Math.floor((total % 3600) / 60),
  seconds: Math.floor(total % 60),
})

export const PostalCodeFormatter = {
  format: (code: string) => `〒${code.replace(/^(\d{3})(\d{4})$/, '$1-$2')}`,
}

type Address = {
  prefecture?: string | null
  city?: string | null
  line1?: string | null
  line2?: string | null
}

/** An address on one line. Run together, the city "神宮前4" and the house "5-6" would name another house. */
export function formatAddress({ prefecture, city, line1, line2 }: Address) {
  const gap = /[\p{Script=Latin}\p{Nd}]$/u.test(city ?? '') ? ' ' : ''
  return `${prefecture} ${city}${gap}${line1} ${line2 ?? ''}`
}

export const padTwoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')
