import { useEffect, useState } from 'react'
import { wantsLessMotion } from '#/shell/device/lessMotion'
import { noteMove } from '#/shell/device/stillness'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { type RewardItem, revealTimeline } from './reveal'

/** The reveal's one clock. `now` is the last moment of the timeline that has come. */
export function useReveal(cards: readonly RewardItem[]) {
  // Fixed at the start: a later answer with other counts must not move the cards' turns.
  const [{ cues, moments, completeAt }] = useState(() => revealTimeline(cards))
  // Whoever comes back to the page has seen it.
  const isReturn = useIsReturn()
  const [isSkipped, setIsSkipped] = useState(isReturn || wantsLessMotion())
  const [now, setNow] = useState(0)

  useEffect(() => {
    const next = moments.find((moment) => moment > now)
    if (isSkipped || next === undefined) return
    noteMove(next - now)
    const timer = setTimeout(() => setNow(next), next - now)
    return () => clearTimeout(timer)
  }, [moments, now, isSkipped])

  return {
    cues,
    now: isSkipped ? completeAt : now,
    isSkipped,
    isOver: isSkipped || now >= completeAt,
    skip: () => setIsSkipped(true),
  }
}
