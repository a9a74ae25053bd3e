import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import { useFailureMessage, useLiveShare, useStoreReset } from '#/components/live/liveScreen'
import { useLiveFeed } from '#/components/live/useLiveFeed'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { textsOf } from '#/i18n/translations'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { dropChoices, keepChoices, readChoices } from '../liveChoices'
import { useBroadcastMedia } from '../useBroadcastMedia'
import { useLiveEnd } from '../useLiveEnd'
import { ConsoleLiveDetailDocument } from './ConsoleLiveDetail.generated'

export const useConsoleLiveDetailPage = createPageHook(() => {
  const id = useRouteNavigation().router.query.liveStreamId ?? ''
  const artistId = useConsoleArtistId()
  const isReset = useStoreReset()
  const query = useQuery(ConsoleLiveDetailDocument, {
    variables: { id },
    skip: !isReset,
    pollInterval: 10_000,
  })
  useFailureMessage(query)
  const { liveStream: stream, artist } = query.data ?? query.previousData ?? {}
  const isEnded = stream?.status === LiveStreamStatus.Ended
  const feed = useLiveFeed(id, { skip: !stream })

  const { media, controls, showVideoError, tokenExpired, ...devices } = useBroadcastMedia()
  const [showComment, setShowComment] = useState(false)
  /** Set once the stored choices are in force. */
  const storedShowComment = useRef<boolean>(undefined)

  const setUp = useEffectEvent(async () => {
    const { showComment = false, ...choices } = await readChoices()
    setShowComment(showComment)
    await media.prepareChannel(choices).then(() => {
      storedShowComment.current = showComment
    }, showVideoError)
  })
  const isRunning = !!stream && !isEnded
  const whenSetUp = useRef<Promise<void>>(undefined)
  useEffect(() => {
    if (isRunning) whenSetUp.current = setUp()
  }, [isRunning])

  const goOnAir = useEffectEvent(async () => {
    await whenSetUp.current
    const pass = { token: stream?.token ?? '', channelName: stream?.channelName ?? '', uid: artistId }
    await media.createChannel(pass).catch(showVideoError)
  })
  // The service may call a stream live only a moment after its start.
  const isLive = stream?.status === LiveStreamStatus.Live
  useEffect(() => {
    if (isLive) void goOnAir()
  }, [isLive])

  // A reload keeps the choices, also those made on air; leaving the route drops them.
  const { playingVideo, playingAudio, facingMode } = devices
  useEffect(() => {
    if (storedShowComment.current !== undefined)
      void keepChoices({ playingVideo, playingAudio, facingMode }, storedShowComment.current)
  }, [playingVideo, playingAudio, facingMode])
  useEffect(() => dropChoices, [])

  const { onStopStream, finish, endingLiveStream } = useLiveEnd(id, media.leaveChannel)
  useLeaveWhen(isEnded, finish)
  useLeaveWhen(tokenExpired, onStopStream)

  return {
    state: {
      artistId,
      artist,
      isMissing: stream === null,
      startedAt: stream?.startedAt,
      isPremium: !!stream?.isPremium,
      playingVideo,
      playingAudio,
      showComment,
      endingLiveStream,
      feed,
    },
    actions: {
      ...controls,
      toggleComment: () => setShowComment(!showComment),
      onStopStream,
      onShare: useLiveShare(textsOf('consoleLiveDetail'), id, artist?.displayName),
    },
  }
})
