import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type AudienceState, createAudienceChannel } from '#/components/live/audienceChannel'
import { useBeforeUnload, useVideoError } from '#/components/live/liveScreen'
import type { Pass } from '#/components/live/rooms/VideoRoom'
import type { LiveDetailQuery } from './LiveDetail.generated'

const silent: AudienceState = { playingVideo: false, playingAudio: false, tokenExpired: false }

const pauseAfterRefusal = 3000

/** Stays in the channel for as long as it is given one. */
export function useLiveAudienceChannel(given: LiveDetailQuery['liveStream'] | undefined, uid: string) {
  const { token, channelName } = given ?? {}
  const [state, setState] = useState(silent)
  const channel = useRef<ReturnType<typeof createAudienceChannel>>(undefined)
  const onRefused = useEffectEvent(useVideoError())

  useEffect(() => {
    if (!token || !channelName || !uid) return
    const stay = createAudienceChannel((change) => setState((before) => ({ ...before, ...change })))
    channel.current = stay
    let timer: ReturnType<typeof setTimeout>
    let wasTold = false
    async function join(pass: Pass) {
      try {
        await stay.joinChannel(pass)
      } catch (error) {
        if (channel.current !== stay) return
        if (!wasTold) onRefused(error)
        wasTold = true
        timer = setTimeout(join, pauseAfterRefusal, pass)
      }
    }
    void join({ token, channelName, uid })
    return () => {
      clearTimeout(timer)
      channel.current = undefined
      void stay.leaveChannel()
    }
  }, [token, channelName, uid])

  const leaveChannel = () => void channel.current?.leaveChannel()
  useBeforeUnload(leaveChannel)
  return { ...state, leaveChannel, toggleAudio: () => channel.current?.toggleAudio() }
}
