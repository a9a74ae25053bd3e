import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { EventListFragment } from '#/api/fragments/events.generated'
import { DateFormatter } from '#/i18n/formats'

export type DatedEvent = Pick<EventListFragment, 'startedAt' | 'endedAt' | 'preSales'>

const salesOf = ({ preSales }: DatedEvent) =>
  (preSales?.edges ?? []).flatMap(({ node }) => {
    if (!node || !('type' in node)) return []
    const { type, lottery, firstComeFirstServed } = node
    return type === PreSaleType.Lottery
      ? [{ start: lottery?.applicationStartedAt, end: lottery?.applicationEndedAt }]
      : [{ start: firstComeFirstServed?.purchasableStartedAt, end: firstComeFirstServed?.purchasableEndedAt }]
  })

/** The times at which the status may change. */
export const eventMoments = (event: DatedEvent) => [
  event.startedAt,
  event.endedAt,
  ...salesOf(event).flatMap(({ start, end }) => [start, end]),
]

/** Pre-sales speak first: a fan wants to know whether there are tickets. */
export function eventStatus(event: DatedEvent) {
  const { startedAt, endedAt } = event
  const sales = salesOf(event)
  if (sales.length && sales.every(({ start }) => DateFormatter.isGt(start))) return 'upcomingPreSale'
  if (sales.some(({ start, end }) => DateFormatter.isBetween(start, end))) return 'ongoingPreSale'
  if (!startedAt && !endedAt) return 'noDateSet'
  if (DateFormatter.isLt(endedAt)) return 'end'
  return DateFormatter.isGt(startedAt) ? 'upcoming' : 'ongoing'
}
