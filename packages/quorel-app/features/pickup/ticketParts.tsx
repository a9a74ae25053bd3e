import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { PickupUserListItemFragment } from '#/api/fragments/events.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { pickupStatus, remainingTimeText } from './pickupRules'

interface TicketProps {
  ticket: Pick<PickupUserListItemFragment, 'isExpired' | 'isCompleted' | 'pickupRemainingTime'>
  namespace: 'myOwnedTickets' | 'myOwnedTicketDetail'
}

const chips = {
  expired: { text: 'expired', ...chipColors.light },
  completed: { text: 'isCompleted', ...chipColors.outlined },
  waiting: { text: 'isNotCompleted', ...chipColors.primary },
} as const

function PickupStatusChip({ ticket }: Pick<TicketProps, 'ticket'>) {
  const { t } = useTranslator('myOwnedTickets')
  const { text, ...look } = chips[pickupStatus(ticket)]
  return <Label sx={look}>{t(text)}</Label>
}

function PickupCountdown({ ticket: { pickupRemainingTime: left }, namespace }: TicketProps) {
  const { t } = useTranslator(namespace)
  if (!left) return null
  const remainingTime = remainingTimeText(left, { hour: t('time'), minute: t('minute') })
  return (
    <Typography
      variant="overline"
      sx={{
        display: 'flex',
        alignItems: 'center',
        gap: 1,
        color: left.expiring ? 'like.tap' : 'primary.main',
      }}
    >
      <Icons.Notice sx={{ fontSize: 14, color: 'inherit' }} />
      {t(left.expiring ? 'countDownTime' : 'countDownTimeUntilPickupStart', { remainingTime })}
    </Typography>
  )
}

interface PickupTicketHeadProps extends TicketProps {
  collection?: { title: string | null; thumbnail: { uri: string | null } | null } | null
  children: ReactNode
}

/** The collection's picture beside status, countdown, title and further lines. */
export const PickupTicketHead = ({ collection, children, ...props }: PickupTicketHeadProps) => (
  <Stack direction="row" sx={{ gap: 3 }}>
    <Box sx={{ flexShrink: 0, width: 72, height: 72, borderRadius: 1, bgcolor: 'grey.100' }}>
      <CoverPicture src={collection?.thumbnail?.uri} />
    </Box>
    <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
      <Stack
        direction="row"
        sx={{ flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 1 }}
      >
        <PickupStatusChip ticket={props.ticket} />
        <PickupCountdown {...props} />
      </Stack>
      <Typography variant="subtitle1" component="p">
        {collection?.title}
      </Typography>
      {children}
    </Stack>
  </Stack>
)

/** A value moves to the next line as a whole. */
export const PickupFact = ({ label, children }: { label: string; children: ReactNode }) => (
  <Typography variant="caption" component="p" color="textSecondary">
    {label}
    <Box component="span" sx={{ display: 'inline-block', color: 'text.primary' }}>
      {children}
    </Box>
  </Typography>
)

export const PickupTicketHeadSkeleton = () => (
  <Stack direction="row" sx={{ gap: 3 }}>
    <Skeleton variant="rounded" width={72} height={72} />
    <Box sx={{ flex: 1 }}>
      <SkeletonText variant="small" numberOfLine={4} lastWidth="60%" />
    </Box>
  </Stack>
)
