import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText, TextLink } from 'quorel-ui'
import { Fragment, type ReactNode } from 'react'
import type { PickupUserFragment } from '#/api/fragments/events.generated'
import { PurchaseCompleteItemRow } from '#/components/orders/itemRows'
import { orderCard } from '#/components/orders/OrderSection'
import { pickupGoods } from '#/components/orders/pickupGoods'
import { SlideToConfirmButton } from '#/components/tickets/SlideToConfirmButton'
import { useTranslator } from '#/i18n/useTranslator'
import { PickupFact, PickupTicketHead, PickupTicketHeadSkeleton } from '../ticketParts'

const card = { ...orderCard, gap: 6 }

interface PickupTicketDetailProps {
  ticket: PickupUserFragment
  onOpenMap: () => void
  /** At the foot of the card. */
  children: ReactNode
}

export function PickupTicketDetail({ ticket, onOpenMap, children }: PickupTicketDetailProps) {
  const { t } = useTranslator('myOwnedTicketDetail')
  return (
    <Card elevation={0} sx={card}>
      {ticket.user && (
        <Block title={t('customerInfo')}>
          <Holder user={ticket.user} />
        </Block>
      )}
      <Block title={t('ticketInfo')}>
        <PickupTicketSummary ticket={ticket} />
        <Stack sx={{ gap: 1 }}>
          <PickupFact label={t('pickupTime')}>{ticket.formattedPickupStartEndTime}</PickupFact>
          <PickupFact label={t('pickupLocation')}>
            {ticket.eventCollection?.pickupLocation}
            {ticket.event?.location?.mapUri && (
              <TextLink
                component="button"
                color="primary"
                onClick={onOpenMap}
                sx={{ p: 2, my: -2, font: 'inherit', verticalAlign: 'baseline' }}
              >
                {t('venueMap')}
              </TextLink>
            )}
          </PickupFact>
        </Stack>
      </Block>
      <Block title={t('pickupItems')}>
        {pickupGoods(ticket).map(({ key, item, quantity }) => (
          <PurchaseCompleteItemRow key={key} item={item} quantity={quantity} />
        ))}
      </Block>
      {children}
    </Card>
  )
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack component="section" aria-label={title} sx={{ gap: 3 }}>
    <Typography variant="h5" component="h2">
      {title}
    </Typography>
    {children}
  </Stack>
)

const holderRows = [
  ['accountName', 'displayName'],
  ['email', 'email'],
  ['fullName', 'fullName'],
  ['phoneNumber', 'formattedPhoneNumber'],
] as const

function Holder({ user }: { user: NonNullable<PickupUserFragment['user']> }) {
  const { t } = useTranslator('myOwnedTicketDetail')
  return (
    <Box
      component="dl"
      sx={{
        display: 'grid',
        gridTemplateColumns: 'auto 1fr',
        alignItems: 'baseline',
        columnGap: 4,
        rowGap: 2,
        m: 0,
      }}
    >
      {holderRows.map(([label, field]) => (
        <Fragment key={label}>
          <Typography variant="caption" component="dt" color="textSecondary">
            {t(label)}
          </Typography>
          <Typography variant="body2" component="dd" sx={{ overflowWrap: 'anywhere' }}>
            {user[field]}
          </Typography>
        </Fragment>
      ))}
    </Box>
  )
}

function PickupTicketSummary({ ticket }: { ticket: PickupUserFragment }) {
  const collection = ticket.eventCollection?.collection
  return (
    <PickupTicketHead namespace="myOwnedTicketDetail" ticket={ticket} collection={collection}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        <Avatar
          src={collection?.artist?.avatar?.smallUri ?? undefined}
          alt=""
          sx={{ width: 24, height: 24 }}
        />
        <Typography variant="caption" color="textSecondary" noWrap>
          {collection?.artist?.displayName}
        </Typography>
      </Stack>
    </PickupTicketHead>
  )
}

export const MyOwnedTicketDetailSkeleton = () => (
  <Card elevation={0} aria-busy sx={card}>
    <div>
      <SkeletonText variant="h5" width={96} />
      <SkeletonText variant="large" numberOfLine={4} lastWidth="60%" />
    </div>
    <PickupTicketHeadSkeleton />
    <Skeleton variant="rounded" height={240} />
    <SlideToConfirmButton fullWidth size="large" disabled succeed={false} textOn="" textOff="" />
  </Card>
)
