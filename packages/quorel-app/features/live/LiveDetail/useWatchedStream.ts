import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import { useFailureMessage, useStoreReset } from '#/components/live/liveScreen'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { ArtistCurrentLiveStreamDocument, LiveDetailDocument } from './LiveDetail.generated'
import { useLiveAudienceChannel } from './useLiveAudienceChannel'
import { viewerPhase } from './viewerRules'

const currentLiveEvery = 5000
const askAgainEvery = 2000

/** A stream, the phase that the service's answers put its viewer in, and the channel while it is live. */
export function useWatchedStream(id: string, uid: string) {
  const isReset = useStoreReset()
  const detail = useQuery(LiveDetailDocument, { variables: { id }, skip: !isReset })
  const data = detail.data ?? detail.previousData
  const isUnknown = !!detail.error && serviceFailure(detail.error).code === 'NOT_FOUND'
  const stream = isUnknown ? null : data?.liveStream

  const poll = useQuery(ArtistCurrentLiveStreamDocument, {
    variables: { artistId: stream?.artistId ?? '' },
    skip: !stream?.artistId,
    pollInterval: currentLiveEvery,
    notifyOnNetworkStatusChange: false,
    fetchPolicy: 'no-cache',
    nextFetchPolicy: 'no-cache',
  })
  const currentLive = poll.data?.artist?.currentLive
  useFailureMessage({
    error: !isUnknown && (detail.error ?? poll.error),
    loading: detail.loading || poll.loading,
  })

  const [isOver, setOver] = useState(false)
  const phase = viewerPhase({ stream, user: data?.user, currentLive, isOver })
  const channel = useLiveAudienceChannel(phase === 'live' ? stream : undefined, uid)
  if (!isOver && (phase === 'ended' || channel.tokenExpired)) setOver(true)

  const { startPolling, stopPolling } = detail
  const hasBegun = phase === 'waiting' && currentLive?.status === LiveStreamStatus.Live
  const isBehind = hasBegun || (!!detail.error && !isUnknown)
  useEffect(() => {
    if (!isBehind) return
    startPolling(askAgainEvery)
    return stopPolling
  }, [isBehind, startPolling, stopPolling])

  return { data, stream, phase, channel }
}
