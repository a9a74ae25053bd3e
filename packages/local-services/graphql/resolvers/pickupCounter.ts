import { startOfDay } from '../calendar.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { ownEventCollection } from './consoleEvents.ts'
import { isCustomerFoundBy } from './customers.ts'
import { findPickups, isUnpaid, markPickedUp, pickupSerials } from './pickups.ts'
import { missing } from './shared.ts'

type Ticket = Row<'PickupUser'>
type Counter = { eventId: string; collectionId: string }

function ticketsAt(counter: Counter, context: Context, options?: Parameters<typeof findPickups>[2]) {
  ownEventCollection(counter, context)
  const isHere = ({ eventId, collectionId }: Ticket) =>
    eventId === counter.eventId && collectionId === counter.collectionId
  return findPickups(context.store, isHere, options)
}

const findTicket = (args: Counter & { pickupUserId: string }, context: Context) =>
  ticketsAt(args, context).find(({ id }) => id === args.pickupUserId)

const mark =
  (isCompleted: boolean) =>
  (_: unknown, { inputs }: { inputs: Parameters<typeof findTicket>[0] }, context: Context) => {
    const ticket = findTicket(inputs, context)
    if (!ticket) throw missing('Pick-up ticket')
    return markPickedUp(ticket, isCompleted, context.store)
  }

function groupsOf<Entry, Key>(entries: Entry[], keyOf: (entry: Entry) => Key) {
  return [...new Set(entries.map(keyOf))].map(
    (key) => [key, entries.filter((entry) => keyOf(entry) === key)] as const,
  )
}

function countGoods(tickets: Ticket[], store: Store) {
  const copies = tickets.flatMap((ticket) =>
    pickupSerials(ticket, store).map(({ itemId, skuId }) => ({ itemId, skuId, ticket })),
  )
  const figuresOf = (counted: typeof copies) => ({
    count: counted.length,
    completedCount: counted.filter(({ ticket }) => ticket.isCompleted).length,
    pendingCount: counted.filter(({ ticket }) => isUnpaid(ticket, store)).length,
  })
  return groupsOf(copies, ({ itemId }) => itemId).map(([itemId, ofItem]) => ({
    itemId,
    ...figuresOf(ofItem),
    skus: (store.get('Item', itemId)?.skuSettings?.units ?? [])
      .map((sku) => ({ skuId: sku.id, sku, ...figuresOf(ofItem.filter(({ skuId }) => skuId === sku.id)) }))
      .filter(({ count }) => count),
  }))
}

export const pickupCounter: Resolvers = {
  Query: {
    artistEventPickupUsers(_, { options, pageInput, ...counter }, context) {
      const found = ticketsAt(counter, context, options).filter(({ userId }) =>
        isCustomerFoundBy(options.searchTerm ?? '', context.store.get('User', userId)),
      )
      return page(options.orderBy === 'desc' ? found.reverse() : found, pageInput)
    },
    artistPickupUser: (_, args, context) => findTicket(args, context) ?? null,
    artistAggregatePickupTimeItems(_, { pickupDate, ...counter }, context) {
      // Its "Z" means nothing: it names a day in Japan.
      const day = startOfDay(Date.parse(pickupDate.slice(0, 10)))
      const tickets = ticketsAt(counter, context).filter(
        ({ pickupTime }) => startOfDay(pickupTime ?? 0) === day,
      )
      return groupsOf(tickets, ({ pickupTime }) => pickupTime).map(([pickupTime, ofSlot]) => ({
        pickupTime,
        items: countGoods(ofSlot, context.store),
      }))
    },
  },

  Mutation: {
    artistUseEventPickupTickets: mark(true),
    artistUnuseEventPickupTickets: mark(false),
  },
}
