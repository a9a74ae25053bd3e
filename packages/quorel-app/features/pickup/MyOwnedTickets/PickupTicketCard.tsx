import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import type { PickupUserListItemFragment } from '#/api/fragments/events.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PickupFact, PickupTicketHead, PickupTicketHeadSkeleton } from '../ticketParts'

export function PickupTicketCard({
  ticket,
  onClick,
}: {
  ticket: PickupUserListItemFragment
  onClick: () => void
}) {
  const { t } = useTranslator('myOwnedTickets')
  const { collection, pickupLocation } = ticket.eventCollection ?? {}
  if (!collection?.id) return null
  const href = generatePath(routes.MyOwnedTicketDetail, {
    eventId: ticket.event?.id ?? '',
    collectionId: collection.id,
    pickupUserId: ticket.id,
  })
  return (
    <Card elevation={0} sx={{ borderRadius: 2 }}>
      <CardActionArea href={href} onClick={onClick} sx={{ p: 3 }}>
        <PickupTicketHead namespace="myOwnedTickets" ticket={ticket} collection={collection}>
          <PickupFact label={t('pickupTime')}>{ticket.formattedPickupStartEndTime}</PickupFact>
          <PickupFact label={t('pickupLocation')}>{pickupLocation}</PickupFact>
        </PickupTicketHead>
        <Box sx={{ mt: 3, px: 3, py: 2, borderRadius: 1, bgcolor: 'grey.100' }}>
          <Typography variant="overline" component="p" color="textSecondary">
            {t('items')}
          </Typography>
          <Typography variant="body2" sx={{ wordBreak: 'auto-phrase' }}>
            {ticket.itemsString}
          </Typography>
        </Box>
      </CardActionArea>
    </Card>
  )
}

export const PickupTicketCardSkeleton = () => (
  <Card elevation={0} sx={{ p: 3, borderRadius: 2 }}>
    <PickupTicketHeadSkeleton />
    <Skeleton variant="rounded" height={54} sx={{ mt: 3 }} />
  </Card>
)
