/*
 * Answers queries about items, works out the fields that depend on who is looking, and lets
 * artists publish, sell and remove what is theirs. Lists of an artist's store use isListed, while
 * the lookup of one item uses the wider isKnown. The artist's changes go through ownItem and alter
 * the stored row in place. Stock figures rest on sold, which counts unpaid orders too, and what a
 * fan owns is read from the serials through the holdings functions.
 */
import { failure, words } from '../failures.ts'
import { page } from '../pages.ts'
import { isFoundBy } from '../searchTerm.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { commentsOn } from './comments.ts'
import { holding, holdings, serialsOf } from './holdings.ts'
import { missing, newest, requireUser } from './shared.ts'

type Item = Row<'Item'>

/**
 * An item without a publication date counts as published long ago, and one with a date in the
 * future stays out until then.
 */
const isListed = (item: Item) =>
  item.isPublished && item.reviewStatus === 'accepted' && (item.publishedAt ?? 0) <= Date.now()

/** A draft is its artist's alone. One that is in a pre-sale, or of which copies exist, has pages that ask for it. */
export const isKnown = (item: Item, { store, viewer }: Context) =>
  item.isPublished ||
  item.issuedArtistId === viewer.id ||
  store.by('ItemSerial', 'itemId', item.id).length > 0 ||
  !!store.find('PreSale', ({ isPublished, itemIds }) => !!isPublished && !!itemIds?.includes(item.id))

export function ownItem(id: string, context: Context) {
  const artist = currentArtist(context)
  const item = context.store.get('Item', id)
  // An item of another artist gives the same error as an unknown id, so the answer doesn't tell
  // that it exists.
  if (!item || item.issuedArtistId !== artist.id) throw missing('Item')
  return item
}

/**
 * Builds a resolver that sets fixed fields on the artist's own item and returns that same row.
 */
const change =
  (fields: Partial<Item>) =>
  (_: unknown, { id }: { id: string }, context: Context) =>
    Object.assign(ownItem(id, context), fields)

/**
 * Narrow enough that a unit of the SKU settings can be passed to sold as well as a whole item.
 */
type Stock = Pick<Item, 'issuedNumber' | 'purchasedNumber' | 'pendingPurchaseNumber'>

/**
 * Orders that wait for payment count as sold, so their copies stay reserved: 7 paid and 2 pending
 * make 9.
 */
export const sold = (item: Stock) => (item.purchasedNumber ?? 0) + (item.pendingPurchaseNumber ?? 0)

/** Of what is sold, paid for or not yet. */
export const unused = (item: Stock & Pick<Item, 'usedNumber'>) =>
  Math.max(0, sold(item) - (item.usedNumber ?? 0))

/**
 * No issued number, or 0, means no limit, so such an item never sells out. With 10 issued, 9 sold
 * is still open and 10 is not.
 */
export const isSoldOut = (item: Stock) => !!item.issuedNumber && sold(item) >= item.issuedNumber

const fee = (id: string, name: string, amount: number, feeType: 'konbini' | 'shipping') => ({
  id,
  fee: amount,
  feeName: name,
  feeType,
  per: 'order',
  feeDescription: '',
})

export const konbiniFee = () => fee('konbini', 'コンビニ決済手数料', 200, 'konbini')
export const shippingFee = () => fee('shipping', '送料', 600, 'shipping')

/** What the item's collection asks on top of the price, for one piece or for one order. */
/** Pre-sales take yen for any ticket. */
const isInPreSale = ({ id }: Item, store: Store) =>
  !!store.find('PreSale', ({ itemIds }) => !!itemIds?.includes(id))

/**
 * An item without a collection gives an empty list. The type is set last, so it replaces the one a
 * stored fee may have.
 */
export const collectionFees = (item: Item, store: Store) =>
  (store.get('Collection', item.collectionId)?.fees ?? []).map((fee) => ({
    ...fee,
    feeType: 'collection' as const,
  }))

