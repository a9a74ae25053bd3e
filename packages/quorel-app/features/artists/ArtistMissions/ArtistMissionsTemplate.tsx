import Box from '@mui/material/Box'
import { type ReactNode, useState } from 'react'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { Paging } from '#/components/lists/useNextPage'
import { MissionCard, MissionCardSkeleton } from '#/components/missions/MissionCard'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { useTranslator } from '#/i18n/useTranslator'
import { StepMissionCard } from './StepMissionCard'
import { StepMissionRewardModal } from './stepMissionRewards'
import type { useArtistMissions } from './useArtistMissions'

export function ArtistMissionsTemplate({
  state,
  onGetStepMissionReward,
  onCloseReward,
}: ViewProps<typeof useArtistMissions>) {
  const { t } = useTranslator('artistMissions')
  const [panel, setPanel] = useState(0)
  const { tab, missions, stepMissions, showsStepMissions, claimingId, rewarded } = state
  return (
    <ArtistTabPage {...tab} title={t('title')}>
      <ScrollableTabs
        labels={[t('event'), t('accomplishment')]}
        value={showsStepMissions ? panel : 0}
        onChange={setPanel}
        hiddenLabel={!showsStepMissions}
        disableAnimateTransitions
        // The bar comes with the answer: what stood there before must not be seen to move.
        key={String(showsStepMissions)}
      >
        <MissionList {...missions.paging}>
          {missions.items.map((mission) => (
            <MissionCard key={mission.id} mission={mission} artistId={tab.artistId} fullWidth />
          ))}
        </MissionList>
        <MissionList {...stepMissions.paging}>
          {stepMissions.items.map((mission) => (
            <StepMissionCard
              key={mission.id}
              mission={mission}
              busy={mission.id === claimingId}
              onGetStepMissionReward={() => onGetStepMissionReward(mission)}
            />
          ))}
        </MissionList>
      </ScrollableTabs>
      {rewarded && <StepMissionRewardModal stepMission={rewarded} onClose={onCloseReward} />}
    </ArtistTabPage>
  )
}

function MissionList({ children, ...paging }: Paging & { children: ReactNode[] }) {
  const { t } = useTranslator('artistMissions')
  return (
    <Box sx={{ px: 5, pt: 4 }}>
      <InfiniteList
        nodes={children}
        componentProps={{ spacing: 6 }}
        loadingComponent={
          <Repeated times={5} spacing={6}>
            <MissionCardSkeleton fullWidth />
          </Repeated>
        }
        emptyMessage={t('missionEmptyMessage')}
        {...paging}
      />
    </Box>
  )
}
