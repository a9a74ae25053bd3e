/** What is played for one order. */
export interface Show {
  gachaId: string
  gachaOrderId: string
  count: number
  reward?: string | null
  standby?: string | null
  /** The gacha has standby videos, though perhaps none for this count. */
  hasStandby?: boolean
}

export type Scene = 'standby' | 'swipe' | 'video' | 'canvas'

type Stage = { at: 'idle' | 'rolling'; show?: undefined } | { at: Scene | 'result'; show: Show }

export type StageEvent =
  | { type: 'sent' | 'dropped' }
  | { type: 'answered'; show: Show }
  | { type: 'skipped'; show: Show }
  | { type: 'ended' | 'failed'; show: Show; scene: Scene }

export const idle: Stage = { at: 'idle' }

export const isMp4Url = (url: string) => url.split(/[#?]/)[0]?.split('.').at(-1)?.trim() === 'mp4'

function firstScene({ reward, standby }: Show) {
  if (!reward) return 'result'
  if (!isMp4Url(reward)) return 'canvas'
  return standby ? 'standby' : 'video'
}

const sceneAfter = {
  ended: { standby: 'swipe', swipe: 'video', video: 'result', canvas: 'result' },
  failed: { standby: 'video', swipe: 'video', video: 'result', canvas: 'result' },
} as const

/** A roll lasts until its result opens. What comes late, from a scene or a roll that is over, changes nothing. */
export function nextStage(stage: Stage, event: StageEvent): Stage {
  switch (event.type) {
    case 'sent':
      return stage.at === 'idle' ? { at: 'rolling' } : stage
    case 'dropped':
      return idle
    case 'answered':
      return { at: firstScene(event.show), show: event.show }
    case 'skipped':
      return stage.show === event.show && stage.at !== 'result' ? { at: 'result', show: event.show } : stage
    default:
      return stage.show === event.show && stage.at === event.scene
        ? { at: sceneAfter[event.type][event.scene], show: event.show }
        : stage
  }
}
