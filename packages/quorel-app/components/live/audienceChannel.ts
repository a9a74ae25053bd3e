import { enter, liveVideoClient, liveVideoElementId } from './liveVideoClient'
import type { MediaKind, Pass, RemoteTrack, VideoRoom } from './rooms/VideoRoom'

export type AudienceState = { playingVideo: boolean; playingAudio: boolean; tokenExpired: boolean }

const flags = { video: 'playingVideo', audio: 'playingAudio' } as const

/** One stay of a fan in a channel. */
export function createAudienceChannel(
  onChange: (change: Partial<AudienceState>) => void,
  inTurn = liveVideoClient,
) {
  const tracks: Partial<Record<MediaKind, RemoteTrack>> = {}
  let isSounding = false
  let isLeft = false
  let exit: (() => Promise<void>) | undefined

  function setPlaying(kind: MediaKind, isPlaying: boolean) {
    const track = tracks[kind]
    if (!track) return
    if (kind === 'audio') isSounding = isPlaying
    onChange({ [flags[kind]]: isPlaying })
    if (isPlaying) track.play(liveVideoElementId)
    else track.stop()
  }

  // A track that can't be had isn't played: the backdrop stays.
  const quietly = (work: (room: VideoRoom) => Promise<void>) =>
    void inTurn(async (room) => isLeft || work(room)).catch(() => {})

  async function subscribe(room: VideoRoom, uid: string, kind: MediaKind) {
    tracks[kind]?.stop()
    const track = await room.subscribe(uid, kind)
    if (isLeft) return
    tracks[kind] = track
    setPlaying(kind, true)
  }

  const events = {
    published: (uid: string, kind: MediaKind) => quietly((room) => subscribe(room, uid, kind)),
    unpublished: (uid: string, kind: MediaKind) =>
      quietly(async (room) => {
        const track = tracks[kind]
        setPlaying(kind, false)
        delete tracks[kind]
        await track?.unsubscribe()
        // Another window of the artist may still be on air.
        await subscribe(room, uid, kind)
      }),
    tokenExpired: () => onChange({ playingVideo: false, tokenExpired: true }),
    soundRefused: () => setPlaying('audio', false),
  }

  return {
    joinChannel: (pass: Pass) =>
      inTurn(async (room) => {
        if (!isLeft) exit = await enter(room, pass, 'audience', events)
      }),
    async leaveChannel() {
      if (isLeft) return
      isLeft = true
      for (const kind of ['video', 'audio'] as const) {
        setPlaying(kind, false)
        delete tracks[kind]
      }
      await inTurn(async () => exit?.()).catch(() => {})
    },
    // Not in turn: sound may only start within the tap.
    toggleAudio: () => setPlaying('audio', !isSounding),
  }
}
