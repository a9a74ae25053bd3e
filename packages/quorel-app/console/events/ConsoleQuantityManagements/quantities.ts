import type { PickupTimeItemsAggregationDetailFragment as Aggregation } from '#/api/fragments/events.generated'
import { DateFormatter } from '#/i18n/formats'
import { formatInJapan } from '#/i18n/japanTime'

/** In place of a slot's "HH:mm". */
export const wholeDay = 'all'

/** The service takes the day at the venue, written as if it began at midnight UTC. */
export const toPickupDateParam = (day: string) => `${day.replaceAll('/', '-')}T00:00:00.000Z`

const clock = (time: number) => formatInJapan(time, 'HH:mm')

export const dayChips = (starts: readonly number[]) =>
  [...new Set(starts.map((start) => formatInJapan(start)))].map((day) => ({
    label: day.slice(5),
    value: day,
  }))

export const timeChips = (starts: readonly number[], day: string, validMinutes: number) =>
  starts
    .filter((start) => formatInJapan(start) === day)
    .map((start) => ({
      value: clock(start),
      label: `${clock(start)}\n〜${clock(start + validMinutes * 60_000)}`,
    }))

export type QuantityRow = ReturnType<typeof rowsOf>[number]

const rowsOf = (items: Aggregation['items']) =>
  (items ?? []).flatMap((entry) => {
    if (!entry) return []
    return (entry.skus?.length ? entry.skus : [undefined]).map((unit) => {
      const purchased = unit?.count ?? entry.count ?? 0
      const used = unit?.completedCount ?? entry.completedCount ?? 0
      return {
        key: `${entry.itemId} ${unit?.skuId}`,
        itemId: entry.itemId ?? '',
        title: entry.item?.title,
        unitName: unit?.sku?.unitName,
        picture: unit?.sku?.thumbnail?.smallUri ?? entry.item?.thumbnail?.front?.smallUri,
        purchased,
        used,
        remaining: purchased - used,
      }
    })
  })

/** The slots of the loaded day that have goods, with a row for each item or variant. */
export const quantityGroups = (aggregations: readonly Aggregation[], time: string, validMinutes: number) =>
  aggregations.flatMap(({ pickupTime, items }) => {
    const rows = rowsOf(items)
    if (!pickupTime || !rows.length || (time !== wholeDay && time !== clock(pickupTime))) return []
    return { heading: DateFormatter.formatStartEndTime(pickupTime, validMinutes), rows }
  })
