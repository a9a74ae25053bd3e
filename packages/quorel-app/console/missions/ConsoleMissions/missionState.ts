import type { ConsoleMissionBoxFragment } from '#/api/fragments/missions.generated'
import { isPast, isToCome } from '#/shell/data/clock'

/** By the time alone: a mission's `label` tells what the viewer has accomplished. */
export function missionState({
  startedAt,
  expiredAt,
}: Pick<ConsoleMissionBoxFragment, 'startedAt' | 'expiredAt'>) {
  if (isToCome(startedAt)) return 'coming'
  return isPast(expiredAt) ? 'ended' : 'running'
}
