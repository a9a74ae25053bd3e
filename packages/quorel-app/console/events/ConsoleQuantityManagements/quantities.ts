import type { PickupTimeItemsAggregationDetailFragment as Aggregation } from '#/api/fragments/events.generated'
import { DateFormatter } from '#/i18n/formats'

/** In place of a slot's "HH:mm". */
export const wholeDay = 'all'

/** The service takes the device's day, written as if it began at midnight UTC. */
export const toPickupDateParam = (day: string) =>
  `${DateFormatter.formatDate(day, 'YYYY-MM-DD')}T00:00:00.000Z`

const clock = (time: number) => DateFormatter.formatDate(time, 'HH:mm')
const dayLabel = (time: number | string) => DateFormatter.formatDate(time, 'MM/DD')

export const dayChips = (starts: readonly number[]) =>
  starts
    .map((start) => ({ label: dayLabel(start), value: DateFormatter.formatDate(start) }))
    .filter(({ label }, index, chips) => chips.findIndex((chip) => chip.label === label) === index)

export const timeChips = (starts: readonly number[], day: string, validMinutes: number) =>
  starts
    .filter((start) => dayLabel(start) === dayLabel(day))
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
