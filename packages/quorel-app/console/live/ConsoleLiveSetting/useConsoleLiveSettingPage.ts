import { useQuery } from '@apollo/client/react'
import { useEffect, useEffectEvent, useState } from 'react'
import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import { useTwitterIntegration } from '#/components/integrations/useTwitterIntegration'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { isChargeFailure } from '#/shell/data/showChargeFailure'
import { type ChargeOutcome, useCharge } from '#/shell/data/useCharge'
import { useFailure } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { keepChoices } from '../liveChoices'
import { useBroadcastMedia } from '../useBroadcastMedia'
import { useLiveEnd } from '../useLiveEnd'
import {
  ConsoleLiveSettingDocument,
  CreateLiveStreamDocument,
  StartLiveStreamDocument,
} from './ConsoleLiveSetting.generated'
import { carrySettings, type LiveSettings, takeCarriedSettings } from './liveSettings'

const livePath = (liveStreamId: string) => generatePath(routes.ConsoleLiveDetail, { liveStreamId })

export const useConsoleLiveSettingPage = createPageHook(() => {
  const { t } = useTranslator('consoleLiveSetting')
  const { router } = useRouteNavigation()
  const { showError, withdraw } = useOwnMessages()
  const twitter = useTwitterIntegration({ messages: { connected: t('connectedTwitter') } })
  const [showComment, setShowComment] = useState(true)
  const [savedSettings, setSavedSettings] = useState<LiveSettings>({ withTwitter: false, isPremium: false })

  const { media, controls, playingVideo, playingAudio, showVideoError } = useBroadcastMedia()
  // Until then both look turned off, and the stream would start so.
  const [isOpening, setOpening] = useState(true)
  const open = useEffectEvent(async () => {
    setSavedSettings(takeCarriedSettings())
    await media.prepareChannel().catch(showVideoError)
    setOpening(false)
  })
  useEffect(() => void open(), [])

  const query = useQuery(ConsoleLiveSettingDocument, freshlyAsked)
  const artist = (query.data ?? query.previousData)?.artist
  const currentLive = artist?.currentLive
  const { onStopStream, endingLiveStream } = useLiveEnd(currentLive?.id, media.leaveChannel)

  const create = useCharge(CreateLiveStreamDocument, { keyed: false })
  const start = useCharge(StartLiveStreamDocument, {
    keyed: false,
    next: routes.ConsoleLiveDetail,
    async recover({ id }, ask) {
      const running = (await ask(ConsoleLiveSettingDocument)).artist?.currentLive
      return running?.id === id && running.status === LiveStreamStatus.Live
    },
  })

  // A stream may be running behind the failure: then its dialog opens.
  async function onFailure(result: ChargeOutcome<unknown>) {
    if (!isChargeFailure(result)) return
    showError(result.error)
    await query.refetch().catch(() => {})
  }

  async function goOnAir(id: string) {
    const started = await start.charge(
      { id, input: { withTwitter: savedSettings.withTwitter } },
      async () => {
        await keepChoices(media.getState(), showComment)
        router.replace(livePath(id))
      },
    )
    await onFailure(started)
  }

  async function onStartLiveStream() {
    withdraw()
    if (query.error) {
      const answer = await query.refetch().catch(showError)
      if (!answer || answer.data?.artist?.currentLive) return
    }
    const inputs = { isPremium: savedSettings.isPremium }
    const created = await create.charge({ inputs }, ({ createLiveStream }) =>
      goOnAir(createLiveStream?.id ?? ''),
    )
    await onFailure(created)
  }

  function onRestartStream() {
    if (!currentLive) return
    // Its start has failed: on its page the artist would speak to nobody.
    if (currentLive.status === LiveStreamStatus.Ready) {
      withdraw()
      void goOnAir(currentLive.id)
    } else router.push(livePath(currentLive.id))
  }

  return {
    state: {
      artistId: useConsoleArtistId(),
      artist,
      error: useFailure(query),
      creating: create.busy || query.loading || isOpening,
      starting: start.busy || isOpening,
      currentLive: create.busy ? undefined : currentLive,
      isConnectedTwitter: twitter.connected,
      playingVideo,
      playingAudio,
      showComment,
      savedSettings,
      endingLiveStream,
    },
    actions: {
      ...controls,
      toggleComment: () => setShowComment(!showComment),
      onClose: () => router.goBack(routes.ConsoleDashboard),
      onStartLiveStream,
      onConnectTwitter: (settings: LiveSettings) => carrySettings(settings, twitter.connectTwitter),
      onSaveSettings: (settings: LiveSettings) => setSavedSettings(settings),
      onStopStream,
      onRestartStream,
    },
  }
})
