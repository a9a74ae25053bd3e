import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, Icons } from 'quorel-ui'
import { EventFact } from '#/components/events/EventListCard'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { ownedItemPath } from '#/components/items/itemPaths'
import { ThroughTicketChip } from '#/components/items/ThroughTicketChip'
import { styleMixins } from '#/components/layout/styleMixins'
import type { HeldTicket } from './heldTickets'

export function MyEventTicketCard({ event, item, skuId, width }: HeldTicket['ticket'] & { width?: number }) {
  // Without a variant of its own, the ticket must not bear the name of the item's first.
  const unitName = skuId && item?.sku?.unitName
  const isThroughTicket = item?.metadata?.ticket?.isThroughTicket
  return (
    <Card elevation={0} sx={{ width: width ?? 1, height: 1, borderRadius: 2, bgcolor: 'grey.50' }}>
      <CardActionArea href={ownedItemPath({ id: item?.id, sku: { id: skuId } })} sx={{ height: 1 }}>
        <Stack useFlexGap spacing={2} sx={{ height: 1, p: 4 }}>
          <EventStatusLabel event={event} />
          <Typography variant="h5" component="span" sx={styleMixins.lineCamp(2)}>
            {item?.title}
          </Typography>
          {(unitName || isThroughTicket) && (
            <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
              {unitName && (
                <Typography variant="body2" component="span" noWrap sx={{ maxWidth: 200 }}>
                  {unitName}
                </Typography>
              )}
              {isThroughTicket && <ThroughTicketChip />}
            </Stack>
          )}
          <Divider sx={{ mt: 'auto', mb: 1, pt: 1 }} />
          <Typography variant="subtitle1" component="span" sx={styleMixins.lineCamp(2)}>
            {event.title}
          </Typography>
          {event.dateRange && (
            <EventFact Icon={Icons.Calendar} whole>
              {event.dateRange}
            </EventFact>
          )}
          {event.location && <EventFact Icon={Icons.Pin}>{event.location.approximateAddress}</EventFact>}
        </Stack>
      </CardActionArea>
    </Card>
  )
}
