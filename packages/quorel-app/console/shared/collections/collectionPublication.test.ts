import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type CollectionPeriod, collectionPublication } from './collectionPublication'

const [before, now] = ['2026/05/01 11:59', '2026/05/01 12:00']

test.each<[Partial<CollectionPeriod>, string]>([
  [{ formattedStartedAt: before }, 'publishing'],
  [{ formattedStartedAt: now }, 'planned'],
  [{ formattedStartedAt: null }, 'planned'],
  [{ formattedStartedAt: before, formattedEndedAt: now }, 'publishing'],
  [{ formattedStartedAt: before, formattedEndedAt: before }, 'closed'],
  [{ formattedStartedAt: before, status: 'unpublished' }, 'closed'],
])('a collection with %j is %s', (collection, expected) => {
  expect(collectionPublication(fixture<CollectionPeriod>({ status: 'published', ...collection }), now)).toBe(
    expected,
  )
})
