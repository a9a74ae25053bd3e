import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { ScrollTag } from 'quorel-ui'
import { EventHeldStatus } from '#/api/enumerations/events'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { tabCountersOf } from '#/components/layout/GlobalTabPage'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { MyEventTicketCard } from '../MyEventTicketCard'
import type { useMyTickets } from './useMyTickets'

const filters = [
  [EventHeldStatus.All, 'all'],
  [EventHeldStatus.Ongoing, 'clear'],
  [EventHeldStatus.Upcoming, 'upcoming'],
  [EventHeldStatus.Finished, 'alreadyHeld'],
] as const

// An artist's own application may have no global tabs.
const hasTabs = runtimeConfig.globalTabs.length > 0

export function MyTicketsTemplate({ state, onFilter }: ViewProps<typeof useMyTickets>) {
  const { t } = useTranslator('myTickets')
  return (
    <BaseLayout
      margin
      header={{ back: true, title: t('title') }}
      navigation={hasTabs ? { type: 'global', props: tabCountersOf(state) } : undefined}
    >
      <PageMeta />
      <ScrollTag<EventHeldStatus>
        tags={filters.map(([value, label]) => ({ value, label: t(label) }))}
        value={state.filter}
        onClick={onFilter}
      />
      <Box sx={{ py: 3 }}>
        <InfiniteList
          {...state.paging}
          nodes={state.tickets.map(({ key, ticket }) => <MyEventTicketCard key={key} {...ticket} />)}
          emptyMessage={t('emptyEventTicketMessage')}
          loadingComponent={
            <Repeated times={3}>
              <Skeleton variant="rectangular" height={216} sx={{ borderRadius: 2 }} />
            </Repeated>
          }
        />
      </Box>
    </BaseLayout>
  )
}
