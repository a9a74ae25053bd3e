import { DateFormatter } from '#/i18n/formats'

/** From the earliest to the latest time of day at which a slot starts; empty without slots. */
export function pickupSpan(starts: readonly (number | null | undefined)[]) {
  const times = starts.flatMap((start) => DateFormatter.formatDate(start, 'HH:mm') ?? []).sort()
  return times.length > 1 ? `${times[0]}...${times.at(-1)}` : (times[0] ?? '')
}
