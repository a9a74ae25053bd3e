import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { ScrollTag, TextLink } from 'quorel-ui'
import { UserPickupTicketFilter } from '#/api/enumerations/events'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PickupTicketCard, PickupTicketCardSkeleton } from './PickupTicketCard'
import type { useMyOwnedTickets } from './useMyOwnedTickets'

const { All, Unused, Used, Expired } = UserPickupTicketFilter

export function MyOwnedTicketsTemplate({ state, onFilter, onSelect }: ViewProps<typeof useMyOwnedTickets>) {
  const { t } = useTranslator('myOwnedTickets')
  const { eventId, isHistory, type, event, tickets, paging } = state
  const filters = isHistory ? [All, Used, Expired] : [All, Unused, Used, Expired]
  const header = isHistory
    ? { title: t('titleHistory'), defaultBackPage: generatePath(routes.MyOwnedTickets, { eventId }) }
    : { title: t('title'), defaultBackPage: routes.MyOwnedTicketsEventSelection }
  return (
    <BaseLayout margin header={{ ...header, back: true }}>
      <PageMeta />
      <Box sx={{ pt: 2, pb: 6 }}>
        {!isHistory && (
          <TextLink
            href={generatePath(routes.MyOwnedTicketsHistory, { eventId })}
            variant="subtitle1"
            color="primary"
            sx={{ display: 'block', width: 'fit-content', ml: 'auto', py: 2 }}
          >
            {t('titleHistory')}
          </TextLink>
        )}
        <ScrollTag
          tags={filters.map((value) => ({ value, label: t(value) }))}
          value={type}
          onClick={onFilter}
        />
        {event && (
          <Typography variant="h4" component="h2" sx={{ my: 3 }}>
            {event.title}
          </Typography>
        )}
        <InfiniteList
          {...paging}
          nodes={tickets.map((ticket) => (
            <PickupTicketCard key={ticket.id} ticket={ticket} onClick={() => onSelect(ticket)} />
          ))}
          emptyMessage={t(`myOwnedTicketEmptyMessage.${type}`)}
          loadingComponent={
            <>
              <Typography variant="h4" component="div" sx={{ my: 3 }}>
                <Skeleton width="60%" />
              </Typography>
              <Repeated times={3}>
                <PickupTicketCardSkeleton />
              </Repeated>
            </>
          }
        />
      </Box>
    </BaseLayout>
  )
}
