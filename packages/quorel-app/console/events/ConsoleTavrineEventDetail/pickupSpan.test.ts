import { expect, test } from 'vitest'
import { pickupSpan } from './pickupSpan'

test.each([
  [[], ''],
  [['2030/05/01 12:00'], '12:00'],
  [['2030/05/01 18:00', '2030/05/02 09:30', '2030/05/03 12:00'], '09:30...18:00'],
])('slots at %j span "%s"', (starts, span) =>
  expect(pickupSpan(starts.map((start) => Date.parse(`${start} GMT+0900`)))).toBe(span),
)
