import { expect, test } from 'vitest'
import { isUpdateRequired } from './isUpdateRequired'

test.each([
  ['1.9.5', '1.10.0', true],
  ['1.99.99', '2.0.0', true],
  ['2.0.0', '1.3.0', false],
  ['1.2.3', '1.2.3', false],
  ['1.2.3', '1.2.4', true],
  ['1.2.0', '1.2', false],
  ['1.2', '1.2.5', false],
  ['1.x.0', '1.5.1', true],
])('%s with %s required → %s', (installed, lowest, expected) => {
  expect(isUpdateRequired(installed, lowest)).toBe(expected)
})
