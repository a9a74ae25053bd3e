import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type AudienceState, createAudienceChannel } from '#/components/live/audienceChannel'
import { useBeforeUnload, useVideoError } from '#/components/live/liveScreen'

const silent: AudienceState = { playingVideo: false, playingAudio: false, tokenExpired: false }

type Channel = { token?: string | null; channelName?: string | null }

/** Stays in the channel for as long as it is given one. */
export function useLiveAudienceChannel(given: Channel | null | undefined, uid: string) {
  const { token, channelName } = given ?? {}
  const [state, setState] = useState(silent)
  const channel = useRef<ReturnType<typeof createAudienceChannel>>(undefined)
  const onRefused = useEffectEvent(useVideoError())

  useEffect(() => {
    if (!token || !channelName || !uid) return
    const stay = createAudienceChannel((change) => setState((before) => ({ ...before, ...change })))
    channel.current = stay
    stay
      .joinChannel({ token, channelName, uid })
      .catch((error) => channel.current === stay && onRefused(error))
    return () => {
      channel.current = undefined
      void stay.leaveChannel()
    }
  }, [token, channelName, uid])

  const leaveChannel = () => void channel.current?.leaveChannel()
  useBeforeUnload(leaveChannel)
  return { ...state, leaveChannel, toggleAudio: () => channel.current?.toggleAudio() }
}
