import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, GachaTicketThumbnail, ItemImageArea } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { StepMissionRewardType } from '#/api/enumerations/missions'
import type { UserStepMissionBoxFragment } from '#/api/fragments/missions.generated'
import { BonusCard, GoldCoin, Present } from '#/components/rewards/BonusCard'
import { useTranslator } from '#/i18n/useTranslator'

type Reward = NonNullable<NonNullable<UserStepMissionBoxFragment['step']>['reward']>
type Props = { stepMission: UserStepMissionBoxFragment }

const sizes = { badge: { side: 48, item: 'x-small' }, modal: { side: 80, item: 'small' } } as const
type Size = (typeof sizes)[keyof typeof sizes]

const square = ({ side }: Size, picture: ReactNode) => <Box sx={{ width: side, height: side }}>{picture}</Box>

const pictures: Record<StepMissionRewardType, (size: Size, metadata: Reward['metadata']) => ReactNode> = {
  prepaid_point: (size) => square(size, <GoldCoin />),
  gacha_ticket: (size, metadata) =>
    square(size, <GachaTicketThumbnail src={metadata?.gachaTicket?.thumbnails?.reward?.smallUri} />),
  item: (size, metadata) => (
    <ItemImageArea size={size.item} src={metadata?.item?.thumbnail?.front?.smallUri} />
  ),
  artist_point: () => null,
}

function drawReward({ step }: UserStepMissionBoxFragment, size: Size) {
  const { type, value, metadata = null } = step?.reward ?? {}
  return { type, picture: type && pictures[type]?.(size, metadata), amount: `×${value ?? 0}` }
}

export function StepMissionRewardBadge({ stepMission }: Props) {
  const { type, picture, amount } = drawReward(stepMission, sizes.badge)
  if (!picture) return <div />
  return (
    <Stack sx={{ alignItems: 'center' }}>
      {picture}
      <Typography
        variant="subtitle2"
        component="span"
        align="center"
        sx={{
          position: 'relative',
          minWidth: 56,
          mt: type === 'item' ? -3 : -1,
          borderRadius: 4,
          bgcolor: 'grey.100',
        }}
      >
        {amount}
      </Typography>
    </Stack>
  )
}

export function StepMissionRewardModal({ stepMission, onClose }: Props & { onClose: () => void }) {
  const { t } = useTranslator('artistMissions')
  const { type, picture, amount } = drawReward(stepMission, sizes.modal)
  return (
    <BonusCard
      title={t('missionAccomplishedTitle')}
      width={264}
      onClose={onClose}
      button={
        <Button size="large" fullWidth onClick={onClose}>
          {t('close')}
        </Button>
      }
    >
      <Present picture={picture} amount={amount} colors={{ bgcolor: 'grey.100', color: 'text.primary' }} />
      {type && (
        <Typography variant="h6" component="p" color="inherit" sx={{ textWrap: 'balance' }}>
          {t(`stepMissionAccomplishedDesc.${type}`)}
        </Typography>
      )}
    </BonusCard>
  )
}
