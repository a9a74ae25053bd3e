import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { backToArtistHome } from '#/components/layout/useArtistTab'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { RankingRow, RankingRowSkeleton } from '#/components/rankings/RankingRow'
import { RankingHeading, RankingHelpButton, RankingPanel } from '#/components/rankings/rankingParts'
import { SegmentedTabs } from '#/components/tabs/SegmentedTabs'
import { useTranslator } from '#/i18n/useTranslator'
import type { useArtistRanking } from './useArtistRanking'

type Props = ViewProps<typeof useArtistRanking>

export function ArtistRankingTemplate({ state, onChangePeriod }: Props) {
  const { t } = useTranslator('artistRanking')
  const title = t('title', { displayName: state.artist?.displayName ?? '' })
  return (
    <BaseLayout margin header={{ title, right: <RankingHelpButton />, ...backToArtistHome(state.artistId) }}>
      <PageMeta title={title} />
      <SegmentedTabs
        labels={[t('month'), t('total')]}
        value={state.selected}
        onChange={onChangePeriod}
        disableAnimateTransitions
      >
        <ArtistRankingList state={state} note={t('aggregationPeriod', { period: state.period })} />
        <ArtistRankingList state={state} />
      </SegmentedTabs>
    </BaseLayout>
  )
}

function ArtistRankingList({ state, note }: Pick<Props, 'state'> & { note?: string }) {
  const { t } = useTranslator('artistRanking')
  const { myRanking, user, rankings, loading, error } = state
  return (
    <RankingPanel note={note}>
      <RankingHeading>{t('currentStanding')}</RankingHeading>
      {myRanking || user ? <RankingRow rankingUser={myRanking} user={user} /> : <RankingRowSkeleton />}
      <RankingHeading>{t('top10')}</RankingHeading>
      <InfiniteList
        nodes={rankings.map((entry) => <RankingRow key={entry.id} rankingUser={entry} />)}
        componentProps={{ spacing: 2 }}
        loading={loading}
        error={error}
        loadingComponent={
          <Repeated times={4} spacing={2}>
            <RankingRowSkeleton />
          </Repeated>
        }
        emptyMessage={t('common:emptyMessage')}
      />
    </RankingPanel>
  )
}
