import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { StandaloneArtistTheme } from '#/shell/theme/ArtistThemeProvider'
import { PickupEventRow, PickupEventRowSkeleton } from './PickupEventRow'
import type { useMyOwnedTicketsEventSelection } from './useMyOwnedTicketsEventSelection'

export function MyOwnedTicketsEventSelectionTemplate({
  state: { viewer, events, paging },
}: ViewProps<typeof useMyOwnedTicketsEventSelection>) {
  const { t } = useTranslator('myOwnedTicketsEventSelection')
  return (
    <StandaloneArtistTheme>
      <GlobalTabPage viewer={viewer} title={t('title')} margin>
        <Box sx={{ py: 4 }}>
          <Typography variant="h4" component="h2" sx={{ mb: 4 }}>
            {paging.loading && !events.length ? <Skeleton width="75%" /> : t('selectEvent')}
          </Typography>
          <InfiniteList
            {...paging}
            nodes={events.map((event) => <PickupEventRow key={event.id} event={event} />)}
            emptyMessage={t('myOwnedTicketsEventEmptyMessage')}
            loadingComponent={
              <Repeated times={4}>
                <PickupEventRowSkeleton />
              </Repeated>
            }
          />
        </Box>
      </GlobalTabPage>
    </StandaloneArtistTheme>
  )
}
