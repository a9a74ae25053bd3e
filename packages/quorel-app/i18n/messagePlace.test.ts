import { expect, test, vi } from 'vitest'
import { keepPlaced, lowestRoom } from './messagePlace'

const screen = { top: 0, bottom: 800 }
const spans = (others: number[][]) => others.map(([top, bottom]) => ({ top: top!, bottom: bottom! }))

test.each([
  ['nothing below', [], 792],
  [
    'a bar and a button over it',
    [
      [740, 800],
      [690, 730],
    ],
    682,
  ],
  [
    'room between a button and a bar',
    [
      [740, 800],
      [600, 660],
    ],
    732,
  ],
  [
    'less room than it needs',
    [
      [740, 800],
      [640, 680],
    ],
    632,
  ],
  ['a menu that fills the screen', [[10, 790]], undefined],
])('a message of 60 px with %s', (_, others, bottom) =>
  expect(lowestRoom(60, screen, spans(others))).toBe(bottom),
)

test.each([
  ['stays where it is while that is free', [[700, 740]], 500, 500],
  ['goes when a button comes below it', [[460, 490]], 500, 792],
  ['goes when the keyboard opens over it', [], 820, 792],
])('a message that has been placed %s', (_, others, present, bottom) =>
  expect(lowestRoom(60, screen, spans(others), present)).toBe(bottom),
)

test('a message moves up from what opens below it, and measures nothing while all is still', async () => {
  vi.useFakeTimers()
  const element = (top: number, bottom: number, className = '') => {
    const made = Object.assign(document.createElement('div'), { className })
    const box = { top, bottom, left: 0, right: 300, height: bottom - top }
    made.getBoundingClientRect = vi.fn(() => box as DOMRect)
    return made
  }
  const [frame, bar] = [element(0, 600), element(0, 60)]
  Object.defineProperty(bar, 'offsetHeight', { value: 60 })
  bar.append(document.createElement('p'))
  frame.append(bar)
  document.body.append(frame)
  const stop = keepPlaced(frame, bar)
  expect(bar.style.top).toBe('532px')

  const measured = vi.mocked(bar.getBoundingClientRect).mock
  await vi.advanceTimersByTimeAsync(1000)
  const before = measured.calls.length
  await vi.advanceTimersByTimeAsync(60_000)
  expect(measured.calls.length).toBe(before)

  const button = element(540, 590, 'MuiFab-root')
  document.body.append(button)
  await vi.advanceTimersByTimeAsync(200)
  expect(bar.style.top).toBe('472px')
  stop()
  frame.remove()
  button.remove()
  vi.useRealTimers()
})
