import { isToCome, useMoments } from '#/shell/data/clock'

/** Whether what is booked for this date waits for it. For any other it happens at once. */
export function useIsToCome(date: Date | null) {
  const time = date?.getTime()
  useMoments([time])
  return isToCome(time)
}
