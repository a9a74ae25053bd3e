import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { MissionLabel } from '#/api/enumerations/missions'
import { MissionLabelChip } from '#/components/missions/MissionLabelChip'
import { useTranslator } from '#/i18n/useTranslator'
import { RequiredItemRow } from '../RequiredItemRow'
import type { RelatedMission } from './useItemMissions'

interface ItemMissionCardProps {
  mission: RelatedMission
  loading: boolean
  disabled: boolean
  onClaim: () => void
}

export function ItemMissionCard({ mission, loading, disabled, onClaim }: ItemMissionCardProps) {
  const { t } = useTranslator('itemMissions')
  const { title, label, content, reward, expiredAt, formattedExpiredAt } = mission
  const required = (content && 'items' in content && content.items) || []
  const prize = reward?.gachaTicket
    ? t('gachaTicket', { number: reward.gachaTicket.count ?? 0 })
    : reward?.item?.item?.title
  return (
    <Stack
      component="article"
      aria-label={title ?? undefined}
      sx={{ position: 'relative', pt: 2, pb: 4, borderRadius: 2, bgcolor: 'grey.50' }}
    >
      <MissionLabelChip label={label} sx={{ position: 'absolute', top: -10, left: 16 }} />
      {required.map(({ itemId, item, requiredCount }) => (
        <RequiredItemRow key={itemId} item={item} requiredCount={requiredCount}>
          {prize && <Labelled label={t('reward')} text={prize} />}
        </RequiredItemRow>
      ))}
      <Stack spacing={2} sx={{ alignItems: 'center' }}>
        <Button
          size="main"
          loading={loading}
          disabled={disabled || label === MissionLabel.Clear || label === MissionLabel.Expired}
          onClick={onClaim}
        >
          {t('toEarn')}
        </Button>
        {!!expiredAt && (
          <Labelled label={t('expirationDate')} text={t('expiration', { date: formattedExpiredAt })} />
        )}
      </Stack>
    </Stack>
  )
}

const Labelled = ({ label, text }: { label: string; text: string }) => (
  <Typography variant="caption" component="p">
    <Typography variant="inherit" component="span" color="textSecondary" sx={{ mr: 2 }}>
      {label}
    </Typography>
    {text}
  </Typography>
)
