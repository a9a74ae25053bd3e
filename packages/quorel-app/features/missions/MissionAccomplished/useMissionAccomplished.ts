import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { missionPaths } from '../missionRules'
import { MissionAccomplishedDocument } from './MissionAccomplished.generated'

export const useMissionAccomplished = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { missionId = '', artistId } = router.query
  const query = useQuery(MissionAccomplishedDocument, { variables: { missionId } })
  const mission = useLoaded(query, (data) => data.mission)
  // Anybody can open this address, from a winner's link for instance.
  useLeaveWhen(!!mission.data && !mission.data.isAccomplished && !query.loading, () =>
    router.replace(missionPaths(missionId, artistId).detail),
  )
  return {
    state: {
      mission,
      isFromArtistMission: !!artistId || runtimeConfig.applicationType === 'standalone',
    },
    actions: {},
  }
})
