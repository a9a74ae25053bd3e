import { isAhead, isPast } from '#/shell/data/clock'

type Period = { startedAt?: number | null; expiredAt?: number | null }

/** By the time alone: a mission's `label` tells what the viewer has accomplished. */
export function missionState({ startedAt, expiredAt }: Period) {
  if (isAhead(startedAt)) return 'coming'
  return isPast(expiredAt) ? 'ended' : 'running'
}
