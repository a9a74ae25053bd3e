import Box from '@mui/material/Box'
import { CampaignListRow, ThumbnailListItemSkeleton } from '#/components/campaigns/CampaignListRow'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { MissionCard, MissionCardSkeleton } from '#/components/missions/MissionCard'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { SegmentedTabs } from '#/components/tabs/SegmentedTabs'
import { useTranslator } from '#/i18n/useTranslator'
import type { useGlobalEvents } from './useGlobalEvents'

type Props = ViewProps<typeof useGlobalEvents>

const panel = { px: 5, py: 4 }

export function GlobalEventsTemplate(props: Props) {
  const { t } = useTranslator('globalEvents')
  const { state, onChangePanel } = props
  return (
    <GlobalTabPage viewer={state.viewer} title={t('title')}>
      <ScrollableTabs
        labels={[t('campaigns'), t('missions')]}
        value={state.panel}
        onChange={onChangePanel}
        disableAnimateTransitions
      >
        <Campaigns {...props} />
        <Missions {...props} />
      </ScrollableTabs>
    </GlobalTabPage>
  )
}

const campaignsPlaceholder = (
  <Repeated times={4}>
    <ThumbnailListItemSkeleton />
  </Repeated>
)

function Campaigns({ state, onChangeCampaignPanel, onSelectCampaign }: Props) {
  const { t } = useTranslator('globalEvents')
  const { campaigns, missions, campaignsParticipating } = state
  const loading = campaigns.loading || missions.loading
  const rows = (
    entries: typeof campaigns.items | typeof campaignsParticipating,
    tab: 'onhold' | 'participating',
  ) =>
    entries.map((campaign) => (
      <CampaignListRow
        key={campaign.id}
        campaign={campaign}
        onClick={() => onSelectCampaign(campaign.id, tab)}
      />
    ))
  return (
    <Box sx={panel}>
      <SegmentedTabs
        labels={[t('campaignsSession'), t('campaignsParticipating')]}
        value={state.campaignPanel}
        onChange={onChangeCampaignPanel}
        disableAnimateTransitions
        sx={{ mb: 4 }}
      >
        <InfiniteList
          nodes={rows(campaigns.items, 'onhold')}
          loadingComponent={campaignsPlaceholder}
          emptyMessage={t('sessionCampaignNotExist')}
          {...campaigns.paging}
        />
        <InfiniteList
          nodes={loading ? [] : rows(campaignsParticipating, 'participating')}
          loadingComponent={campaignsPlaceholder}
          emptyMessage={t('participatingCampaignNotExist')}
          loading={loading}
          error={campaigns.paging.error}
        />
      </SegmentedTabs>
    </Box>
  )
}

function Missions({ state: { missions }, onSelectMission }: Props) {
  const { t } = useTranslator('globalEvents')
  return (
    <Box sx={panel}>
      <InfiniteList
        nodes={missions.items.map((mission) => (
          <MissionCard
            key={mission.id}
            mission={mission}
            onClick={() => onSelectMission(mission.id)}
            fullWidth
            withArtistName
          />
        ))}
        componentProps={{ spacing: 6 }}
        loadingComponent={
          <Repeated times={4} spacing={6}>
            <MissionCardSkeleton fullWidth />
          </Repeated>
        }
        emptyMessage={t('missionNotExist')}
        {...missions.paging}
      />
    </Box>
  )
}
