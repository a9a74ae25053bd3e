/*
 * Serves collections to shoppers and to the artist who runs them. What a collection contains is
 * worked out from the items that name it, and what a user owns of it from that user's holdings;
 * the collection stores neither. The store's lists go through published, which keeps what is
 * running now, newest first, while the artist's own list skips that test. Viewing an item writes
 * the history that recentlyViewedCollections reads back.
 */
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { holding, holdings } from './holdings.ts'
import { isKnown } from './items.ts'
import { hidesItems } from './personalData.ts'
import { ifVisible, newest, requireUser } from './shared.ts'

/**
 * Sorted by collectionOrder, with a missing one counting as 0. Adding an item relies on this, as
 * it takes the last entry's order to find the next.
 */
export const itemsOf = (collectionId: string, store: Store) =>
  store
    .filter('Item', (item) => item.collectionId === collectionId)
    .sort((left, right) => (left.collectionOrder ?? 0) - (right.collectionOrder ?? 0))

/**
 * userItem is looked up for the viewer, so the same item gives different entries to different
 * viewers.
 */
export const collectionEntry = (item: Row<'Item'>, { store, viewer }: Context) => ({
  __typename: 'CollectionItem',
  id: item.id,
  itemId: item.id,
  order: item.collectionOrder,
  item,
  userItem: holding(store, item.id, viewer.id),
})

function ownedPart(
  collection: Row<'Collection'> | undefined,
  userId: string | null | undefined,
  context: Context,
) {
  // Null, not zeros, when there is no user or when hidesItems holds for them, so a hidden
  // collection doesn't look like an empty one.
  if (!collection || !userId || hidesItems(userId, context)) return null
  const owned = holdings(context.store, userId).filter(({ item }) => item?.collectionId === collection.id)
  // itemOwnedCount counts different items, totalOwnedCount all copies: two of one item and three
  // of another give 2 and 5.
  return {
    __typename: 'UserCollection' as const,
    id: collection.id,
    userId,
    collection,
    itemOwnedCount: owned.length,
    totalOwnedCount: owned.reduce((sum, { number }) => sum + number, 0),
    ownedItems: owned.map(({ id, number }) => ({ itemId: id, ownedCount: number })),
    ogp: { uri: collection.thumbnail?.uri, rectUri: collection.thumbnail?.uri },
  }
}

/**
 * The start belongs to the running time, the end doesn't. Without startedAt it has already begun,
 * and without endedAt it doesn't end.
 */
const isRunning = ({ status, startedAt, endedAt }: Row<'Collection'>) =>
  status === 'published' && (startedAt ?? 0) <= Date.now() && Date.now() < (endedAt ?? Infinity)

/**
 * Without an artistId this covers the collections of all artists.
 */
const published = (artistId: string | null | undefined, store: Store) =>
  store
    .filter(
      'Collection',
      (collection) => (!artistId || collection.artistId === artistId) && isRunning(collection),
    )
    .sort(newest('createdAt'))

export const collections: Resolvers = {
  Query: {
    // The condition passed here looks at the status alone, not at the dates that the lists go by.
    collection: (_, { id }, context) =>
      ifVisible(context.store.get('Collection', id), ({ status }) => status === 'published', context),
    userCollections: (_, { artistId, pageInput }, { store }) => page(published(artistId, store), pageInput),
    storeCollections: (_, { artistId, pageInput }, { store }) =>
      page(
        published(artistId, store).filter(({ isPublishOnStore }) => isPublishOnStore),
        pageInput,
      ),
    // Includes what is unpublished, not yet begun or over, as the artist has to manage that too.
    artistCollections(_, { pageInput, orderBy }, context) {
      const artist = currentArtist(context)
      const found = context.store
        .filter('Collection', ({ artistId }) => artistId === artist.id)
        .sort(newest('createdAt'))
      return page(orderBy === 'asc' ? found.reverse() : found, pageInput)
    },
    // Drops the nulls of ownedPart as well as collections of which the user owns nothing.
    ownedUserCollections: (_, { userId, pageInput }, context) =>
      page(
        published(undefined, context.store)
          .map((collection) => ownedPart(collection, userId ?? context.viewer.id, context))
          .filter((owned) => !!owned?.itemOwnedCount) as Row<'UserCollection'>[],
        pageInput,
      ),
    // Latest view first. This relies on the store listing rows in the order of insertion, as
    // viewCollectionItem inserts a row anew at each view.
    recentlyViewedCollections: (_, { artistId, pageInput }, { store, viewer }) =>
      page(
        store
          .filter('RecentlyViewedCollection', ({ userId }) => userId === viewer.id)
          .filter(
            ({ collectionId }) => !artistId || store.get('Collection', collectionId)?.artistId === artistId,
          )
          .reverse(),
        pageInput,
      ),
  },

  Collection: {
    itemCount: (collection, _, { store }) => itemsOf(collection.id, store).length,
    event: (collection, _, { store }) =>
      store.get('Event', store.get('EventCollection', collection.id)?.eventId) ?? null,
    userCollection: (collection, { userId }, context) =>
      ownedPart(collection, userId ?? context.viewer.id, context),
    collectionItems(collection, { pageInput, label, firstLabel, publishedOnly }, context) {
      const labels = collection.labels?.map(({ name }) => name) ?? []
      // A label that was sent wins over firstLabel; without either, nothing is filtered by label.
      const wanted = label ?? (firstLabel ? labels[0] : undefined)
      const found = itemsOf(collection.id, context.store)
      // Labels aren't stored on items but divide them by position. Seven items under three labels
      // give a share of 3: the first label has items 0 to 2, the second 3 to 5, the third item 6.
      // Math.max keeps a collection without labels from dividing by zero.
      const share = Math.ceil(found.length / Math.max(labels.length, 1))
      // The label filter must run before the visibility filter: index has to be the place in the
      // whole collection, or a hidden item would move later ones to another label.
      const entries = found
        .filter((_item, index) => !wanted || labels[Math.floor(index / share)] === wanted)
        .filter((item) => (publishedOnly ? item.isPublished : isKnown(item, context)))
        .map((item) => collectionEntry(item, context))
      return page(entries, pageInput)
    },
  },

  Mutation: {
    viewCollectionItem(_, { inputs: { collectionId, itemId } }, context) {
      const { id: userId } = requireUser(context)
      // One row for each user and collection, so a repeated view replaces the row.
      const id = `${userId}-${collectionId}`
      const seen = context.store.get('RecentlyViewedCollection', id)
      // The old row is read first, so its viewCount carries on, and then removed, so the new one
      // goes in as the latest.
      context.store.remove('RecentlyViewedCollection', id)
      return context.store.insert('RecentlyViewedCollection', {
        id,
        userId,
        collectionId,
        latestItemId: itemId,
        viewCount: (seen?.viewCount ?? 0) + 1,
      })
    },
  },
}
