import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { IconButton, SkeletonText } from 'quorel-ui'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { EventCardSkeleton } from '#/components/events/EventCardSkeleton'
import { EventInfoSection, EventInfoSkeleton } from '#/components/events/EventInfoSection'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { PictureHeader } from '#/components/layout/PictureHeader'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { PageState } from '#/components/states/PageState'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames, routes } from '#/shell/navigation/routes'
import { CartButton } from '../CartButton'
import { EventBannerList } from './EventBannerList'
import { EventCollectionCard, EventCollectionCardSkeleton } from './EventCollectionCard'
import { EventPreSaleCard } from './EventPreSaleCard'
import type { useEventDetail } from './useEventDetail'

type Props = ViewProps<typeof useEventDetail>
type State = Props['state']

export function EventDetailTemplate({ state, onChangeTab, onClickCart }: Props) {
  const { t } = useTranslator('eventDetail')
  const { page, event, venue } = state
  if (page.status === 'missing') return <NotFoundPage />
  const labels = {
    // The English heading has a place for the date, which stands below it here.
    date: t('startedAt', { date: '' }),
    time: t('eventTime'),
    venue: t('address'),
    venueMap: t('venueMap'),
  }
  return (
    <BaseLayout safeArea={{ pt: 0 }}>
      <PageMeta title={[routeNames.TavrineEventDetail, event?.title]} />
      <EventDetailHeader state={state} onClickCart={onClickCart} />
      {event ? <EventInfoSection event={event} labels={labels} venue={venue} /> : <EventInfoSkeleton />}
      <PageState of={page} placeholder={<OffersSkeleton />}>
        {({ banners }) => (
          <>
            <EventBannerList banners={banners ?? []} userId={state.userId} />
            {state.preSales.items.length ? (
              <ScrollableTabs
                labels={[t('presaleTickets'), t('storeCollection')]}
                value={state.tab}
                onChange={onChangeTab}
                disableAnimateTransitions
              >
                <EventPreSaleList {...state.preSales} />
                <EventStoreCollectionList {...state.collections} />
              </ScrollableTabs>
            ) : (
              <EventStoreCollectionList {...state.collections} heading={t('storeCollection')} />
            )}
          </>
        )}
      </PageState>
    </BaseLayout>
  )
}

function EventDetailHeader({ state, onClickCart }: Pick<Props, 'state' | 'onClickCart'>) {
  const { t } = useTranslator()
  const { handleLoginModal } = useLoginGate()
  return (
    <PictureHeader
      imageUri={state.event?.thumbnail?.uri}
      expectedRatio={2 / 3}
      loading={!state.event}
      defaultBackPage={routes.TavrineEvents}
      right={
        <>
          <IconButton.Notice
            aria-label={t('notification')}
            href={routes.Notifications}
            onClick={handleLoginModal()}
          />
          <CartButton count={state.userCartCount} onClick={onClickCart} />
        </>
      }
    />
  )
}

const EventPreSaleList = ({ items, paging }: State['preSales']) => (
  <Box sx={{ p: 5 }}>
    <InfiniteList
      {...paging}
      nodes={items.map((preSale) => <EventPreSaleCard key={preSale.id} preSale={preSale} />)}
      loadingComponent={
        <Repeated times={3}>
          <EventCardSkeleton />
        </Repeated>
      }
    />
  </Box>
)

const collectionPlaceholders = (
  <Repeated times={3}>
    <EventCollectionCardSkeleton />
  </Repeated>
)

function EventStoreCollectionList({ items, paging, heading }: State['collections'] & { heading?: string }) {
  const { t } = useTranslator('eventDetail')
  return (
    <Box sx={{ p: 5 }}>
      {heading && <SectionTitle>{heading}</SectionTitle>}
      <InfiniteList
        {...paging}
        nodes={items.map((entry) => <EventCollectionCard key={entry.id} eventCollection={entry} />)}
        emptyMessage={t('storeCollectionEmpty')}
        loadingComponent={collectionPlaceholders}
      />
    </Box>
  )
}

const OffersSkeleton = () => (
  <Box sx={{ px: 5, pb: 5 }}>
    <Repeated times={2} spacing={3}>
      <Skeleton variant="rectangular" height={100} sx={{ borderRadius: 2 }} />
    </Repeated>
    <SkeletonText variant="h3" width="40%" sx={{ mt: 7, mb: 4 }} />
    {collectionPlaceholders}
  </Box>
)
