import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import { EventCardSkeleton } from '#/components/events/EventCardSkeleton'
import { EventInfoSection, EventInfoSkeleton } from '#/components/events/EventInfoSection'
import { EventStatusLabel } from '#/components/events/EventStatusLabel'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { DetailCover } from '#/console/shared/DetailCover'
import { EventPublishStatusChip } from '#/console/shared/events/EventPublishStatusChip'
import { TicketStatusSection } from '#/console/shared/events/TicketStatusSection'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { routes } from '#/shell/navigation/routes'
import { useEventMenu } from '../useEventMenu'
import { AddCollectionButton } from './AddCollectionButton'
import { ConsoleEventCollectionList } from './ConsoleEventCollectionList'
import { ConsoleEventPreSaleList, PreSaleCreateButton } from './ConsoleEventPreSaleList'
import { CollectionSkeleton } from './collectionParts'
import type { useConsoleEventDetail } from './useConsoleEventDetail'

type Props = ViewProps<typeof useConsoleEventDetail>
type Event = NonNullable<Props['state']['event']['data']>

const hasPreSales = runtimeConfig.modules.preSale

export function ConsoleEventDetailTemplate(props: Props) {
  const { eventId, event, venue } = props.state
  const menu = useEventMenu(event.data ?? { id: eventId, status: null }, props)
  return (
    <ConsolePage
      back={routes.ConsoleTavrineEvents}
      title={event.data?.title ?? ''}
      actions={event.status !== 'missing' && <MoreMenu inHeader entries={menu} />}
    >
      <PageState of={event} placeholder={<EventSkeleton />}>
        {(event) => (
          <>
            {event.thumbnail?.mediumUri && (
              <DetailCover src={event.thumbnail.mediumUri} expectedRatio={2 / 3} />
            )}
            <ConsoleEventInfoSection event={event} venue={venue} />
            <Sales {...props} event={event} />
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}

function ConsoleEventInfoSection({ event, venue }: { event: Event; venue: Props['state']['venue'] }) {
  const { t } = useTranslator('consoleEventDetail')
  const labels = { date: t('eventDate'), time: t('eventTime'), venue: t('venue'), venueMap: t('venueMap') }
  return (
    <EventInfoSection event={event} labels={labels} venue={venue}>
      <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', gap: 1 }}>
        <EventStatusLabel event={event} />
        <EventPublishStatusChip status={event.status} />
        {event.formattedStartedAt && (
          <Typography variant="caption" color="textSecondary" sx={{ ml: 1 }}>
            {t('publishedAt', { date: event.formattedStartedAt })}
          </Typography>
        )}
      </Stack>
    </EventInfoSection>
  )
}

function Sales({ event, state, onChangeTab, ...actions }: Props & { event: Event }) {
  const { t } = useTranslator('consoleEventDetail')
  const { eventId, collections, preSales, tab } = state
  const store = (
    <ConsoleEventCollectionList
      eventId={eventId}
      collections={collections}
      onRemove={actions.onRemoveCollectionFromEvent}
    />
  )
  return (
    <>
      {hasPreSales ? (
        <>
          <Box sx={{ p: 5, pb: 2 }}>
            <TicketStatusSection
              preSalesAggregation={event.preSalesAggregation}
              updatedAt={state.updatedAt}
              showEmptyState
            />
            <Typography variant="h3" component="h2" sx={{ mt: 8 }}>
              {t('salesManagement')}
            </Typography>
          </Box>
          <ScrollableTabs
            labels={[t('presales'), t('store')]}
            value={tab}
            onChange={onChangeTab}
            disableAnimateTransitions
          >
            <ConsoleEventPreSaleList eventId={eventId} preSales={preSales} />
            {store}
          </ScrollableTabs>
        </>
      ) : (
        store
      )}
      {hasPreSales && tab === 0 ? (
        <PreSaleCreateButton />
      ) : (
        <AddCollectionButton
          addedIds={collections.map(({ id }) => id)}
          onAdd={actions.onAddCollectionsToEvent}
        />
      )}
    </>
  )
}

function EventSkeleton() {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <>
      <DetailCover expectedRatio={2 / 3} loading />
      <EventInfoSkeleton />
      <Stack sx={{ gap: 4, p: 5 }}>
        {hasPreSales && (
          <Typography variant="h3" component="h2">
            {t('salesManagement')}
          </Typography>
        )}
        <SkeletonText variant="h5" width="50%" />
        <Repeated times={hasPreSales ? 3 : 1}>
          {hasPreSales ? <EventCardSkeleton /> : <CollectionSkeleton hasMenu />}
        </Repeated>
      </Stack>
    </>
  )
}
