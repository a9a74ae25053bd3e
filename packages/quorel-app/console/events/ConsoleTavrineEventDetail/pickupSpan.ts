import { formatInJapan } from '#/i18n/japanTime'

/** From the earliest to the latest time of day at which a slot starts; empty without slots. */
export function pickupSpan(starts: readonly (number | null | undefined)[]) {
  const times = starts.flatMap((start) => formatInJapan(start, 'HH:mm') ?? []).sort()
  return times.length > 1 ? `${times[0]}...${times.at(-1)}` : (times[0] ?? '')
}
