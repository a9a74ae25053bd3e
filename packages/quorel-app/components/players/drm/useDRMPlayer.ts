import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { fetchUnit, recoverFromChunkLoadError } from '#/shell/navigation/chunkRecovery'
import { reportError } from '#/shell/services/crashReporting'
import { requireToken, useAccessToken } from '#/shell/session/accessToken'
import { listen, usePlayback } from '../playback'
import type { DrmPlayer, DrmPlayerOptions } from './DrmPlayer'
import { type DrmAddresses, drmSources } from './drmSources'
import { type CreateDrmPlayer, loadDrmPlayer } from './loadDrmPlayer'

interface Settings {
  source: DrmAddresses
  onPlay?: () => void
  /** Takes the place of the report and the message. */
  onFailure?: (error: unknown) => void
  opts?: DrmPlayerOptions
  /** The position stays at the end. */
  isMagazine?: boolean
}

// The players of one page fail together, and the user is told once.
let quietUntil = 0

/** A protected player in the container that is given `ref`, as soon as its code and the user's token are there. */
export function useDRMPlayer({
  source: { dashUri, hlsUri },
  onPlay,
  onFailure,
  opts = {},
  isMagazine,
}: Settings) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const { accessToken, isPending } = useAccessToken()
  const [host, setHost] = useState<HTMLElement | null>(null)
  const [library, setLibrary] = useState<{ createDrmPlayer: CreateDrmPlayer }>()
  const [player, setPlayer] = useState<DrmPlayer | null>(null)
  const [failed, setFailed] = useState<DrmPlayer>()
  const isRenewed = useRef(false)
  const { mutedAutoplay } = opts

  useEffect(() => {
    fetchUnit(loadDrmPlayer).then(setLibrary, recoverFromChunkLoadError)
  }, [])

  const onStart = useEffectEvent(() => onPlay?.())
  const onError = useEffectEvent((error: unknown) => {
    if (onFailure) return onFailure(error)
    reportError(error, 'useDRMPlayer')
    if (performance.now() < quietUntil) return
    quietUntil = performance.now() + 3000
    showError(t('theoPlayerError'))
  })
  useEffect(() => {
    if (!accessToken) return
    const created = library?.createDrmPlayer(host, { mutedAutoplay })
    if (!created) return
    const stopListening = listen(created, {
      play: () => onStart(),
      ended: () => created.pause(),
      error: (event) => {
        setFailed(created)
        onError((event as ErrorEvent).error)
      },
    })
    created.autoplay = mutedAutoplay === 'all'
    // A player that takes another's place may come long after the page, whose token has run out by then.
    created.source = requireToken().then((token) => drmSources({ dashUri, hlsUri }, token ?? accessToken))
    // An iPhone lets an element sound only once it was started during a press, which is over when the source is there.
    if (isRenewed.current) created.play().catch(() => {})
    isRenewed.current = false
    setPlayer(created)
    return () => {
      stopListening()
      created.destroy()
      setPlayer(null)
    }
  }, [library, host, accessToken, dashUri, hlsUri, mutedAutoplay])

  const playback = usePlayback(player, { restsAtEnd: isMagazine })
  const playable = playback.duration > 0
  return {
    player,
    playback,
    ref: setHost,
    accessToken,
    /** The token was asked for, and there is none. */
    isUnauthorized: !accessToken && !isPending,
    playable,
    /** Neither playable nor failed yet. */
    isWaiting: !playable && failed !== player,
    /** Puts another player in the place of one that has failed, and tells whether it had. */
    renewFailed() {
      const hasFailed = failed === player
      isRenewed.current = hasFailed
      if (hasFailed) setLibrary((known) => known && { ...known })
      return hasFailed
    },
  }
}

/** Starts a player at a press. In the place of one that has failed, another starts. */
export function useStart({ playback, renewFailed }: ReturnType<typeof useDRMPlayer>) {
  const { play } = playback
  const isOwed = useRef(false)
  useEffect(() => {
    if (isOwed.current) play()
    isOwed.current = false
  }, [play])
  return () => {
    isOwed.current = renewFailed()
    play()
  }
}

/** Plays while `autoplay` is on. Else it is started and stopped at once: phones fetch nothing before a start. */
export function usePreparedDrmPlayer(source: DrmAddresses, autoplay = false) {
  const prepared = useDRMPlayer({ source })
  const { play, pause } = prepared.playback
  const renewFailed = useEffectEvent(prepared.renewFailed)
  useEffect(() => {
    if (autoplay) renewFailed()
  }, [autoplay])
  useEffect(() => {
    play()
    if (!autoplay) pause()
  }, [play, pause, autoplay])
  return prepared
}
