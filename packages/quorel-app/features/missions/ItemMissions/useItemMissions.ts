import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { missionPaths } from '../missionRules'
import { useMissionAnswers } from '../useMissionAnswers'
import { ItemMissionsDocument, type ItemMissionsQuery } from './ItemMissions.generated'

export type RelatedMission = NonNullable<NonNullable<ItemMissionsQuery['item']>['relatedMissions']>[number]

export const useItemMissions = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { itemId = '', artistId } = router.query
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
      onSubmitAnswerItem({ id, gpsData }: RelatedMission) {
        // The service never learns the position: the mission's own page checks it.
        if (gpsData) return router.push(missionPaths(id, artistId).detail)
        setPressedId(id)
        return answerItems(id)
      },
    },
  }
})
