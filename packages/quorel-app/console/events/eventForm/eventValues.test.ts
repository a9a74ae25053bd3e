import { expect, test } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { validate } from '#/i18n/validation/validate'
import {
  allowsCloseDates,
  type EventValues,
  eventSchema,
  toEventCreateInput,
  toEventUpdateInput,
  toEventValues,
} from './eventValues'

const filled: EventValues = {
  ...toEventValues({}),
  title: 'Fair',
  description: 'Text',
  thumbnailPath: 'tmp/a.png',
}
const venue = {
  latitude: 35.6,
  longitude: 139.7,
  approximateAddress: 'Hall',
  mapUri: 'https://example.com/map',
}
const at = (change: Partial<typeof venue>, from = venue) => ({ location: { ...from, ...change } })
const checked = (change: Partial<EventValues>) => validate(eventSchema, { ...filled, ...change })

test.each([
  [null, null, false],
  ['2030/05/01 10:00', null, true],
  ['', '2030/05/01 10:00', true],
  ['2030/05/01 10:00', '2030/05/03 10:00', true],
  ['2030/05/01 10:00', '2030/05/03 09:59', false],
])('from %s to %s, closed days are allowed: %s', (start, end, allowed) =>
  expect(allowsCloseDates(start, end)).toBe(allowed),
)

test.each<[string, Partial<EventValues>, string[]]>([
  ['no dates and no venue', {}, []],
  ['nothing', toEventValues({}), ['title', 'description', 'thumbnailPath']],
  ['the longest texts', { title: 'a'.repeat(100), note: 'a'.repeat(1000) }, []],
  ['longer texts', { title: 'a'.repeat(101), note: 'a'.repeat(1001) }, ['title', 'note']],
  ['a position without a link', at({ mapUri: '' }), ['location.mapUri']],
  ['a link that runs code', at({ mapUri: 'javascript:alert(1)' }), ['location.mapUri']],
  ['a link without a scheme', at({ mapUri: 'example.com' }), ['location.mapUri']],
  ['a long address', at({ approximateAddress: 'a'.repeat(51) }), ['location.approximateAddress']],
  ['a position without an address', at({ approximateAddress: '' }), ['location.approximateAddress']],
  ['an end before its start', { startedAt: '2030/05/02 10:00', endedAt: '2030/05/02 09:59' }, ['endedAt']],
  [
    'closed days outside it',
    {
      startedAt: '2030/05/02 10:00',
      endedAt: '2030/05/04 10:00',
      closeDate: ['2030/05/02', '2030/05/03', '2030/05/04', null].map((date) => ({ date })),
    },
    ['closeDate.0.date', 'closeDate.2.date'],
  ],
  ['a link alone', at({ mapUri: venue.mapUri }, filled.location), ['location.approximateAddress']],
])('the faults of an event with %s', (_, change, faults) =>
  expect(checked(change).failures.map(({ path }) => path.join('.'))).toEqual(faults),
)

test.each([
  ['https://example.com/会場', 'https://example.com/%E4%BC%9A%E5%A0%B4'],
  ['https://example.com/?q=35.6%2C139.7', 'https://example.com/?q=35.6%2C139.7'],
])('the link %s is encoded once', (mapUri, sent) =>
  expect(toEventCreateInput(checked(at({ mapUri })).values).location?.mapUri).toBe(sent),
)

onDevicesAbroad(() => {
  test('what is empty goes as null, and a closed day as midnight at the venue', () => {
    const { values } = checked({ closeDate: [{ date: null }, { date: '2030/05/02' }], isPublished: true })
    expect(toEventCreateInput(values)).toMatchObject({
      note: null,
      location: null,
      startedAt: null,
      status: 'published',
      closeDate: ['2030-05-01T15:00:00.000Z'],
    })
  })

  test('an update names the picture only when it is new, and keeps stored instants to the millisecond', () => {
    const stored = {
      title: 'Fair',
      description: 'Text',
      status: 'archived',
      startedAt: 1_900_000_012_345,
      thumbnail: { mediumUri: 'https://example.com/a.png' },
    }
    const { values } = checked(toEventValues(stored as never))
    const input = toEventUpdateInput(values, stored.thumbnail.mediumUri)
    expect(input).toMatchObject({ status: 'unpublished', startedAt: '2030-03-17T17:46:52.345Z' })
    expect(Object.keys(input).filter((key) => ['thumbnailPath', 'location'].includes(key))).toEqual([])
    expect(
      toEventUpdateInput({ ...values, thumbnailPath: 'tmp/b.png' }, stored.thumbnail.mediumUri).thumbnailPath,
    ).toBe('tmp/b.png')
  })
})
