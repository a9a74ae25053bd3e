import { expect, test } from 'vitest'
import { idle, nextStage, type Scene, type Show, type StageEvent } from './stage'

const showOf = (files: Partial<Show>): Show => ({ gachaId: 'g', gachaOrderId: 'o', count: 1, ...files })
const begin = (show: Show) => nextStage(nextStage(idle, { type: 'sent' }), { type: 'answered', show })

test.each([
  [{}, 'ended', 'result'],
  [{ standby: 's.mp4' }, 'ended', 'result'],
  [{ reward: 'a.MP4' }, 'ended', 'canvas result'],
  [{ reward: 'a.png?b.mp4', standby: 's.mp4' }, 'failed', 'canvas result'],
  [{ reward: 'a.mp4?b.png#c' }, 'ended', 'video result'],
  [{ reward: 'a.mp4', hasStandby: true }, 'ended', 'video result'],
  [{ reward: 'a.mp4', standby: 's.mp4' }, 'ended', 'standby swipe video result'],
  [{ reward: 'a.mp4', standby: 's.mp4' }, 'failed', 'standby video result'],
] as const)('%j, when every scene has %s: %s', (files, type, expected) => {
  const show = showOf(files)
  const stages = [begin(show)]
  for (let stage = stages[0]!; stage.at !== 'result'; stages.push(stage))
    stage = nextStage(stage, { type, show, scene: stage.at as Scene })
  expect(stages.map(({ at }) => at).join(' ')).toBe(expected)
})

test('what comes late from a skipped roll neither opens its result again nor touches the next roll', () => {
  const show = showOf({ reward: 'a.png' })
  const late: StageEvent[] = [
    { type: 'ended', show, scene: 'canvas' },
    { type: 'failed', show, scene: 'canvas' },
    { type: 'skipped', show },
  ]
  const skipped = nextStage(begin(show), { type: 'skipped', show })
  expect(skipped.at).toBe('result')
  const next = begin(showOf({ gachaOrderId: 'next', reward: 'a.png' }))
  for (const stage of [skipped, idle, nextStage(idle, { type: 'sent' }), next])
    expect(late.reduce(nextStage, stage)).toBe(stage)
})
