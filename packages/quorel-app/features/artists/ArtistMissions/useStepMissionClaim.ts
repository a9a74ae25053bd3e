import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import type { UserStepMissionBoxFragment } from '#/api/fragments/missions.generated'
import { forgetHoldings } from '#/shell/data/forgetHoldings'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useAnalytics } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { GetStepMissionRewardDocument } from './ArtistMissions.generated'

/** Claims one reward at a time. `rewarded` is the mission as it was at the press: the answer may name its next step. */
export function useStepMissionClaim() {
  const { cache } = useApolloClient()
  const { user } = useCurrentUser()
  const { analytics } = useAnalytics()
  const [pressedId, setPressedId] = useState<string>()
  const [rewarded, setRewarded] = useState<UserStepMissionBoxFragment>()
  const { charge, busy } = useCharge(GetStepMissionRewardDocument, {
    keyed: false,
    afterwards({ getStepMissionReward: mission }, { stepMissionId: id }) {
      forgetHoldings(cache, user?.uid)
      return analytics?.track('receive_reward', { id, artistId: mission?.artistId, type: mission?.type })
    },
  })

  async function onGetStepMissionReward(mission: UserStepMissionBoxFragment) {
    if (busy) return
    setPressedId(mission.id)
    showChargeFailure(await charge({ stepMissionId: mission.id }, () => setRewarded(mission)))
  }

  return {
    state: { claimingId: busy ? pressedId : undefined, rewarded },
    actions: { onGetStepMissionReward, onCloseReward: () => setRewarded(undefined) },
  }
}
