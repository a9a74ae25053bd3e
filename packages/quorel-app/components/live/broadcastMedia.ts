import { enter, liveVideoClient, liveVideoElementId } from './liveVideoClient'
import type { FacingMode, LocalTrack, MediaKind, Pass, VideoRoom } from './rooms/VideoRoom'

export type BroadcastState = {
  playingVideo: boolean
  playingAudio: boolean
  facingMode: FacingMode
  tokenExpired: boolean
}

export const offAir: BroadcastState = {
  playingVideo: false,
  playingAudio: false,
  facingMode: 'user',
  tokenExpired: false,
}

type MediaChoices = { showVideo?: boolean; playAudio?: boolean; facingMode?: FacingMode }

const kinds = ['audio', 'video'] as const

/** One window of a browser is on air at a time; the next waits until it is closed. Gives what ends the turn. */
const turnOnAir = (channelName: string) =>
  new Promise<() => void>((resolve) => {
    void navigator.locks.request(`on air ${channelName}`, () => new Promise<void>((end) => resolve(end)))
  })

/** The camera and the microphone of one screen, from its preview to the end. Once left, it opens nothing. */
export function createBroadcastMedia(onChange: (state: BroadcastState) => void, inTurn = liveVideoClient) {
  const tracks: Partial<Record<MediaKind, LocalTrack>> = {}
  let state = offAir
  let isLeft = false
  let exit: (() => Promise<void>) | undefined
  let endTurn: (() => void) | undefined

  function tell(change?: Partial<BroadcastState>) {
    state = {
      ...state,
      playingVideo: !!tracks.video?.isEnabled(),
      playingAudio: !!tracks.audio?.isEnabled(),
      ...change,
    }
    onChange(state)
  }

  // The flags say what the devices do, also when a step has failed halfway.
  const step = (work: (room: VideoRoom) => Promise<void>) =>
    inTurn(async (room) => {
      try {
        if (!isLeft) await work(room)
      } catch (error) {
        if (!isLeft) throw error
      } finally {
        if (!isLeft) tell()
      }
    })

  function close(kind: MediaKind) {
    tracks[kind]?.stop()
    tracks[kind]?.close()
    delete tracks[kind]
  }

  async function open(room: VideoRoom, kind: MediaKind, facingMode = state.facingMode) {
    close(kind)
    const track = await room.makeTrack(kind, facingMode)
    tracks[kind] = track
    // The browser may have asked for permission while the screen was left.
    if (isLeft) close(kind)
    return track
  }

  const show = () => tracks.video?.play(liveVideoElementId, state.facingMode === 'user')

  async function turnOn(room: VideoRoom, kind: MediaKind) {
    if (tracks[kind]) await tracks[kind].setEnabled(true)
    else await open(room, kind)
    if (kind === 'video') show()
    if (exit) await tracks[kind]?.publish()
  }

  const toggle = (kind: MediaKind) => () =>
    step(async (room) => {
      const track = tracks[kind]
      if (!track?.isEnabled()) return turnOn(room, kind)
      track.stop()
      await track.setEnabled(false)
    })

  /** The devices go at once, whatever still waits for its turn. */
  async function leaveChannel() {
    if (isLeft) return
    isLeft = true
    kinds.forEach(close)
    await inTurn(async () => exit?.()).catch(() => {})
    endTurn?.()
  }

  function tokenExpired() {
    void leaveChannel()
    tell({ tokenExpired: true })
  }

  const goOnAir = (pass: Pass) =>
    step(async (room) => {
      exit = await enter(room, pass, 'host', { tokenExpired })
      for (const kind of kinds) if (tracks[kind]?.isEnabled()) await tracks[kind].publish()
    })

  return {
    getState: () => state,
    prepareChannel: ({ showVideo = true, playAudio = true, facingMode = 'user' }: MediaChoices = {}) =>
      step(async (room) => {
        const wanted = { video: showVideo, audio: playAudio }
        state = { ...state, facingMode }
        const results = await Promise.allSettled(
          kinds.map(async (kind) => {
            const track = await open(room, kind)
            if (!wanted[kind]) await track.setEnabled(false)
          }),
        )
        const failure = results.find((result) => result.status === 'rejected')
        if (!failure) return showVideo ? show() : undefined
        kinds.forEach(close)
        throw failure.reason
      }),
    async createChannel(pass: Pass) {
      if (navigator.locks) {
        const end = await turnOnAir(pass.channelName)
        if (isLeft) return end()
        endTurn = end
      }
      await goOnAir(pass)
    },
    leaveChannel,
    toggleVideo: toggle('video'),
    toggleAudio: toggle('audio'),
    switchCamera: () =>
      step(async (room) => {
        const track = tracks.video
        if (!track?.isEnabled()) return
        close('video')
        if (exit) await track.unpublish()
        const facingMode = state.facingMode === 'user' ? 'environment' : 'user'
        await open(room, 'video', facingMode)
        state = { ...state, facingMode }
        await turnOn(room, 'video')
      }),
  }
}
