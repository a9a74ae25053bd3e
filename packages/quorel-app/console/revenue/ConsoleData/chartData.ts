import { dayInJapan } from '#/i18n/japanTime'
import { now } from '#/shell/data/clock'
import type { ConsoleDataQuery } from './ConsoleData.generated'

export type DailySales = NonNullable<ConsoleDataQuery['dailySalesData']>

const day = 86_400_000
const smallestStep = 5000
const mostSteps = 10

/** Multiples of 5,000 from 0 to the highest amount, thinned out where they would crowd. */
function amountTicks(highest: number) {
  let step = smallestStep
  for (let turn = 0; highest > step * mostSteps; turn += 1) step *= turn % 3 === 2 ? 2.5 : 2
  return Array.from({ length: Math.max(1, Math.ceil(highest / step)) + 1 }, (_, index) => index * step)
}

// The service counts by Japan's days, which in the west still have the date before.
const noonOf = (time: number) => dayInJapan(time).hour(12).valueOf()

/** The points and both axes of the chart. A point lies at noon of its day. */
export function salesChart(entries: DailySales) {
  const today = now()
  const series = (['store', 'subscription'] as const).map((source) =>
    entries.map((entry) => entry[source]?.totalSalesWithoutFee ?? 0),
  )
  return {
    times: entries.map(({ createdAt }) => noonOf(createdAt ?? 0)),
    series,
    start: today - 32 * day,
    end: today + 2 * day,
    timeTicks: [28, 21, 14, 7, 0].map((ago) => noonOf(today - ago * day)),
    amountTicks: amountTicks(entries.length ? Math.max(...series.flat()) : 40_000),
  }
}

export type SalesChartData = ReturnType<typeof salesChart>
