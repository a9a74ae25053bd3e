import { startOfDate } from '../calendar.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { serialsOf } from './holdings.ts'
import { ifVisible, missing, newest } from './shared.ts'

type Event = Row<'Event'>

const when = {
  all: () => true,
  finished: ({ endedAt }: Event) => (endedAt ?? Infinity) < Date.now(),
  upcoming: ({ startedAt }: Event) => (startedAt ?? 0) > Date.now(),
  ongoing: ({ startedAt, endedAt }: Event) =>
    (startedAt ?? 0) <= Date.now() && (endedAt ?? Infinity) >= Date.now(),
  ongoing_upcoming: ({ endedAt }: Event) => (endedAt ?? Infinity) >= Date.now(),
}

const bySoonest = (left: Event, right: Event) => (left.startedAt ?? 0) - (right.startedAt ?? 0)

const find = (
  store: Store,
  filter: keyof typeof when | null | undefined,
  matches: (event: Event) => unknown,
) => store.filter('Event', (event) => !!matches(event) && when[filter ?? 'all'](event)).sort(bySoonest)

const endedLast = (found: Event[]) => [
  ...found.filter(when.ongoing_upcoming),
  ...found.filter(when.finished).reverse(),
]

const isPublished = ({ status }: Event) => status === 'published'

export function ownEvent(id: string, context: Context) {
  const artist = currentArtist(context)
  const event = context.store.get('Event', id)
  if (event?.artistId !== artist.id) throw missing('Event')
  return event
}

/** The event whose sale a ticket was bought in; of one that came otherwise, the soonest that has it. */
function eventIdOf(store: Store, { id, itemId }: Row<'ItemSerial'>) {
  const bought = store.find('ItemOrder', ({ serialIds }) => !!serialIds?.includes(id))
  const order =
    bought && store.find('UserCartTransactionOrder', (one) => !!one.itemOrderIds?.includes(bought.id))
  const won = order && store.find('PreSaleLotteryApplicant', (one) => one.cartTransactionOrder === order)
  const sale = store.get('PreSale', order?.preSaleId ?? won?.preSaleId)
  if (sale) return sale.eventId
  const sales = store.filter('PreSale', ({ itemIds }) => !!itemId && !!itemIds?.includes(itemId))
  const events = sales.flatMap(({ eventId }) => store.get('Event', eventId) ?? [])
  return events.sort(bySoonest)[0]?.id
}

/** One entry for each item and variant that the user holds from an event's pre-sales. */
function heldTickets(store: Store, event: Event, userId: string | null) {
  const sales = store.filter('PreSale', ({ eventId }) => eventId === event.id)
  return [...new Set(sales.flatMap(({ itemIds }) => itemIds ?? []))].flatMap((itemId) => {
    const serials = serialsOf(store, itemId, userId).filter((serial) => eventIdOf(store, serial) === event.id)
    const skuIds = new Set(serials.map(({ skuId }) => skuId))
    return [...skuIds].map((skuId) => ({ itemId, skuId, item: store.get('Item', itemId) }))
  })
}

export const events: Resolvers = {
  Query: {
    event: (_, { id }, context) => ifVisible(context.store.get('Event', id), isPublished, context),
    events: (_, { filter, pageInput }, { store }) =>
      page(endedLast(find(store, filter, isPublished)), pageInput),
    eventsByArtist: (_, { artistId }, { store }) =>
      page(find(store, 'ongoing_upcoming', (event) => event.artistId === artistId && isPublished(event))),
    monthlyEventsByArtist(_, { artistId, month }, { store }) {
      const [year, number] = [Number(month.slice(0, 4)), Number(month.replace('-', '').slice(4, 6))]
      const [first, next] = [startOfDate(year, number), startOfDate(year, number + 1)]
      return find(
        store,
        'all',
        (event) =>
          event.artistId === artistId &&
          isPublished(event) &&
          (event.startedAt ?? 0) < next &&
          (event.endedAt ?? Infinity) >= first,
      )
    },
    artistEvents(_, { filter, pageInput }, context) {
      const artist = currentArtist(context)
      return page(
        find(context.store, filter, (event) => event.artistId === artist.id).sort(newest('createdAt')),
        pageInput,
      )
    },
    // As in the hosted service, events without a ticket fall out after the cut: a page may be empty.
    myPreSaleEvents(_, { filter, pageInput }, { store, viewer }) {
      const sold = new Set(store.all('PreSale').map(({ eventId }) => eventId))
      const found = find(store, filter, ({ id }) => sold.has(id))
      return page(endedLast(found), pageInput, (event) => heldTickets(store, event, viewer.id).length > 0)
    },
  },

  Event: {
    preSales: (event, { pageInput }, { store }) =>
      page(
        store.filter('PreSale', (sale) => sale.eventId === event.id && !!sale.isPublished),
        pageInput,
      ),
    eventCollections: (event, { pageInput, filter }, { store }) =>
      page(
        store.filter(
          'EventCollection',
          ({ eventId, collectionId }) =>
            eventId === event.id && (!filter || store.get('Collection', collectionId)?.status === filter),
        ),
        pageInput,
      ),
    myPreSaleItems: (event, _, { store, viewer }) => heldTickets(store, event, viewer.id),
  },
}
