import { expect, onTestFinished, test, vi } from 'vitest'
import { type AudienceState, createAudienceChannel } from './audienceChannel'
import { createBroadcastMedia } from './broadcastMedia'
import { createQueue } from './liveVideoClient'
import type { RoomEvents, VideoRoom } from './rooms/VideoRoom'

const pass = { channelName: 'c', token: 't', uid: 'u' }

/** A room that notes what is asked of it. `before` may hold a call back or fail it. */
function fakeRoom(before: Record<string, () => unknown> = {}) {
  const calls: string[] = []
  const devices = new Set<string>()
  const heard: { events?: Partial<RoomEvents> } = {}
  const call = async (name: string) => {
    await before[name]?.()
    calls.push(name)
  }
  const room: VideoRoom = {
    join: (_, role) => call(`join ${role}`),
    leave: () => call('leave'),
    async makeTrack(kind, facingMode) {
      const name = kind === 'video' ? `${facingMode} camera` : 'microphone'
      await before[name]?.()
      devices.add(name)
      let isEnabled = true
      return {
        isEnabled: () => isEnabled,
        async setEnabled(enabled) {
          isEnabled = enabled
        },
        publish: () => call(`publish ${name}`),
        unpublish: () => call(`unpublish ${name}`),
        play: (_, mirror) => void calls.push(mirror ? 'mirrored' : 'plain'),
        stop() {},
        close: () => void devices.delete(name),
      }
    },
    subscribe: async (_, kind) => ({
      play: () => void calls.push(`play ${kind}`),
      stop: () => void calls.push(`stop ${kind}`),
      unsubscribe: async () => {},
    }),
    listen(events) {
      heard.events = events
      return () => delete heard.events
    },
  }
  const inTurn = createQueue(async () => room)
  return { calls, devices, heard, inTurn, media: createBroadcastMedia(() => {}, inTurn) }
}

const refuse = () => Promise.reject({ code: 'REFUSED' })

test('a camera that is off goes on air only when it is turned on, and quick presses count one by one', async () => {
  const { media, calls, devices } = fakeRoom()
  void media.prepareChannel({ showVideo: false })
  await media.createChannel(pass)
  expect(calls.splice(0)).toEqual(['join host', 'publish microphone'])
  await media.toggleVideo()
  expect(calls.splice(0)).toEqual(['mirrored', 'publish user camera'])
  await Promise.all([media.switchCamera(), media.toggleAudio(), media.toggleAudio()])
  expect(calls).toEqual([
    'unpublish user camera',
    'plain',
    'publish environment camera',
    'publish microphone',
  ])
  expect([...devices]).toEqual(['microphone', 'environment camera'])
  expect(media.getState()).toMatchObject({
    playingAudio: true,
    playingVideo: true,
    facingMode: 'environment',
  })
})

test.each([
  ['join host', false],
  ['publish user camera', true],
])('after a refused "%s" leaving releases the devices', async (refused, leaves) => {
  const { media, calls, devices, heard } = fakeRoom({ [refused]: refuse })
  await media.prepareChannel()
  await expect(media.createChannel(pass)).rejects.toEqual({ code: 'REFUSED' })
  await media.leaveChannel()
  expect([devices.size, calls.includes('leave'), heard.events]).toEqual([0, leaves, undefined])
})

test('a join that is never answered fails, and the microphone can be turned off afterwards', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { media, calls } = fakeRoom({ 'join host': () => new Promise(() => {}) })
  await media.prepareChannel({ showVideo: false })
  const results = Promise.allSettled([media.createChannel(pass), media.toggleAudio()])
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await results).toMatchObject([{ reason: { code: 'NETWORK_TIMEOUT' } }, { status: 'fulfilled' }])
  expect([calls, media.getState().playingAudio]).toEqual([['leave'], false])
})

test('when one device fails the other is closed, and can be turned on alone', async () => {
  const { media, devices } = fakeRoom({ 'user camera': refuse })
  await expect(media.prepareChannel()).rejects.toEqual({ code: 'REFUSED' })
  expect(devices.size).toBe(0)
  await media.toggleAudio()
  expect(media.getState()).toMatchObject({ playingAudio: true, playingVideo: false })
})

test('a screen that is left while the browser asks for permission keeps no device and joins nothing', async () => {
  const { media, devices, calls } = fakeRoom({ 'user camera': () => void media.leaveChannel() })
  await Promise.all([media.prepareChannel(), media.createChannel(pass)])
  expect([devices.size, calls]).toEqual([0, []])
})

test('after the token has expired the devices are off and stay off', async () => {
  const { media, devices, heard, calls } = fakeRoom()
  await Promise.all([media.prepareChannel(), media.createChannel(pass)])
  heard.events?.tokenExpired?.()
  await media.toggleVideo()
  expect(media.getState()).toMatchObject({ tokenExpired: true, playingAudio: false, playingVideo: false })
  expect([devices.size, calls.at(-1)]).toEqual([0, 'leave'])
})

test('a former host watches as audience, after leaving; refused sound starts with a tap', async () => {
  const { media, calls, heard, inTurn } = fakeRoom({ leave: () => new Promise((done) => setTimeout(done)) })
  await media.createChannel(pass)
  void media.leaveChannel()
  const state: Partial<AudienceState> = {}
  const channel = createAudienceChannel((change) => Object.assign(state, change), inTurn)
  await channel.joinChannel(pass)
  expect(calls.splice(0)).toEqual(['join host', 'leave', 'join audience'])

  heard.events?.published?.('host', 'audio')
  await expect.poll(() => state.playingAudio).toBe(true)
  heard.events?.soundRefused?.()
  expect(state.playingAudio).toBe(false)
  channel.toggleAudio()
  expect(state.playingAudio).toBe(true)
  await channel.leaveChannel()
  expect(calls).toEqual(['play audio', 'stop audio', 'play audio', 'stop audio', 'leave'])
})

test('the picture goes on when another window of the artist has left', async () => {
  const { calls, heard, inTurn } = fakeRoom()
  const channel = createAudienceChannel(() => {}, inTurn)
  await channel.joinChannel(pass)
  heard.events?.published?.('host', 'video')
  heard.events?.unpublished?.('host', 'video')
  await expect.poll(() => calls.slice(-3)).toEqual(['play video', 'stop video', 'play video'])
})
