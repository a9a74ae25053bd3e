import { expect, test } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { dayChips, quantityGroups, timeChips, toPickupDateParam, wholeDay } from './quantities'

const may = (day: number, hour: number) => Date.UTC(2020, 4, day, hour - 9)
const unit = (unitName: string, count: number, completedCount: number) => ({
  sku: { unitName },
  count,
  completedCount,
})
const loaded = [
  {
    pickupTime: may(1, 0),
    items: [null, { item: { title: 'Card' }, count: 3, completedCount: 3, pendingCount: 1, skus: [] }],
  },
  { pickupTime: may(1, 9), items: [null] },
  { pickupTime: null, items: [{ count: 1 }] },
  {
    pickupTime: may(1, 10),
    items: [
      { item: { title: 'Shirt' }, count: 6, completedCount: 1, skus: [unit('S', 2, 0), unit('M', 4, 1)] },
    ],
  },
]
const midnight = ['2020/05/01 00:00〜00:30', 'Card 3-3=0']
const ten = ['2020/05/01 10:00〜10:30', 'S 2-0=2', 'M 4-1=3']

onDevicesAbroad(() => {
  test.each([
    [wholeDay, [midnight, ten]],
    ['00:00', [midnight]],
    ['10:00', [ten]],
    ['09:00', []],
  ])('the rows for %s', (time, expected) =>
    expect(
      quantityGroups(loaded as never, time, 30).map(({ heading, rows }) => [
        heading,
        ...rows.map((row) => `${row.unitName ?? row.title} ${row.purchased}-${row.used}=${row.remaining}`),
      ]),
    ).toEqual(expected),
  )

  test('days and their times come from the slots, and a day is asked for by its date at the venue', () => {
    const starts = [may(2, 10), may(1, 23), may(2, 0)]
    expect(dayChips(starts).map(({ value }) => toPickupDateParam(value))).toEqual([
      '2020-05-02T00:00:00.000Z',
      '2020-05-01T00:00:00.000Z',
    ])
    expect(timeChips(starts, '2020/05/01', 90)).toEqual([{ value: '23:00', label: '23:00\n〜00:30' }])
  })
})
