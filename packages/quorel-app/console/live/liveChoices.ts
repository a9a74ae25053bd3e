import type { BroadcastState } from '#/components/live/broadcastMedia'
import {
  getLiveStreamSetting,
  type LiveStreamSetting,
  removeLiveStreamSetting,
  setLiveStreamSetting,
} from '#/shell/device/preferences'
import { reportError } from '#/shell/services/crashReporting'

// A device whose store fails must neither stop a broadcast nor turn on a camera that was off.
let held: LiveStreamSetting | undefined

const report = (error: unknown) => void reportError(error, 'liveStreamSetting')

export function keepChoices(
  { facingMode, playingVideo, playingAudio }: Omit<BroadcastState, 'tokenExpired'>,
  showComment: boolean,
) {
  held = { facingMode, showComment, showVideo: playingVideo, playAudio: playingAudio }
  return setLiveStreamSetting(held).catch(report)
}

export const readChoices = async (): Promise<Partial<LiveStreamSetting>> =>
  held ?? (await getLiveStreamSetting().catch(report)) ?? {}

export function dropChoices() {
  held = undefined
  removeLiveStreamSetting().catch(report)
}
