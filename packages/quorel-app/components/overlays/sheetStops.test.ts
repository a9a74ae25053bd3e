import { expect, test } from 'vitest'
import { restingStop } from './sheetStops'

test.each([
  ['slowly, near the middle', 0.5, 0, 0.6],
  ['slowly, near the bottom', 0.2, 0, 0],
  ['a flick down from the middle closes', 0.58, 1, 0],
  ['a flick down from the top stops in the middle', 0.95, 1, 0.6],
  ['a flick up opens whole', 0.62, -1, 1],
  ['a flick down below the lowest stop', 0, 2, 0],
])('%s', (_, position, speed, stop) => expect(restingStop([0, 0.6, 1], position, speed)).toBe(stop))
