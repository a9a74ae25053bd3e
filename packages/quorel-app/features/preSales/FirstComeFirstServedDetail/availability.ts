import type { FirstComeFirstServedDetailForGuestFragment } from '#/api/fragments/pre-sales.generated'
import { toSkuUrlId } from '#/components/items/sku'
import { isPast, isToCome } from '#/shell/data/clock'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { type Ticket, ticketsLeft, type Unit, unitsLeft, unitsOf } from '../tickets'

export type ResalableTicket = NonNullable<FirstComeFirstServedDetailForGuestFragment['items']>[number]

const stockWord = (left: number) => (left >= 10 ? 'onSale' : left > 0 ? 'fewLeft' : 'soldOut')

export function ticketResalePeriodOf({ metadata }: ResalableTicket) {
  const { startedAt, endedAt } = metadata?.ticket?.resalePeriod ?? {}
  return [startedAt, endedAt]
}

function isResaleOpen(ticket: ResalableTicket) {
  const [startedAt, endedAt] = ticketResalePeriodOf(ticket)
  return !!ticket.resaleEnabled && isPast(startedAt) && isToCome(endedAt)
}

const isSkuUnitSoldOut = (unit: Unit) => unitsLeft(unit) <= 0
const hasSoldOutSkuUnit = (ticket: Ticket) => unitsOf(ticket).some(isSkuUnitSoldOut)

/** What the card of a ticket, or of one of its types, says. */
export function availabilityOf(ticket: ResalableTicket, unit?: Unit) {
  // A type may have no stock of its own: then it is sold out with its ticket.
  const hasTickets = ticketsLeft(ticket) > 0
  const stock = stockWord(unit && hasTickets ? unitsLeft(unit) : ticketsLeft(ticket))
  const isSoldOut = stock === 'soldOut'
  const inResale = isResaleOpen(ticket)
  // The resale of a ticket with types goes type by type, so its card still leads to them.
  const leadsToTypes = !unit && unitsOf(ticket).length > 0
  const resalePath = generateQueryPath(
    routes.ResaleApplicationDetail,
    { itemId: ticket.id },
    { skuId: unit && toSkuUrlId(unit.id) },
  )
  return {
    stock,
    disabled: isSoldOut && !(leadsToTypes && inResale),
    hasResale: leadsToTypes && inResale && (isSoldOut || hasSoldOutSkuUnit(ticket)),
    resalePath: isSoldOut && inResale && !leadsToTypes ? resalePath : undefined,
  } as const
}
