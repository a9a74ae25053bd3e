import type { TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import { CampaignRankingType } from '#/api/enumerations/campaigns-and-rankings'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  CampaignArtistRankingDocument,
  type CampaignArtistRankingQueryVariables,
  CampaignDetailDocument,
  CampaignUserRankingDocument,
} from './CampaignDetail.generated'
import type { CampaignRanking, Ranker } from './campaignRules'

// Each answers the kind of ranking that it asks for.
type RankingDocument = TypedDocumentNode<
  { campaignRanking: CampaignRanking | null },
  CampaignArtistRankingQueryVariables
>

const rankingDocuments = {
  artist: CampaignArtistRankingDocument as RankingDocument,
  user: CampaignUserRankingDocument as RankingDocument,
}

const name = 'campaignDetail'

export const useCampaignDetail = createPageHook(() => {
  const { campaignId: code = '' } = useRouteNavigation().router.query
  const artistId = useArtistId() || undefined
  const track = useTrackWithKey()
  const campaign = useLoaded(
    useQuery(CampaignDetailDocument, { variables: { code } }),
    (data) => data.campaign,
  )

  const [choseUsers, setChoseUsers] = useVisitState('choseUsers', false)
  const scope = campaign.data?.rankingType
  const showsUsers = scope === 'both' ? choseUsers : scope === 'user'
  const type = showsUsers ? CampaignRankingType.User : CampaignRankingType.Artist
  const query = useQuery(rankingDocuments[type], {
    variables: { inputs: { code, type, artistId } },
    skip: !campaign.data,
  })
  const ranking = useLoaded(query)

  const answeredEmpty = !query.loading && query.data && !query.data.campaignRanking?.ranker?.length && type
  useEffect(() => {
    if (answeredEmpty) track('impression_noData', { campaignId: code, name })
  }, [answeredEmpty, code, track])

  return {
    state: { campaign, ranking, showsUsers, hasSwitch: !campaign.data || scope === 'both' },
    actions: {
      onClickTab: setChoseUsers,
      onSelectRanker: (ranker: Ranker) =>
        track(
          'click_select',
          'artistId' in ranker
            ? { artistId: ranker.artistId, name, tab: 'artist' }
            : { userId: ranker.userId, name, tab: 'user' },
        ),
    },
  }
})
