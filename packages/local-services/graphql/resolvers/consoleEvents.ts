import { randomUUID } from 'node:crypto'
import type {
  ArtistUpdateEventInput,
  UpdateEventCollectionPickupTimeInput,
} from '../../../quorel-app/schema/types.generated.ts'
import { failure, words } from '../failures.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { ownEvent } from './events.ts'
import { sold, unused } from './items.ts'
import { findPickups } from './pickups.ts'
import { assignSent, missing } from './shared.ts'
import { uploadedImage } from './uploads.ts'

/** Null empties a date, and an absent one stays. */
const toTime = (date: string | null | undefined) => (typeof date === 'string' ? Date.parse(date) : date)

function edit(
  event: Row<'Event'>,
  { thumbnailPath, startedAt, endedAt, closeDate, location, ...texts }: ArtistUpdateEventInput,
) {
  if (location?.mapUri && !/^https?:\/\//i.test(location.mapUri))
    throw failure('The map link is no web address.', {
      userMessage: words('会場MAPのURLが正しくありません', 'The URL of the venue map is incorrect.'),
    })
  return assignSent(event, {
    ...texts,
    thumbnail: thumbnailPath ? uploadedImage(thumbnailPath) : undefined,
    startedAt: toTime(startedAt),
    endedAt: toTime(endedAt),
    closeDate: closeDate === null ? [] : closeDate?.map(toTime),
    location: location && { radius: null, ...event.location, ...location },
    updatedAt: Date.now(),
  })
}

export function ownEventCollection(
  { eventId, collectionId }: { eventId: string; collectionId: string },
  context: Context,
) {
  const event = ownEvent(eventId, context)
  const eventCollection = context.store.get('EventCollection', collectionId)
  if (eventCollection?.eventId !== eventId) throw missing('Collection')
  return { event, eventCollection }
}

/** A collection belongs to one event, which knows it by its own id. */
export const offerAtEvent = (store: Store, eventId: string, id: string) =>
  store.insert('EventCollection', {
    id,
    eventId,
    collectionId: id,
    validMinutes: null,
    pickupLocation: null,
    purchaseLimitPerPickup: null,
    pickupTime: [],
  })

const setPickup = (store: Store, collectionId: string, isEventPickup: boolean) =>
  Object.assign(store.get('Collection', collectionId) ?? {}, { isEventPickup })

function withdraw(store: Store, collectionId: string) {
  store.remove('EventCollection', collectionId)
  setPickup(store, collectionId, false)
}

function checkSlots(
  { startedAt, endedAt }: Row<'Event'>,
  { validMinutes, pickupTime }: UpdateEventCollectionPickupTimeInput,
) {
  const [start, end] = [startedAt ?? -Infinity, endedAt ?? Infinity]
  const errors: Record<string, string>[] = pickupTime
    .filter(({ options }) => Date.parse(options.time) < start || Date.parse(options.time) > end)
    .map(({ options }) => ({
      errorCode: 'INVALID_DATE',
      userMessage: words(
        'イベントの開催期間内の時間を入力してください',
        'Please enter a time during the event.',
      ),
      pickupTime: options.time,
    }))
  if (validMinutes < 10 || validMinutes * 60_000 > end - start)
    errors.push({
      errorCode: 'INVALID_VALID_MINUTES',
      userMessage: words(
        '有効時間は10分以上、イベントの開催時間以内で設定してください',
        'Please enter at least 10 minutes, and no more than the event lasts.',
      ),
    })
  if (errors.length)
    throw failure('The slots do not fit the event.', {
      userMessage: words('受け渡し時間を保存できませんでした', 'The pick-up times could not be saved.'),
      errors,
    })
}

/** A ticket that several pre-sales offer counts once. */
function countTickets(sales: Row<'PreSale'>[], store: Store) {
  const items = [...new Set(sales.flatMap(({ itemIds }) => itemIds ?? []))].flatMap(
    (id) => store.get('Item', id) ?? [],
  )
  const sum = (numberOf: (item: Row<'Item'>) => number | null | undefined, counted = items) =>
    counted.reduce((total, item) => total + (numberOf(item) ?? 0), 0)
  const usageOf = (counted: typeof items) => ({
    ticketUsedCount: sum(({ usedNumber }) => usedNumber, counted),
    ticketUnusedCount: sum(unused, counted),
  })
  return {
    aggregation: {
      purchases: { issuedNumber: sum(({ issuedNumber }) => issuedNumber), purchasedNumber: sum(sold) },
      ticketUsage: usageOf(items),
    },
    preSaleItems: items.map((item) => ({ itemId: item.id, item, ...usageOf([item]) })),
  }
}

export const consoleEvents: Resolvers = {
  Event: {
    preSalesAggregation: ({ id }, _, { store }) =>
      countTickets(
        store.filter('PreSale', ({ eventId }) => eventId === id),
        store,
      ),
  },

  PreSale: {
    preSalesAggregation: (sale, _, { store }) => countTickets([sale], store),
  },

  Mutation: {
    artistCreateEvent(_, { inputs }, context) {
      const { id: artistId } = currentArtist(context)
      const blank = {
        id: `event-${randomUUID()}`,
        artistId,
        title: '',
        description: '',
        note: null,
        status: 'unpublished' as const,
        thumbnail: null,
        location: null,
        startedAt: null,
        endedAt: null,
        closeDate: [],
        banners: [],
        createdAt: Date.now(),
      }
      return context.store.insert('Event', edit(blank, inputs))
    },
    artistUpdateEvent: (_, { id, inputs }, context) => edit(ownEvent(id, context), inputs),
    artistDeleteEvent(_, { id }, context) {
      const event = ownEvent(id, context)
      const { store } = context
      for (const offered of store.filter('EventCollection', ({ eventId }) => eventId === id))
        withdraw(store, offered.id)
      store.remove('Event', id)
      return event
    },
    artistAddCollectionsToEvent(_, { inputs: { eventId, collectionIds } }, context) {
      const event = ownEvent(eventId, context)
      const { store } = context
      // Sent again after a lost answer, it finds them here already.
      const added = collectionIds.filter((id) => store.get('EventCollection', id)?.eventId !== eventId)
      for (const id of added) {
        if (store.get('Collection', id)?.artistId !== event.artistId) throw missing('Collection')
        if (store.get('EventCollection', id))
          throw failure('The collection is taken.', {
            errorCode: 'COLLECTION_TAKEN',
            userMessage: words(
              'このコレクションは他のイベントに登録されています',
              'This collection belongs to another event.',
            ),
          })
      }
      for (const id of added) offerAtEvent(store, eventId, id)
      return event
    },
    artistRemoveCollectionFromEvent(_, { inputs }, context) {
      const { event, eventCollection } = ownEventCollection(inputs, context)
      withdraw(context.store, eventCollection.id)
      return event
    },
    updateEventCollectionPickupTime(_, { inputs }, context) {
      const { event, eventCollection } = ownEventCollection(inputs, context)
      checkSlots(event, inputs)
      const { store } = context
      const {
        eventId,
        collectionId,
        validMinutes,
        pickupLocation = null,
        purchaseLimitPerPickup = null,
      } = inputs
      const bookingsAt = (time: number) =>
        eventCollection.pickupTime?.find(({ options }) => options?.time === time)?.options
          ?.currentUserNumber ??
        findPickups(store, (ticket) => ticket.collectionId === collectionId && ticket.pickupTime === time)
          .length
      const capacities = new Map(
        inputs.pickupTime.map(({ options }) => [Date.parse(options.time), options.availableUserNumber]),
      )
      const pickupTime = [...capacities].map(([time, availableUserNumber]) => ({
        eventId,
        options: { eventId, time, availableUserNumber, currentUserNumber: bookingsAt(time) },
      }))
      setPickup(store, collectionId, pickupTime.length > 0)
      return Object.assign(eventCollection, {
        validMinutes,
        pickupLocation,
        purchaseLimitPerPickup,
        pickupTime,
      })
    },
  },
}
