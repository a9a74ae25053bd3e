import sdk, { type IAgoraRTCRemoteUser } from 'agora-rtc-sdk-ng'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { MediaKind, VideoRoom } from './VideoRoom'

export function createRoom(): VideoRoom {
  const client = sdk.createClient({ mode: 'live', codec: 'vp8' })
  const isDevelopment = runtimeConfig.environment === 'development'
  sdk.setLogLevel(isDevelopment ? 1 : 3)
  if (!isDevelopment) sdk.enableLogUpload()

  return {
    async join({ channelName, token, uid }, role) {
      await client.setClientRole(role)
      await client.join(runtimeConfig.agoraAppId, channelName, token, uid)
    },
    leave: () => client.leave(),

    async makeTrack(kind, facingMode) {
      const camera = kind === 'video' ? await sdk.createCameraVideoTrack({ facingMode }) : undefined
      const track = camera ?? (await sdk.createMicrophoneAudioTrack())
      return {
        isEnabled: () => track.enabled,
        setEnabled: (enabled) => track.setEnabled(enabled),
        publish: () => client.publish(track),
        unpublish: () => client.unpublish(track),
        play: (elementId, mirror) => camera?.play(elementId, { mirror }),
        stop: () => track.stop(),
        close: () => track.close(),
      }
    },

    async subscribe(uid, kind) {
      const track = await (kind === 'video' ? client.subscribe(uid, 'video') : client.subscribe(uid, 'audio'))
      return {
        play: (elementId) => track.play(elementId),
        stop: () => track.stop(),
        unsubscribe: () => client.unsubscribe(uid, kind),
      }
    },

    listen({ published, unpublished, tokenExpired, soundRefused }) {
      const ofMedia =
        (handler: typeof published) => (user: IAgoraRTCRemoteUser, kind: MediaKind | 'datachannel') => {
          if (kind !== 'datachannel') handler?.(String(user.uid), kind)
        }
      const handlers = Object.entries({
        'user-published': ofMedia(published),
        'user-unpublished': ofMedia(unpublished),
        'token-privilege-did-expire': () => tokenExpired?.(),
      })
      for (const [event, handler] of handlers) client.on(event, handler)
      sdk.onAudioAutoplayFailed = soundRefused
      return () => {
        for (const [event, handler] of handlers) client.off(event, handler)
        sdk.onAudioAutoplayFailed = undefined
      }
    },
  }
}
