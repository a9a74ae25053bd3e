import { useApolloClient } from '@apollo/client/react'
import { MissionType } from '#/api/enumerations/missions'
import { CampaignBoxFragmentDoc } from '#/api/fragments/campaigns-and-rankings.generated'
import { MissionBoxFragmentDoc } from '#/api/fragments/missions.generated'
import { useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  EntryCampaignRankingsFragmentDoc,
  FetchNewGlobalEventsDocument,
  GlobalEventsDocument,
} from './GlobalEvents.generated'

const { artistId, applicationType } = runtimeConfig
const filter = { typeFilter: [MissionType.Quiz, MissionType.ItemCollect] }
const variables = { ...filter, artistId, isStandalone: applicationType === 'standalone' }

export const useGlobalEvents = createPageHook(() => {
  const client = useApolloClient()
  const { router } = useRouteNavigation()
  const track = useTrackWithKey()
  const [campaignPanel, setCampaignPanel] = useVisitState('campaignPanel', 0)

  const campaigns = usePagedList({
    query: GlobalEventsDocument,
    variables,
    list: (data) => data.organization?.campaigns,
    nextPage: (cursor) => ({ campaignsPageInput: { cursor } }),
    refresh: {
      query: FetchNewGlobalEventsDocument,
      variables: filter,
      identify: { __typename: 'Organization', id: (data) => data.organization?.id },
      fields: [
        {
          fieldName: 'campaigns',
          responsePath: 'organization.campaigns',
          fragment: CampaignBoxFragmentDoc,
          fragmentName: 'CampaignBox',
        },
        {
          fieldName: 'missions',
          responsePath: 'organization.missions',
          fragment: MissionBoxFragmentDoc,
          fragmentName: 'MissionBox',
        },
      ],
      // The own places have no pages: the fresh ones replace what is stored.
      onCompleted: ({ organization }) =>
        organization &&
        client.writeFragment({
          fragment: EntryCampaignRankingsFragmentDoc,
          fragmentName: 'EntryCampaignRankings',
          data: organization,
        }),
    },
  })
  const missions = usePagedList({
    query: GlobalEventsDocument,
    variables,
    list: (data) => data.organization?.missions,
    nextPage: (cursor) => ({ missionsPageInput: { cursor } }),
    refresh: 'shared',
  })

  return {
    state: {
      viewer: useArtistTab(campaigns.data).viewer,
      panel: router.query.tab === 'mission' ? 1 : 0,
      campaignPanel,
      campaigns,
      missions,
      campaignsParticipating:
        campaigns.data?.organization?.entryCampaignRankings?.filter((entry) => entry !== null) ?? [],
    },
    actions: {
      onChangePanel(panel: number) {
        const { artistId } = router.query
        router.replace(
          artistId
            ? generatePath(routes.ArtistMissions, { artistId })
            : generatePath(routes.GlobalEvents, { tab: panel ? 'mission' : null }),
        )
      },
      onChangeCampaignPanel: setCampaignPanel,
      onSelectCampaign: (campaignId: string, tab: 'onhold' | 'participating') =>
        track('click_select', { campaignId, name: 'eventCampaign', tab }),
      onSelectMission: (missionId: string) => track('click_select', { missionId, name: 'eventMission' }),
    },
  }
})
