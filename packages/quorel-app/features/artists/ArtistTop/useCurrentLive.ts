import { useQuery } from '@apollo/client/react'
import { ArtistLiveStreamDocument } from '#/api/operations/current-live.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** The artist's live stream, asked for again and again while somebody looks at the page, behind its first frame. */
export function useCurrentLive(artistId: string, isHeldBack: boolean) {
  const { data } = useQuery(ArtistLiveStreamDocument, {
    variables: { artistId },
    skip: !runtimeConfig.modules.liveStream || isHeldBack,
    fetchPolicy: 'network-only',
    pollInterval: 10_000,
    skipPollAttempt: () => document.hidden,
    notifyOnNetworkStatusChange: false,
  })
  return data?.artist?.currentLive ?? null
}
