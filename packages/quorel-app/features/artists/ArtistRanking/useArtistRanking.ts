import { useQuery } from '@apollo/client/react'
import dayjs from 'dayjs'
import { useState } from 'react'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { DateFormatter } from '#/i18n/formats'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { ArtistRankingDocument } from './ArtistRanking.generated'

const periodTypes = ['monthly', 'yearly'] as const

const monthSoFar = () =>
  [dayjs().startOf('month'), dayjs()].map((day) => DateFormatter.formatDate(day, 'll')).join('〜')

export const useArtistRanking = createPageHook(() => {
  const artistId = useArtistId()
  const [selected, setSelected] = useState(0)
  const [period] = useState(monthSoFar)
  const query = useQuery(ArtistRankingDocument, {
    variables: { artistId, periodType: periodTypes[selected]!, pageInput: { limit: 10 } },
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
      rankings: itemsOf(latest?.rankings),
      loading: !data,
      error,
    },
    actions: { onChangePeriod: setSelected },
  }
})
