import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { MissionResultModal } from '../MissionResultModal'
import { ItemMissionCard } from './ItemMissionCard'
import type { useItemMissions } from './useItemMissions'

const placeholder = (
  <Repeated times={2} spacing={7}>
    <Skeleton variant="rectangular" height={228} sx={{ borderRadius: 2 }} />
  </Repeated>
)

export function ItemMissionsTemplate({ state, onSubmitAnswerItem }: ViewProps<typeof useItemMissions>) {
  const { t } = useTranslator('itemMissions')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      {state.relatedMissions.status !== 'missing' && (
        <Typography variant="body2" color="textSecondary" sx={{ mt: 2, mb: 7 }}>
          {t('desc')}
        </Typography>
      )}
      <PageState of={state.relatedMissions} placeholder={placeholder}>
        {(missions) => (
          <Stack spacing={7} sx={{ pb: 8 }}>
            {missions.map((mission) => (
              <ItemMissionCard
                key={mission.id}
                mission={mission}
                loading={state.claimingId === mission.id}
                disabled={state.busy}
                onClaim={() => onSubmitAnswerItem(mission)}
              />
            ))}
          </Stack>
        )}
      </PageState>
      <MissionResultModal {...state.result} />
    </BaseLayout>
  )
}
