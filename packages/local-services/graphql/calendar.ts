// The service's days are Japan's, whatever the machine's zone.

const day = 86_400_000
const offset = 9 * 3_600_000

export const startOfDay = (time: number) => Math.floor((time + offset) / day) * day - offset

export const endOfDay = (time: number) => startOfDay(time) + day - 1

export const startOfToday = () => startOfDay(Date.now())

/** The start of a day. Months count from 1, and run over into the years around. */
export const startOfDate = (year: number, month: number, date = 1) => Date.UTC(year, month - 1, date) - offset

export function dateOf(time: number) {
  const shifted = new Date(time + offset)
  return { year: shifted.getUTCFullYear(), month: shifted.getUTCMonth() + 1, date: shifted.getUTCDate() }
}
