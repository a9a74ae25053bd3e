import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Divider from '@mui/material/Divider'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import type { ConsoleEventTicketInfoBoxFragment } from '#/api/fragments/events.generated'
import { FloatingButton } from '#/components/layout/FloatingButton'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { StorageImage } from '#/components/media/StorageImage'
import type { ViewProps } from '#/components/page'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleEventCard } from '#/console/shared/events/ConsoleEventCard'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { areConsoleTipsShown } from '#/shell/config/tenantTraits'
import { routes } from '#/shell/navigation/routes'
import { ConsoleHomeTips } from './ConsoleHomeTips'
import { type HomeArtist, homeCounts, offersMembership } from './homeSections'
import type { useConsoleHome } from './useConsoleHome'

const cardWidth = 316

export function ConsoleHomeTemplate({ state, onInquiry }: ViewProps<typeof useConsoleHome>) {
  const { t } = useTranslator('consoleHome')
  return (
    <ConsolePage menu hasConsoleFooter>
      <PageState of={state.home} placeholder={<HomePlaceholder />}>
        {({ artist, tips }) => (
          <>
            {artist && offersMembership(artist) && <MembershipBanner />}
            {artist && <ConsoleHomeCounts artist={artist} />}
            {areConsoleTipsShown() && <ConsoleHomeTips artistId={state.artistId} tips={tips} />}
          </>
        )}
      </PageState>
      {runtimeConfig.modules.event && (
        <ConsoleHomeTicketStatus events={state.home.data?.events} updatedAt={state.updatedAt} />
      )}
      <FloatingButton size="medium" label={t('inquiry')} bottom={116} onClick={onInquiry}>
        <Icons.Inquiry />
      </FloatingButton>
    </ConsolePage>
  )
}

const HomePlaceholder = () => (
  <Stack sx={{ gap: 1, mb: '15px' }}>
    <Skeleton variant="rectangular" height={124} />
    <Skeleton variant="rectangular" height={200} />
  </Stack>
)

function MembershipBanner() {
  const { t } = useTranslator('consoleHome')
  return (
    <ButtonBase
      href={routes.ConsoleMembershipExplain}
      sx={{ display: 'block', minHeight: 96, bgcolor: 'grey.50' }}
    >
      <StorageImage
        target="common"
        src="images/console/membership_banner.png"
        alt={t('membership')}
        style={{ display: 'block', width: '100%' }}
      />
      <Button
        component="span"
        tabIndex={-1}
        size="small"
        endIcon={<Icons.ChevronRight sx={{ color: 'inherit' }} />}
        sx={{ position: 'absolute', right: 16, bottom: 16 }}
      >
        {t('seeDetail')}
      </Button>
    </ButtonBase>
  )
}

function ConsoleHomeCounts({ artist }: { artist: HomeArtist }) {
  const { t } = useTranslator('consoleHome')
  return (
    <Stack direction="row" divider={<Divider orientation="vertical" flexItem />} sx={{ px: 5, py: 6 }}>
      {homeCounts(artist).map(({ label, count }) => (
        <Stack key={label} sx={{ flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' }}>
          <Typography variant="h3" component="p">
            {count}
          </Typography>
          <Typography variant="caption" color="textSecondary">
            {t(label)}
          </Typography>
        </Stack>
      ))}
    </Stack>
  )
}

const EventPlaceholder = () => (
  <Box sx={{ width: cardWidth, height: 220, borderRadius: 2, bgcolor: 'grey.50' }} />
)

function ConsoleHomeTicketStatus({
  events,
  updatedAt,
}: {
  events?: ConsoleEventTicketInfoBoxFragment[]
  updatedAt: string
}) {
  const { t } = useTranslator('consoleHome')
  return (
    <HomeListSection
      title={t('ticketStatusLabel')}
      listHref={routes.ConsoleTavrineEvents}
      trans={t('eventList')}
      allwayShowList
      // Its line is kept free, so that the cards don't move when the time comes.
      subTitle={updatedAt ? t('subTicketStatusLabel', { date: updatedAt }) : '\u00a0'}
      subTitleTypographyProps={{ align: 'right', color: 'textSecondary' }}
      loading={!events}
      loadingItemLength={3}
      LoadingComponent={EventPlaceholder}
      items={events}
      spacing={3}
      renderItem={(event) => <ConsoleEventCard key={event.id} event={event} width={cardWidth} />}
      EmptyComponent={<EmptyMessage>{t('emptyTicketMessage')}</EmptyMessage>}
    />
  )
}
