import type { FirstComeFirstServedDetailForGuestFragment } from '#/api/fragments/pre-sales.generated'
import { getSkuAwarePrice, namesUnit } from '#/components/items/sku'

type Item = NonNullable<FirstComeFirstServedDetailForGuestFragment['items']>[number]
type ItemUnit = NonNullable<NonNullable<Item['skuSettings']>['units']>[number]
type Named = 'id' | 'price' | 'formattedPrice'
type Sold = 'purchasedNumber' | 'pendingPurchaseNumber'

/** A type of a ticket. Only a first-come sale counts what is left of each. */
export type Unit = Pick<ItemUnit, Named | 'unitName'> & Partial<Pick<ItemUnit, Sold | 'stock'>>

/** Only the page of a sale asks what is left, and only the confirmation for the description. */
export type Ticket = Pick<Item, Named | 'title'> &
  Partial<Pick<Item, Sold | 'issuedNumber' | 'type'>> & {
    metadata: { ticket: { isThroughTicket: boolean | null; description?: string | null } | null } | null
    skuSettings: { units: readonly Unit[] | null } | null
  }

/** What a slot holds, an address names or the device keeps. */
export interface Choice {
  itemId: string
  skuId?: string | null
  count: number
}

/** A choice as the sale knows it. */
export interface Chosen<Item extends Ticket = Ticket> {
  ticket: Item
  unit?: Unit
  count: number
}

export const unitsOf = (ticket: Ticket) => ticket.skuSettings?.units ?? []

export const priceOf = ({ ticket, unit }: Omit<Chosen, 'count'>) => getSkuAwarePrice({ ...ticket, sku: unit })

export const toChoice = ({ ticket, unit, count }: Chosen): Choice => ({
  itemId: ticket.id,
  skuId: unit?.id,
  count,
})

/** Nothing for a ticket that isn't in the sale, and for a type that it doesn't have or leaves open. */
export function findChosen<Item extends Ticket>(
  { itemId, skuId, count }: Choice,
  tickets: readonly Item[] | null | undefined,
): Chosen<Item> | undefined {
  const ticket = tickets?.find(({ id }) => id === itemId)
  if (!ticket) return undefined
  const unit = skuId ? unitsOf(ticket).find((type) => namesUnit(skuId, type)) : undefined
  return unit || (!skuId && !unitsOf(ticket).length) ? { ticket, unit, count } : undefined
}

// A total of 0 is no limit, as is none.
const left = (total: number | null | undefined, sold?: Partial<Pick<Item, Sold>>) =>
  total ? total - (sold?.purchasedNumber ?? 0) - (sold?.pendingPurchaseNumber ?? 0) : Infinity

export const ticketsLeft = (ticket: Ticket) => left(ticket.issuedNumber, ticket)
export const unitsLeft = (unit?: Unit) => left(unit?.stock, unit)

/** The most that can be chosen; `limit` is the sale's `purchasableCount`. */
export const boundOf = ({ ticket, unit }: Omit<Chosen, 'count'>, limit?: number | null) =>
  Math.max(0, Math.min(limit ?? 8, ticketsLeft(ticket), unitsLeft(unit)))

/** What a slot shows of a choice that may come from an address, or from before the stock changed. */
export function fitChoice<Item extends Ticket>(
  choice: Choice | undefined,
  tickets: readonly Item[] | null | undefined,
  limit?: number | null,
): Chosen<Item> | undefined {
  const chosen = choice && findChosen(choice, tickets)
  const bound = chosen && boundOf(chosen, limit)
  if (!chosen || !bound) return undefined
  const { count } = chosen
  return Number.isInteger(count) && count >= 1 && count <= bound ? chosen : { ...chosen, count: 1 }
}
