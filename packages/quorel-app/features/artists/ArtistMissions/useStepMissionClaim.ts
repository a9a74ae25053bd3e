import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import type { UserStepMissionBoxFragment } from '#/api/fragments/missions.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { itemsOf } from '#/shell/data/connection'
import { forgetHoldings } from '#/shell/data/forgetHoldings'
import { askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useAnalytics } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { GetStepMissionRewardDocument, StepMissionRewardsDocument } from './ArtistMissions.generated'

/** Claims one reward at a time. `rewarded` is the mission as it was at the press: the answer may name its next step. */
export function useStepMissionClaim() {
  const client = useApolloClient()
  const artistId = useArtistId()
  const { user } = useCurrentUser()
  const { analytics } = useAnalytics()
  const [pressedId, setPressedId] = useState<string>()
  const [rewarded, setRewarded] = useState<UserStepMissionBoxFragment>()
  const { charge, busy } = useCharge(GetStepMissionRewardDocument, {
    keyed: false,
    async recover({ stepMissionId }) {
      // Past the cache, whose list has shorter pages.
      const { artistStepMissions } = await askerOf(client, true)(StepMissionRewardsDocument, { artistId })
      const mission = itemsOf(artistStepMissions).find(({ id }) => id === stepMissionId)
      return mission?.isRewardReceived && { getStepMissionReward: mission }
    },
    afterwards({ getStepMissionReward: mission }, { stepMissionId: id }) {
      forgetHoldings(client.cache, user?.uid)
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