export const items: Resolvers = {
  Query: {
    item(_, { id }, context) {
      const item = context.store.get('Item', id)
      // A hidden item looks the same as one that doesn't exist.
      return item && isKnown(item, context) ? item : null
    },
    items: (_, { artistId, filters, pageInput }, { store }) =>
      page(
        store
          .filter(
            'Item',
            (item) =>
              item.issuedArtistId === artistId &&
              !!isListed(item) &&
              (!filters?.salesStatus || item.salesStatus === filters.salesStatus),
          )
          .sort(newest('publishedAt')),
        pageInput,
      ),
    // Drafts are included, as the list is the artist's own. isPublished is compared with null
    // because false is a filter of its own, while the other filters are simply skipped when empty.
    artistItems(_, { filters, pageInput }, context) {
      const artist = currentArtist(context)
      const found = context.store.filter(
        'Item',
        (item) =>
          item.issuedArtistId === artist.id &&
          (!filters?.type || item.type === filters.type) &&
          isFoundBy(filters?.searchTerm ?? '', [item.title]) &&
          (filters?.isPublished == null || item.isPublished === filters.isPublished) &&
          (!filters?.reviewStatus || item.reviewStatus === filters.reviewStatus) &&
          (!filters?.salesStatus || item.salesStatus === filters.salesStatus),
      )
      return page(found.sort(newest('publishedAt')), pageInput)
    },
    portfolio: (_, { id, userId }, { store, viewer }) => holding(store, id, userId ?? viewer.id),
    // Reversing puts the latest view first, which relies on viewStoreItem inserting the row anew
    // at each view.
    recentlyStoreViewedItems: (_, { artistId, pageInput }, { store, viewer }) =>
      page(
        store
          .filter('RecentlyStoreViewedItem', ({ userId }) => userId === viewer.id)
          .filter(({ itemId }) => !artistId || store.get('Item', itemId)?.issuedArtistId === artistId)
          .reverse(),
        pageInput,
      ),
    // One free copy is enough for the holding to be offered, so the serials in it can still
    // include protected ones. Protection of the whole holding, or a ticket, rules it out.
    userTradableUserItems: (_, { pageInput }, { store, viewer }) =>
      page(
        holdings(store, viewer.id).filter(
          ({ isUserProtected, isSystemProtected, type, serials }) =>
            !isUserProtected &&
            !isSystemProtected &&
            type !== 'ticket' &&
            serials.some(({ isProtected }) => !isProtected),
        ),
        pageInput,
      ),
  },

  Item: {
    // What was withdrawn after it was sold can't be bought any more.
    salesStatus: (item, _, { viewer }) =>
      item.isPublished || item.issuedArtistId === viewer.id ? item.salesStatus : 'stopped',
    // For a guest, serialsOf gives an empty list, so the count is 0.
    ownedCount: (item, _, { store, viewer }) => serialsOf(store, item.id, viewer.id).length,
    isPurchased: (item, _, { store, viewer }) => serialsOf(store, item.id, viewer.id).length > 0,
    purchasedByPointNumber: (item, _, { store, viewer }) => serialsOf(store, item.id, viewer.id).length,
    commentCount: (item, _, context) => commentsOn(item.id, context).length,
    comments(item, { pageInput }, context) {
      const comments = commentsOn(item.id, context)
      // A service may have null for an empty list.
      return comments.length ? page(comments, pageInput) : null
    },
    gachas: (item, _, { store }) =>
      store.filter('Gacha', (gacha) => !!gacha.items?.some(({ itemId }) => itemId === item.id)),
    // The `in` check comes before content.items because not every kind of content has items. A
    // mission without a start counts as started.
    relatedMissions: (item, _, { store }) =>
      store.filter(
        'Mission',
        ({ type, isPublished, startedAt, content }) =>
          type === 'item_collect' &&
          !!isPublished &&
          (startedAt ?? 0) <= Date.now() &&
          !!content &&
          'items' in content &&
          !!content.items?.some(({ itemId }) => itemId === item.id),
      ),
    // The item is compared too, so the id of another item's serial gives null.
    serial: (item, { id }, { store }) =>
      store.find('ItemSerial', (serial) => serial.id === id && serial.itemId === item.id) ?? null,
    // A serial without a ticket status counts as unused, and without the filter both kinds are
    // returned.
    serials: (item, { pageInput, filter }, { store }) =>
      page(
        store.filter(
          'ItemSerial',
          ({ itemId, ticketStatus }) =>
            itemId === item.id &&
            (filter?.ticketUsed == null || !!ticketStatus?.isUsed === filter.ticketUsed),
        ),
        pageInput,
      ),
    tradableUsers(item, { pageInput }, { store, viewer }) {
      // Copies that nobody holds and the viewer's own are left out. A user with several copies
      // appears once, through the Set below.
      const owners = store
        .filter('ItemSerial', ({ itemId, userId }) => itemId === item.id && !!userId && userId !== viewer.id)
        .map(({ userId }) => userId ?? '')
      return page(
        [...new Set(owners)].map((userId) => {
          // Protection of the whole holding is passed down to each serial, since this answer has
          // no holding to carry it.
          const held = holding(store, item.id, userId)
          return {
            __typename: 'TradableUser',
            id: `${item.id}-${userId}`,
            userId,
            serials: held?.serials.map((serial) => ({
              ...serial,
              isProtected: serial.isProtected || held.isUserProtected || held.isSystemProtected,
            })),
          }
        }),
        pageInput,
      )
    },
    // The artist reads the figures of all holders, a fan their own.
    ticketUsage(item, _, { store, viewer }) {
      // These are counters on the item, so unusedCount includes orders that aren't paid yet.
      if (item.issuedArtistId === viewer.id) {
        return { usedCount: item.usedNumber ?? 0, unusedCount: unused(item) }
      }
      // Counted from the fan's own copies: with 5 copies of which 2 are used, the answer is 2 and
      // 3.
      const serials = serialsOf(store, item.id, viewer.id)
      const usedCount = serials.filter(({ ticketStatus }) => ticketStatus?.isUsed).length
      return { usedCount, unusedCount: serials.length - usedCount }
    },
    // One entry for each day of the ticket. The index starts at 0 and the id at 1, so index 0
    // reads the first day's use and is named day-1.
    throughTicketUsedNumbers: ({ id, metadata }, _, { store }) =>
      (metadata?.ticket?.throughTicket ?? []).map((_, day) => ({
        subTicketId: `${id}-day-${day + 1}`,
        usedNumber: store
          .by('ItemSerial', 'itemId', id)
          .filter(({ ticketStatus }) => ticketStatus?.throughTicket?.[day]?.isUsed).length,
      })),
    // The konbini fee needs both that way of paying and a price in money, by the item's payment
    // type or through a pre-sale. Shipping depends on the type alone.
    fees: (item, { isKonbini }, { store }) => ({
      collections: collectionFees(item, store),
      konbini: isKonbini && (item.paymentType === 'cash' || isInPreSale(item, store)) ? konbiniFee() : null,
      shipping: item.type === 'merch' ? shippingFee() : null,
    }),
  },

  ItemSerial: {
    sku: ({ itemId, skuId }, _, { store }) =>
      store.get('Item', itemId)?.skuSettings?.units?.find(({ id }) => id === skuId) ?? null,
  },

  Mutation: {
    publishItem: change({ isPublished: true }),
    unpublishItem: change({ isPublished: false }),
    startSellingItem: change({ salesStatus: 'active' }),
    stopSellingItem: change({ salesStatus: 'stopped' }),
    artistRemoveItem(_, { id }, context) {
      const item = ownItem(id, context)
      // An order that still waits for payment also blocks the removal.
      if (sold(item))
        throw failure('The item was sold.', {
          errorCode: 'ITEM_SOLD',
          userMessage: words(
            '購入されたアイテムは削除できません。',
            'An item that has been sold cannot be deleted.',
          ),
        })
      context.store.remove('Item', id)
      // The views go with the item, or the list of recent views would point at nothing.
      for (const seen of context.store.filter('RecentlyStoreViewedItem', ({ itemId }) => itemId === id))
        context.store.remove('RecentlyStoreViewedItem', seen.id)
      return item
    },
    viewStoreItem(_, { inputs: { itemId } }, context) {
      const { id: userId } = requireUser(context)
      // One row for each user and item. The old row is read before it is removed, so that its
      // count carries on, for example from 3 to 4, and the new row goes in last.
      const id = `${userId}-${itemId}`
      const seen = context.store.get('RecentlyStoreViewedItem', id)
      context.store.remove('RecentlyStoreViewedItem', id)
      return context.store.insert('RecentlyStoreViewedItem', {
        id,
        userId,
        itemId,
        viewCount: (seen?.viewCount ?? 0) + 1,
      })
    },
  },
}
