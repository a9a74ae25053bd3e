import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import { useLiveShare } from '#/components/live/liveScreen'
import { useLiveFeed } from '#/components/live/useLiveFeed'
import { createPageHook } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { textsOf } from '#/i18n/translations'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { LikeLiveStreamDocument } from './LiveDetail.generated'
import { useTip } from './useTip'
import { useWatchedStream } from './useWatchedStream'

export const useLiveDetail = createPageHook(() => {
  const client = useApolloClient()
  const { router } = useRouteNavigation()
  const id = router.query.liveStreamId ?? ''
  const userId = useCurrentUser().user?.uid ?? ''
  const { data, stream, phase, channel } = useWatchedStream(id, userId)
  const artistId = stream?.artistId ?? ''
  const isEnded = phase === 'ended' || phase === 'anotherStream'
  const point = data ? (data.prepaidPointBalance?.balance ?? 0) : null

  const feed = useLiveFeed(id, { skip: !stream?.isAccessible || isEnded })
  const { onSendPoint, onComment, ...tip } = useTip({ id, artistId, userId, feed })
  const onShare = useLiveShare(textsOf('liveDetail'), id, stream?.artist?.displayName)

  const artistHome = artistId ? generatePath(routes.ArtistTop, { artistId }) : undefined
  useLeaveWhen(phase === 'anotherStream', () => artistHome && router.replace(artistHome))

  const { showModal } = usePersonalInfoModal()
  const askForInformation = useEffectEvent(() => showModal?.())
  useEffect(() => {
    if (phase === 'informationOwed') askForInformation()
  }, [phase])

  return {
    state: {
      ...tip,
      phase,
      isEnded,
      feed,
      point,
      artist: stream?.artist,
      isPremium: !!stream?.isPremium,
      isCardRegistered: !!data?.paymentSource?.last4,
      playingAudio: channel.playingAudio,
      playingVideo: channel.playingVideo,
    },
    actions: {
      onShare,
      onSendPoint,
      onToggleAudio: channel.toggleAudio,
      onLeaveChannel() {
        channel.leaveChannel()
        router.goBack(artistHome)
      },
      onComment,
      // Likes come by the dozen: one that is lost is not worth a message.
      onLike: () =>
        void client.mutate({ mutation: LikeLiveStreamDocument, variables: { id } }).catch(() => {}),
    },
  }
})
