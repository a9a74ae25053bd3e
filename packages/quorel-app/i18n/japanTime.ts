import dayjs, { type ConfigType, type Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

// Japan keeps no summer time, and the library's own conversions err where the device does.
const ahead = 9 * 3_600_000

/**
 * What Japan's clocks show at a moment, wherever the device is: for birthdays, and for all that takes place at a
 * venue. It is there to be written, and to be compared with others of its kind.
 */
export const inJapan = (time: ConfigType): Dayjs => dayjs.utc(dayjs(time).valueOf() + ahead)

/**
 * A birthday is Japan's midnight. Japan kept summer time until 1951, and devices further east have stored their own
 * midnight, up to four hours earlier.
 */
export const formatBirthday = (time: number | null | undefined) =>
  typeof time === 'number' ? formatInJapan(time + 4 * 3_600_000) : null

/** The moment at which Japan's clocks show a day, such as "2027/04/05", or a day and a time. */
export const fromJapan = (text: string) => new Date(dayjs.utc(text).valueOf() - ahead)

/** As `DateFormatter.formatDate`, but for Japan. */
export const formatInJapan = <T extends number | null | undefined>(time: T, pattern = 'YYYY/MM/DD') =>
  typeof time === 'number' ? inJapan(time).format(pattern) : (time as Exclude<T, number>)
