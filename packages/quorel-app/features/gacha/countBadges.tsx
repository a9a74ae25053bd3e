import Box from '@mui/material/Box'
import type { TypographyProps } from '@mui/material/Typography'
import { EmphasizedNumber, GachaTicketThumbnail, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { TopUpButton } from '#/components/points/TopUpButton'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'

type Size = 'medium' | 'large'
type Look = { size?: Size; sx?: object }
type Tickets = { ticket?: number | null; src?: string | null }

const picture = {
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
  width: 36,
  height: 32,
}

const countText = (count?: number | null) => (typeof count === 'number' ? formatAmount(count) : '')

type PillProps = Look & { icon: ReactNode; count?: number | null; end?: ReactNode }

const Pill = ({ icon, count, end, size = 'medium', sx }: PillProps) => (
  <Box
    component="span"
    className="countBadge"
    sx={{
      display: 'inline-flex',
      flexShrink: 0,
      alignItems: 'center',
      ml: '12px',
      color: 'text.primary',
      ...(size === 'medium' && { height: 20, borderRadius: '10px', bgcolor: 'grey.100' }),
      ...sx,
    }}
  >
    <Box component="span" sx={{ ...picture, ml: '-12px' }}>
      {icon}
    </Box>
    <EmphasizedNumber
      component="span"
      variant={size === 'medium' ? 'subtitle1' : 'h1'}
      sx={{ flex: 1, pl: 1, pr: 2, textAlign: 'right', whiteSpace: 'nowrap' }}
    >
      {countText(count)}
    </EmphasizedNumber>
    {end}
  </Box>
)

export const PointCountBadge = ({ point, size = 'medium' }: { point: number; size?: Size }) => (
  <Pill
    icon={<Icons.Point fontSize={size} />}
    count={point}
    size={size}
    sx={{ minWidth: size === 'medium' ? 64 : 100 }}
  />
)

export const GachaTicketCountBadge = ({ ticket, src, size, sx }: Look & Tickets) => (
  <Pill icon={<GachaTicketThumbnail src={src} />} count={ticket} size={size} sx={{ minWidth: 56, ...sx }} />
)

export const GachaTicketCountDisplay = ({
  ticket,
  src,
  variant = 'h4',
}: Tickets & Pick<TypographyProps, 'variant'>) => (
  <Box
    sx={{ display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 2, height: 40, minWidth: 76 }}
  >
    <Box sx={{ ...picture, width: 40, height: 40 }}>
      <GachaTicketThumbnail src={src} />
    </Box>
    <EmphasizedNumber variant={variant}>{countText(ticket)}</EmphasizedNumber>
  </Box>
)

type ChipProps = Tickets & { isPurchasable?: boolean | null; onPurchase: () => void }

export function GachaTicketPurchaseChip({ ticket, src, isPurchasable, onPurchase }: ChipProps) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Pill
      icon={<GachaTicketThumbnail src={src} />}
      count={ticket}
      sx={{ minWidth: 88 }}
      end={isPurchasable && <TopUpButton aria-label={t('buyTicket')} onClick={onPurchase} />}
    />
  )
}
