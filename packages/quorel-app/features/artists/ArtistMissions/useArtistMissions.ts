import { MissionType } from '#/api/enumerations/missions'
import { MissionBoxFragmentDoc, UserStepMissionBoxFragmentDoc } from '#/api/fragments/missions.generated'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { areStepMissionsShown } from '#/shell/config/tenantTraits'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { usePagedList } from '#/shell/data/usePagedList'
import { useCurrentUser } from '#/shell/session/session'
import {
  ArtistMissionsDocument,
  ArtistMissionsForGuestDocument,
  FetchNewArtistMissionsDocument,
} from './ArtistMissions.generated'
import { useStepMissionClaim } from './useStepMissionClaim'

const typeFilter = [MissionType.Quiz, MissionType.ItemCollect]

export const useArtistMissions = createPageHook(() => {
  const artistId = useArtistId()
  const hasUser = !!useCurrentUser().user
  const variables = { missionsArtistId: artistId, missionsTypeFilter: typeFilter }

  const missions = usePagedList({
    query: useAudienceDocument(ArtistMissionsDocument, ArtistMissionsForGuestDocument, {
      allowAnonymous: true,
    }),
    variables,
    list: (data) => data.missionsWithFilteres,
    nextPage: (cursor) => ({ missionsPageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistMissionsDocument,
      variables: { artistId, typeFilter, hasUser },
      fields: [
        {
          fieldName: 'missionsWithFilteres',
          fragment: MissionBoxFragmentDoc,
          fragmentName: 'MissionBox',
          listArguments: { artistId, typeFilter },
        },
        {
          fieldName: 'artistStepMissions',
          fragment: UserStepMissionBoxFragmentDoc,
          fragmentName: 'UserStepMissionBox',
          listArguments: { artistId },
        },
      ],
      onCompleted: setCurrentArtist,
    },
  })
  const stepMissions = usePagedList({
    query: ArtistMissionsDocument,
    variables,
    list: (data) => data.artistStepMissions,
    nextPage: (cursor) => ({ stepMissionsPageInput: { cursor } }),
    refresh: 'shared',
    skip: !hasUser,
  })
  const claim = useStepMissionClaim()

  return {
    state: {
      tab: useArtistTab(missions.data),
      missions,
      stepMissions,
      showsStepMissions: areStepMissionsShown() && !!missions.data?.user,
      ...claim.state,
    },
    actions: claim.actions,
  }
})
