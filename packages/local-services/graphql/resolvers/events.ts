import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { serialsOf } from './holdings.ts'
import { findPickups } from './pickups.ts'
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

const isPublished = ({ status }: Event) => status === 'published'

function ownEvent(id: string, context: Context) {
  const artist = currentArtist(context)
  const event = context.store.get('Event', id)
  if (event?.artistId !== artist.id) throw missing('Event')
  return event
}

/** One entry for each item and variant of an event's pre-sales that the user holds. */
function heldTickets(store: Store, event: Event, userId: string | null) {
  const sales = store.filter('PreSale', ({ eventId }) => eventId === event.id)
  return [...new Set(sales.flatMap(({ itemIds }) => itemIds ?? []))].flatMap((itemId) => {
    const skuIds = new Set(serialsOf(store, itemId, userId).map(({ skuId }) => skuId))
    return [...skuIds].map((skuId) => ({ itemId, skuId, item: store.get('Item', itemId) }))
  })
}

export const events: Resolvers = {
  Query: {
    event: (_, { id }, context) => ifVisible(context.store.get('Event', id), isPublished, context),
    events: (_, { filter, pageInput }, { store }) => page(find(store, filter, isPublished), pageInput),
    eventsByArtist: (_, { artistId }, { store }) =>
      page(find(store, 'ongoing_upcoming', (event) => event.artistId === artistId && isPublished(event))),
    monthlyEventsByArtist(_, { artistId, month }, { store }) {
      const [year, index] = [Number(month.slice(0, 4)), Number(month.replace('-', '').slice(4, 6)) - 1]
      const [first, next] = [new Date(year, index).getTime(), new Date(year, index + 1).getTime()]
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
        find(context.store, filter, (event) => event.artistId === artist.id && event.status !== 'archived'),
        pageInput,
      )
    },
    // As in the hosted service, events without a ticket fall out after the cut: a page may be empty.
    myPreSaleEvents(_, { filter, pageInput }, { store, viewer }) {
      const sold = new Set(store.all('PreSale').map(({ eventId }) => eventId))
      const found = find(store, filter, ({ id }) => sold.has(id))
      return page(
        [...found.filter(when.ongoing_upcoming), ...found.filter(when.finished).reverse()],
        pageInput,
        (event) => heldTickets(store, event, viewer.id).length > 0,
      )
    },
    artistEventPickupUsers(_, { eventId, collectionId, options, pageInput }, context) {
      ownEvent(eventId, context)
      const found = findPickups(
        context.store,
        (user) => user.eventId === eventId && user.collectionId === collectionId,
        options,
      ).sort(newest('pickupTime'))
      return page(options.orderBy === 'asc' ? found.reverse() : found, pageInput)
    },
    artistPickupUser(_, { eventId, pickupUserId }, context) {
      ownEvent(eventId, context)
      return context.store.get('PickupUser', pickupUserId) ?? null
    },
    artistAggregatePickupTimeItems(_, { eventId, collectionId }, context) {
      ownEvent(eventId, context)
      const itemId = context.store.find('Item', (item) => item.collectionId === collectionId)?.id
      return [0, 1, 2].map((hour) => ({
        pickupTime: Math.floor(Date.now() / 3_600_000 + hour) * 3_600_000,
        items: [{ itemId, count: 6, completedCount: hour, pendingCount: 6 - hour, skus: [] }],
      }))
    },
    artistPreSale(_, { id }, context) {
      const artist = currentArtist(context)
      return context.store.find('PreSale', (sale) => sale.id === id && sale.artistId === artist.id) ?? null
    },
    artistPreSales(_, { eventId, pageInput }, context) {
      ownEvent(eventId, context)
      return page(
        context.store.filter('PreSale', (sale) => sale.eventId === eventId),
        pageInput,
      )
    },
    artistPreSaleLotteryApplicant(_, { preSaleId, userId }, context) {
      currentArtist(context)
      return context.store.get('PreSaleLotteryApplicant', `${preSaleId}-${userId}`) ?? null
    },
    artistPreSaleLotteryApplicants(_, { preSaleId, filters, pageInput }, context) {
      currentArtist(context)
      return page(
        context.store.filter(
          'PreSaleLotteryApplicant',
          (applicant) =>
            applicant.preSaleId === preSaleId &&
            (!filters?.choices?.length ||
              !!applicant.choices?.some((choice) => filters.choices?.some((id) => id.endsWith(choice)))),
        ),
        pageInput,
      )
    },
    exportPreSaleApplicants(_, __, context) {
      currentArtist(context)
      return { csvUrl: '/local/media/list.csv' }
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
    preSalesAggregation: () => ({
      aggregation: {
        purchases: { issuedNumber: 300, purchasedNumber: 128 },
        ticketUsage: { ticketUsedCount: 0, ticketUnusedCount: 128 },
      },
      preSaleItems: [],
    }),
    myPreSaleItems: (event, _, { store, viewer }) => heldTickets(store, event, viewer.id),
  },

  PreSale: {
    purchasedCartTransactionOrders: () => [],
  },

  Mutation: {
    artistUpdateEvent(
      _,
      { id, inputs: { thumbnailPath, startedAt, endedAt, closeDate, location, ...inputs } },
      context,
    ) {
      const event = ownEvent(id, context)
      if (startedAt) event.startedAt = Date.parse(startedAt)
      if (endedAt) event.endedAt = Date.parse(endedAt)
      if (closeDate) event.closeDate = closeDate.map((date) => Date.parse(date))
      if (location) event.location = { ...event.location, ...location }
      for (const [key, value] of Object.entries(inputs))
        if (value !== undefined) Object.assign(event, { [key]: value })
      event.updatedAt = Date.now()
      return event
    },
    artistDeleteEvent(_, { id }, context) {
      const event = ownEvent(id, context)
      context.store.remove('Event', id)
      return event
    },
    artistUpdatePreSale(_, { id, inputs }, context) {
      const artist = currentArtist(context)
      const sale = context.store.find('PreSale', (entry) => entry.id === id && entry.artistId === artist.id)
      if (!sale) throw missing('Pre-sale')
      const { title, description, note, isPublished } = inputs
      const sent = Object.entries({ title, description, note, isPublished }).filter(
        ([, value]) => value !== undefined,
      )
      return Object.assign(sale, Object.fromEntries(sent))
    },
  },
}
