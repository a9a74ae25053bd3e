import { expect, test } from 'vitest'
import { type Delivery, lastMoment } from './deliveries'

test('goods can be asked for until the end of the last minute', () => {
  const delivery = { item: { receptionPeriod: { endedAt: Date.parse('2030-01-31T14:59:10Z') } } } as Delivery
  expect(lastMoment(delivery)).toBe(Date.parse('2030-01-31T14:59:59.999Z'))
})
