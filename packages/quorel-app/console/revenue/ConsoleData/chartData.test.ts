import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { type DailySales, salesChart } from './chartData'

onDevicesAbroad(() => {
  test('a point lies at noon of its day in Japan, and a missing source counts as 0', () => {
    const createdAt = Date.parse('2024-03-01T00:00+09:00')
    const days = fixture<DailySales>([{ createdAt, subscription: { totalSalesWithoutFee: 450 } }])
    const { times, series } = salesChart(days)
    expect(times).toEqual([new Date(2024, 2, 1, 12).getTime()])
    expect(series).toEqual([[0], [450]])
  })
})

test.each([
  [undefined, 5000, 40_000],
  [0, 5000, 5000],
  [50_000, 5000, 50_000],
  [50_001, 10_000, 60_000],
  [3_200_000, 500_000, 3_500_000],
])('with a best day of %s the axis steps by %i up to %i', (best, step, top) => {
  const days = best === undefined ? [] : [{ store: { totalSalesWithoutFee: best } }]
  const { amountTicks } = salesChart(fixture<DailySales>(days))
  expect([amountTicks[0], amountTicks[1], amountTicks.at(-1)]).toEqual([0, step, top])
})
