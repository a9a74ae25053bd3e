import dayjs, { type Dayjs } from 'dayjs'

// Japan keeps no summer time, and the library's own conversions err where the device does.
const offset = 9 * 3_600_000

function read(time: number) {
  const shown = new Date(time + offset)
  const [day = '', clock = ''] = Number.isNaN(shown.valueOf()) ? ['none'] : shown.toISOString().split(/[TZ]/)
  return { day, clock }
}

/** The day that it is in Japan, wherever the device is: for all that takes place at a venue. */
export const dayInJapan = (time: number): Dayjs => dayjs(read(time).day)

/** As `DateFormatter.formatDate`, but for Japan. */
export const formatInJapan = <T extends number | null | undefined>(time: T, pattern = 'YYYY/MM/DD') => {
  if (typeof time !== 'number') return time as Exclude<T, number>
  const { day, clock } = read(time)
  return dayjs(day).format(
    pattern.replace(/HH:mm(:ss(\.SSS)?)?/, (shown) => `[${clock.slice(0, shown.length)}]`),
  )
}

/**
 * A birthday is Japan's midnight. Japan kept summer time until 1951, and devices further east have stored their own
 * midnight, up to four hours earlier.
 */
export const formatBirthday = (time: number | null | undefined) =>
  typeof time === 'number' ? formatInJapan(time + 4 * 3_600_000) : null

/** The moment at which Japan's clocks show a day, such as "2027/04/05", or a day and a time. */
export function fromJapan(text: string) {
  const [day = '', clock = '00:00'] = text.replaceAll('/', '-').split(/[ T]/)
  return new Date(`${day}T${clock}+09:00`)
}
