import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { StepMissionType } from '#/api/enumerations/missions'
import type { UserStepMissionBoxFragment } from '#/api/fragments/missions.generated'
import { CollectionProgressBar } from '#/components/collections/CollectionProgressBar'
import { styleMixins } from '#/components/layout/styleMixins'
import { MissionLabelChip } from '#/components/missions/MissionLabelChip'
import type { Translate } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { StepMissionRewardBadge } from './stepMissionRewards'

interface StepMissionCardProps {
  mission: UserStepMissionBoxFragment
  busy: boolean
  onGetStepMissionReward: () => void
}

// A type that the texts don't know has no title.
const formatStepMissionTitle = (
  { type, step }: UserStepMissionBoxFragment,
  t: Translate<'artistMissions'>,
) =>
  type && Object.values(StepMissionType).includes(type)
    ? t(`stepMissionTitle.${type}`, { requiredCount: step?.requiredCount ?? 0 })
    : null

export function StepMissionCard({ mission, busy, onGetStepMissionReward }: StepMissionCardProps) {
  const { t } = useTranslator('artistMissions')
  const { label, progress, step, isAccomplished, isRewardReceived } = mission
  const isClaimable = isAccomplished && !isRewardReceived
  const title = formatStepMissionTitle(mission, t)
  return (
    <Box
      component="article"
      sx={{
        position: 'relative',
        display: 'grid',
        gridTemplateColumns: 'minmax(0, 1fr) auto',
        gap: '16px 12px',
        alignItems: 'center',
        mt: '10px',
        p: 4,
        borderRadius: 2,
        bgcolor: 'grey.50',
      }}
    >
      <MissionLabelChip
        label={label}
        sx={{ position: 'absolute', top: -10, left: 20, width: 72, height: 20 }}
      />
      <Typography variant="h5" component="h2" sx={{ ...styleMixins.lineCamp(2), overflowWrap: 'anywhere' }}>
        {title}
      </Typography>
      <StepMissionRewardBadge stepMission={mission} />
      <CollectionProgressBar
        title={title}
        itemCount={progress ?? 0}
        totalCount={step?.requiredCount ?? 0}
        successColor="secondary.main"
      />
      <Button
        size="small"
        variant={isClaimable ? 'outlined' : 'contained'}
        disabled={!isClaimable}
        loading={busy}
        onClick={onGetStepMissionReward}
        sx={{ width: 'auto', minWidth: 88 }}
      >
        {t(isRewardReceived ? 'earned' : 'get')}
      </Button>
    </Box>
  )
}
