import type {
  RankingBaseConnectionFragment,
  RankingUserWithoutIdConnectionFragment,
} from '#/api/fragments/campaigns-and-rankings.generated'
import { RankingBadge, RankingBadgeSkeleton } from '#/components/rankings/RankingBadge'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'

type Standing = Pick<RankingBaseConnectionFragment, 'id' | 'artistId' | 'artist'> & {
  latestRankingPeriod: { myRanking: Pick<RankingUserWithoutIdConnectionFragment, 'rank'> | null } | null
}

/** A fan's medals of this month; nothing when there is no ranking. */
export function MonthlyRankingsSection({
  rankings,
  loading,
}: {
  rankings: readonly Standing[]
  loading?: boolean
}) {
  const { t } = useTranslator('userProfile')
  if (!loading && !rankings.length) return null
  return (
    <HomeListSection
      title={t('monthlyRanking')}
      spacing={4}
      cardWidth={64}
      loading={loading}
      loadingItemLength={8}
      LoadingComponent={RankingBadgeSkeleton}
      items={rankings}
      renderItem={({ id, artistId, artist, latestRankingPeriod }) => (
        <RankingBadge key={id} rank={latestRankingPeriod?.myRanking?.rank} userId={artistId} user={artist} />
      )}
    />
  )
}
