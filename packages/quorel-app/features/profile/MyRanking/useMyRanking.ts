import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { activeRankings } from '#/components/profile/activeRankings'
import { useRankingPeriod } from '#/components/rankings/useRankingPeriod'
import { useLoaded } from '#/shell/data/useLoaded'
import { MyRankingDocument } from './MyRanking.generated'

export const useMyRanking = createPageHook(() => {
  const { selected, periodType, period, onChangePeriod } = useRankingPeriod()
  const { data, error } = useLoaded(
    useQuery(MyRankingDocument, { variables: { periodType, pageInput: { limit: 10 } } }),
  )
  return {
    state: {
      selected,
      period,
      rankings: activeRankings(data?.organizationArtistRankings),
      loading: !data,
      error,
    },
    actions: { onChangePeriod },
  }
})
