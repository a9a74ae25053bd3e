import Box from '@mui/material/Box'
import { SkeletonText } from 'quorel-ui'
import { EventListCard, EventListCardSkeleton } from '#/components/events/EventListCard'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { useTranslator } from '#/i18n/useTranslator'
import { StandaloneArtistTheme } from '#/shell/theme/ArtistThemeProvider'
import type { useEvents } from './useEvents'

export function EventsTemplate({ state: { viewer, events, paging } }: ViewProps<typeof useEvents>) {
  const { t } = useTranslator('events')
  return (
    <StandaloneArtistTheme>
      <GlobalTabPage viewer={viewer} title={t('title')} margin>
        <Box sx={{ py: 4 }}>
          {events.length > 0 && <SectionTitle>{t('eventLabel')}</SectionTitle>}
          <InfiniteList
            {...paging}
            nodes={events.map((event) => <EventListCard key={event.id} event={event} />)}
            emptyMessage={t('emptyMessage')}
            loadingComponent={
              <>
                <SkeletonText variant="h3" width="40%" sx={{ mb: 4 }} />
                <Repeated times={3}>
                  <EventListCardSkeleton />
                </Repeated>
              </>
            }
          />
        </Box>
      </GlobalTabPage>
    </StandaloneArtistTheme>
  )
}
