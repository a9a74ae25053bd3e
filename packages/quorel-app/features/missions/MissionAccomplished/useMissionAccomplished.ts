import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { MissionAccomplishedDocument } from './MissionAccomplished.generated'

export const useMissionAccomplished = createPageHook(() => {
  const { missionId = '', artistId } = useRouteNavigation().router.query
  const query = useQuery(MissionAccomplishedDocument, { variables: { missionId } })
  return {
    state: {
      mission: useLoaded(query, (data) => data.mission),
      isFromArtistMission: !!artistId || runtimeConfig.applicationType === 'standalone',
    },
    actions: {},
  }
})
