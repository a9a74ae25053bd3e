import { expect, test } from 'vitest'
import { toAbsoluteAppUrl } from './appAddresses'

test('a path is filled and made whole', () => {
  expect(toAbsoluteAppUrl('/events/:eventId', { eventId: 'e 1' })).toBe(`${location.origin}/events/e%201`)
})
