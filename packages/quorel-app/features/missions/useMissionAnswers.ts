import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import { forgetHoldings } from '#/shell/data/forgetHoldings'
import type { Ask } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import {
  AnswerItemCollectMissionDocument,
  AnswerQuizMissionDocument,
  MissionOutcomeDocument,
} from './answers.generated'
import { missionPaths } from './missionRules'

/** Why the last answer didn't win. `sheet` is the number of items that are lacking. */
export type MissionMiss = { type: 'incorrect' } | { type: 'lacking'; sheet: number }

/** What the two answers share with a win that is found after a lost one. */
interface Verdict {
  correct: boolean | null
  mission: { artist: { id: string } | null } | null
  lackItems?: { requiredCount: number | null }[] | null
}

async function findWon(missionId: string, ask: Ask): Promise<Verdict | undefined> {
  const { mission } = await ask(MissionOutcomeDocument, { missionId })
  return mission?.isAccomplished ? { correct: true, mission } : undefined
}

/** Answers a mission once. A win opens the accomplished page, a miss is kept for `MissionResultModal`. */
export function useMissionAnswers() {
  const { router } = useRouteNavigation()
  const { cache } = useApolloClient()
  const { user } = useCurrentUser()
  const track = useTrackWithKey()
  const [result, setResult] = useState<{ open: boolean; miss?: MissionMiss }>({ open: false })

  const accomplishedPath = (missionId: string) => missionPaths(missionId, router.query.artistId).accomplished

  function afterwards(missionId: string, verdict: Verdict | null) {
    if (verdict?.correct) forgetHoldings(cache, user?.uid)
    const event = verdict?.correct ? 'impression_correct' : 'impression_incorrect'
    track(event, { missionId, artistId: verdict?.mission?.artist?.id })
  }

  function show(missionId: string, verdict: Verdict | null, miss: MissionMiss) {
    if (!verdict?.correct) return setResult({ open: true, miss })
    router.push(accomplishedPath(missionId))
  }

  const elsewhere = (missionId: string, verdict: Verdict | null) =>
    verdict?.correct ? { path: accomplishedPath(missionId) } : null

  const quiz = useCharge(AnswerQuizMissionDocument, {
    keyed: false,
    next: accomplishedPath('mission'),
    recover: ({ answerQuizMissionMissionId: id }, ask) =>
      findWon(id, ask).then((won) => won && { answerQuizMission: won }),
    elsewhere: (data, { answerQuizMissionMissionId: id }) => elsewhere(id, data.answerQuizMission),
    afterwards: (data, { answerQuizMissionMissionId: id }) => afterwards(id, data.answerQuizMission),
  })
  const items = useCharge(AnswerItemCollectMissionDocument, {
    keyed: false,
    next: accomplishedPath('mission'),
    recover: ({ missionId }, ask) =>
      findWon(missionId, ask).then((won) => won && { answerItemCollectMission: won }),
    elsewhere: (data, { missionId }) => elsewhere(missionId, data.answerItemCollectMission),
    afterwards: (data, { missionId }) => afterwards(missionId, data.answerItemCollectMission),
  })

  return {
    busy: quiz.busy || items.busy,
    result: { ...result, onClose: () => setResult({ ...result, open: false }) },

    /** Rejects with a refusal, which may name the form's field. */
    async answerQuiz(missionId: string, answer: string) {
      const outcome = await quiz.charge(
        { answerQuizMissionMissionId: missionId, answerQuizMissionAnswer: answer },
        (data) => show(missionId, data.answerQuizMission, { type: 'incorrect' }),
      )
      if (outcome.outcome === 'refused') throw outcome.error
      showChargeFailure(outcome)
    },

    async answerItems(missionId: string) {
      const outcome = await items.charge({ missionId }, ({ answerItemCollectMission: verdict }) => {
        const sheet = (verdict?.lackItems ?? []).reduce((sum, item) => sum + (item.requiredCount ?? 0), 0)
        show(missionId, verdict, { type: 'lacking', sheet })
      })
      showChargeFailure(outcome)
    },
  }
}
