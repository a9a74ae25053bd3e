import { expect, test } from 'vitest'
import { formatShortTime } from '#/components/players/playbackTime'
import { entryFace } from './feedRules'

test.each([
  ['open', -2, 'still'],
  ['open', -1, 'player'],
  ['open', 1, 'player'],
  ['open', 2, 'still'],
  ['membersOnly', 0, 'membersOnly'],
  ['personalInformation', 0, 'personalInformation'],
] as const)('a video that is %s, %i from the current one, shows %s', (access, distance, face) => {
  expect(entryFace(access, distance)).toBe(face)
})

test('minutes are neither padded nor turned into hours', () => {
  expect([0, 59.9, 60, 307, 3600].map(formatShortTime)).toEqual(['0:00', '0:59', '1:00', '5:07', '60:00'])
})
