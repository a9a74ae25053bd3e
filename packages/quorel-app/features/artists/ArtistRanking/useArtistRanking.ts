import { useQuery } from '@apollo/client/react'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useRankingPeriod } from '#/components/rankings/useRankingPeriod'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { ArtistRankingDocument } from './ArtistRanking.generated'

const limit = 10

export const useArtistRanking = createPageHook(() => {
  const artistId = useArtistId()
  const { selected, periodType, period, onChangePeriod } = useRankingPeriod()
  const query = useQuery(ArtistRankingDocument, {
    variables: { artistId, periodType, pageInput: { limit } },
  })
  const { data, error } = useLoaded(query)
  const latest = data?.artistRankings?.latestRankingPeriod

  return {
    state: {
      artistId,
      // The title keeps its name while the other period is fetched.
      artist: (data ?? query.previousData)?.artistRankings?.artist,
      selected,
      period,
      user: data?.user,
      myRanking: latest?.myRanking,
      // Other screens bring longer pages of the same list.
      rankings: itemsOf(latest?.rankings).slice(0, limit),
      loading: !data,
      error,
    },
    actions: { onChangePeriod },
  }
})
