import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '#/components/rankings/ArtistRankingCard'
import { RankingHeading, RankingHelpButton, RankingPanel } from '#/components/rankings/rankingParts'
import { SegmentedTabs } from '#/components/tabs/SegmentedTabs'
import { useTranslator } from '#/i18n/useTranslator'
import type { useMyRanking } from './useMyRanking'

type Props = ViewProps<typeof useMyRanking>

export function MyRankingTemplate({ state, onChangePeriod }: Props) {
  const { t } = useTranslator('myRanking')
  return (
    <BaseLayout margin header={{ back: true, title: t('title'), right: <RankingHelpButton /> }}>
      <PageMeta />
      <SegmentedTabs
        labels={[t('month'), t('total')]}
        value={state.selected}
        onChange={onChangePeriod}
        disableAnimateTransitions
      >
        <MyRankingStandingList {...state} note={t('aggregationPeriod', { period: state.period })} />
        <MyRankingStandingList {...state} />
      </SegmentedTabs>
    </BaseLayout>
  )
}

function MyRankingStandingList({ rankings, loading, error, note }: Props['state'] & { note?: string }) {
  const { t } = useTranslator('myRanking')
  return (
    <RankingPanel note={note}>
      <RankingHeading>{t('currentStanding')}</RankingHeading>
      <InfiniteList
        {...{ loading, error }}
        nodes={rankings.map(({ id, artist, artistId, latestRankingPeriod: latest }) => (
          <ArtistRankingCard
            key={id}
            userId={artistId}
            displayName={artist?.displayName}
            avatarUrl={artist?.avatar?.smallUri}
            point={latest?.myRanking?.point}
            rank={latest?.myRanking?.rank}
          />
        ))}
        componentProps={{ spacing: 2 }}
        emptyMessage={t('common:emptyMessage')}
        loadingComponent={
          <Repeated times={4} spacing={2}>
            <ArtistRankingCardSkeleton />
          </Repeated>
        }
      />
    </RankingPanel>
  )
}
