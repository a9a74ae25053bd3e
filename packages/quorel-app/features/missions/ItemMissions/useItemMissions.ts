import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useMissionAnswers } from '../useMissionAnswers'
import { ItemMissionsDocument } from './ItemMissions.generated'

export const useItemMissions = createPageHook(() => {
  const { itemId = '' } = useRouteNavigation().router.query
  const query = useQuery(ItemMissionsDocument, { variables: { itemId } })
  const { busy, result, answerItems } = useMissionAnswers()
  const [pressedId, setPressedId] = useState<string>()
  const isLacking = result.miss?.type === 'lacking' && result.miss.sheet > 0

  return {
    state: {
      relatedMissions: useLoaded(query, ({ item }) => item && (item.relatedMissions ?? [])),
      busy,
      claimingId: busy ? pressedId : undefined,
      result: { ...result, open: result.open && isLacking },
    },
    actions: {
      onSubmitAnswerItem(missionId: string) {
        setPressedId(missionId)
        return answerItems(missionId)
      },
    },
  }
})
