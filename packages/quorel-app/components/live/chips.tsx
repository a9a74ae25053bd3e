import { styled } from '@mui/material/styles'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'

export const OverlayChip = styled('span')(({ theme }) => ({
  ...theme.typography.caption,
  display: 'inline-flex',
  alignItems: 'center',
  gap: 2,
  padding: '2px 6px',
  borderRadius: 2,
  backgroundColor: 'rgba(0, 0, 0, 0.5)',
  color: 'white',
  whiteSpace: 'nowrap',
  fontVariantNumeric: 'tabular-nums',
  '& .MuiSvgIcon-root': { fontSize: 12, color: 'white' },
}))

export function AudienceCountChip({ count }: { count: number }) {
  const { t } = useTranslator('liveDetail')
  return (
    <OverlayChip role="group" aria-label={t('audience')}>
      <Icons.Display />
      {formatAmount(count)}
    </OverlayChip>
  )
}

export function LikeCountChip({ count }: { count: number }) {
  const { t } = useTranslator('liveDetail')
  return (
    <OverlayChip role="group" aria-label={t('likes')}>
      <Icons.Like />
      {formatAmount(count)}
    </OverlayChip>
  )
}

export function MemberOnlyChip() {
  const { t } = useTranslator('consoleLiveDetail')
  return (
    <OverlayChip>
      <Icons.MembersOnly />
      {t('memberOnly')}
    </OverlayChip>
  )
}
