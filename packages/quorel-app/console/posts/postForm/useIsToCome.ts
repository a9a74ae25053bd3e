import { isToCome, useMoments } from '#/shell/data/clock'

/** Whether a post of this date waits for it. Any other is published at once, and dated so. */
export function useIsToCome(publishedAt: Date | null) {
  const time = publishedAt?.getTime()
  useMoments([time])
  return isToCome(time)
}
