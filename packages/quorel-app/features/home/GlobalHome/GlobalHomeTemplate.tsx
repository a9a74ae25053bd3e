import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import { CampaignListRow } from '#/components/campaigns/CampaignListRow'
import { SectionBox } from '#/components/layout/boxes'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import { LowerParts } from '#/components/layout/LowerParts'
import { paintedAhead } from '#/components/lists/paintedAhead'
import { useLoginGate } from '#/components/login/loginGate'
import { OfficialNotices, OfficialNoticesSkeleton } from '#/components/notices/OfficialNotices'
import type { ViewProps } from '#/components/page'
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '#/components/rankings/ArtistRankingCard'
import { EventRow, GachaRow, MissionRow } from '#/components/sections/cardRows'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isHomeFeedHidden, isHomeOfArtistsHidden } from '#/shell/config/tenantTraits'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { BannerCarousel } from './BannerCarousel'
import { HomeArtists } from './HomeArtists'
import { HomeFeed } from './HomeFeed'
import { HomeTopBar } from './HomeTopBar'
import type { useGlobalHome } from './useGlobalHome'

type Props = ViewProps<typeof useGlobalHome>

export function GlobalHomeTemplate(props: Props) {
  const { state } = props
  // Each section draws its own placeholder.
  const sections = <Sections {...props} />
  return (
    <GlobalTabPage viewer={state.viewer}>
      <HomeTopBar
        loading={state.page.status === 'loading'}
        viewer={state.viewer}
        balance={state.loading ? null : (state.prepaidPointBalance?.balance ?? 0)}
      />
      <PageState of={state.page} placeholder={sections}>
        {sections}
      </PageState>
    </GlobalTabPage>
  )
}

function Sections({ state, ...actions }: Props) {
  const { t } = useTranslator('globalHome')
  const { isLoggedIn: isSigned } = useLoginGate()
  const { loading, user, notifications } = state
  const feed = state.isLoggedIn && !isHomeFeedHidden() && <HomeFeed {...state} {...actions} />
  return (
    <Stack spacing={8} useFlexGap sx={{ pt: 2, pb: 8, '& > section': paintedAhead }}>
      <BannerCarousel loading={loading} banners={state.banners} userId={user?.id} />
      {loading && <OfficialNoticesSkeleton />}
      {!!notifications.length && (
        <OfficialNotices
          title={t('officialNotificationLabel')}
          notices={notifications}
          trans={t('toList')}
          listHref={generatePath(routes.OfficialInformation)}
        />
      )}
      {!isHomeOfArtistsHidden() && <HomeArtists {...state} />}
      {isSigned && <MyRankings loading={loading} rankings={state.organizationArtistRankings} />}
      {loading ? (
        feed
      ) : (
        <LowerParts>
          {state.isLoggedIn && <Campaigns campaigns={state.entryCampaignRankings ?? []} />}
          {state.isLoggedIn && (
            <MissionRow
              title={t('newMissionLabel')}
              trans={t('toList')}
              listHref={generatePath(routes.GlobalEvents, { tab: 'mission' })}
              items={itemsOf(state.followArtistMissions)}
            />
          )}
          {state.isLoggedIn && (
            <GachaRow title={t('newGachasLabel')} items={itemsOf(state.followArtistGachas)} />
          )}
          <EventRow
            title={t('newEventsLabel')}
            trans={t('toList')}
            listHref={generatePath(routes.TavrineEvents)}
            items={itemsOf(state.events)}
          />
          {feed}
        </LowerParts>
      )}
    </Stack>
  )
}

type State = Props['state']

interface MyRankingsProps {
  loading: boolean
  rankings: State['organizationArtistRankings']
}

function MyRankings({ loading, rankings }: MyRankingsProps) {
  const { t } = useTranslator('globalHome')
  const monthly = rankings.filter(({ latestRankingPeriod }) => latestRankingPeriod?.periodType === 'monthly')
  if (!loading && !monthly.length) return null
  return (
    <SectionBox sx={{ px: 5 }}>
      <SectionTitle trans={t('toList')} listHref={generatePath(routes.MyRanking)}>
        {t('organizationArtistRankingTitle')}
      </SectionTitle>
      <Stack spacing={2}>
        {loading && [0, 1, 2].map((place) => <ArtistRankingCardSkeleton key={place} />)}
        {monthly.map(({ id, artist, artistId, latestRankingPeriod }) => (
          <Fade key={id}>
            <ArtistRankingCard
              displayName={artist?.displayName}
              avatarUrl={artist?.avatar?.smallUri}
              point={latestRankingPeriod?.myRanking?.point}
              rank={latestRankingPeriod?.myRanking?.rank}
              userId={artistId}
            />
          </Fade>
        ))}
      </Stack>
    </SectionBox>
  )
}

function Campaigns({ campaigns }: { campaigns: NonNullable<State['entryCampaignRankings']> }) {
  const { t } = useTranslator('globalHome')
  if (!runtimeConfig.modules.campaign || !campaigns.length) return null
  return (
    <SectionBox sx={{ px: 5, py: 6, bgcolor: 'grey.50' }}>
      <SectionTitle>{t('rankingLabel')}</SectionTitle>
      <Stack spacing={4}>
        {campaigns.map((campaign) => (
          <Fade key={campaign.id}>
            <CampaignListRow campaign={campaign} />
          </Fade>
        ))}
      </Stack>
    </SectionBox>
  )
}
