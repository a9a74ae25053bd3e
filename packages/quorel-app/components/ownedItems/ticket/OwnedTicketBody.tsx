import Skeleton from '@mui/material/Skeleton'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import { inSerialOrder, isOfferedForUse } from '#/components/tickets/ticketRules'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { OwnedItemFrame } from '../OwnedItemFrame'
import type { OwnedBodyProps } from '../ownedBodyProps'
import { OwnedTicketSerialCard } from './OwnedTicketSerialCard'
import { TicketUseSheet } from './TicketUseSheet'

const wide = { width: 1, maxWidth: 320 }

export function OwnedTicketBody(body: OwnedBodyProps) {
  const item = body.portfolio?.item
  const eventId = item?.collection?.event?.id
  const actions = { isResaleAvailable: item?.isResaleAvailable, isResaled: !!item?.userOpenResaleItem }
  const Tickets = body.isPreview ? TicketsSkeleton : TicketsToShow
  return (
    <OwnedItemFrame {...body} buttons={false} actions={actions}>
      {eventId ? <PickupButton eventId={eventId} /> : <Tickets {...body} />}
    </OwnedItemFrame>
  )
}

/** The tickets of an event's collection are redeemed on the pick-up screens. */
function PickupButton({ eventId }: { eventId: string }) {
  const { t } = useTranslator('ownedItemDetail')
  const track = useTrackWithKey()
  return (
    <Button
      variant="outlined"
      size="large"
      href={generatePath(routes.MyOwnedTickets, { eventId })}
      onClick={() => track('click_eventPickupList', { type: 'ownedItem' })}
      sx={wide}
    >
      {t('toPickup')}
    </Button>
  )
}

const TicketsSkeleton = ({ portfolio }: OwnedBodyProps) => (
  <>
    <Skeleton
      variant="rounded"
      width="100%"
      height={40 + 40 * (portfolio?.number ?? 0)}
      sx={{ borderRadius: 3 }}
    />
    <Skeleton variant="rounded" height={44} sx={{ ...wide, borderRadius: '22px' }} />
  </>
)

function TicketsToShow({ portfolio, onUseTicket }: OwnedBodyProps) {
  const { t } = useTranslator('ownedItemDetail')
  const userId = useCurrentUser().user?.uid
  const [open, setOpen] = useState(false)
  const item = portfolio?.item
  const serials = inSerialOrder(portfolio?.serials)
  const offered = serials.filter((entry) => isOfferedForUse(entry, userId))
  return (
    <>
      <OwnedTicketSerialCard {...{ userId, item, serials }} />
      <Button size="large" disabled={!offered.length} onClick={() => setOpen(!open)} sx={wide}>
        {t('showTicketToUse')}
      </Button>
      <TicketUseSheet
        {...{ open, item, onUseTicket }}
        onClose={() => setOpen(false)}
        serials={offered}
        user={portfolio?.user}
      />
    </>
  )
}
