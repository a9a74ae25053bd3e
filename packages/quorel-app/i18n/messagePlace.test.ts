import { expect, test } from 'vitest'
import { lowestRoom } from './messagePlace'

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
