/*
 * Shows carts, orders, deliveries and points to the buyer, and the matching orders and deliveries
 * to the artist who sells. The buyer's queries filter by `mine`, the artist's start from
 * `currentArtist` and compare the artist on the order or on its item. The one mutation here sells
 * points: it charges the card and then records the movement from which the balance is read.
 */
import { page } from '../pages.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { chargeCard } from './cards.ts'
import { balanceOf, movePoints, pointMovements } from './points.ts'
import { missing, newest } from './shared.ts'

/**
 * Takes the context first and returns a test for rows. Without the check of `viewer.id`, a visitor
 * with no id would match rows that have no `userId`, as undefined equals undefined.
 */
const mine =
  ({ viewer }: Context) =>
  ({ userId }: { userId?: string | null }) =>
    !!viewer.id && userId === viewer.id

export const purchases: Resolvers = {
  Query: {
    userCarts: (_, { pageInput }, context) =>
      page(context.store.filter('UserCart', mine(context)), pageInput),
    // Searches among the viewer's own rows, so the id of someone else's cart gives null, not an
    // error. The single order and the pending purchase below work the same way.
    userCart: (_, { id }, context) =>
      context.store.filter('UserCart', mine(context)).find((cart) => cart.id === id) ?? null,
    userCartCount: (_, __, context) => context.store.filter('UserCart', mine(context)).length,
    userCartTransactionOrder: (_, { id }, context) =>
      context.store.filter('UserCartTransactionOrder', mine(context)).find((order) => order.id === id) ??
      null,
    userCartTransactionOrders: (_, { pageInput }, context) =>
      page(
        context.store.filter('UserCartTransactionOrder', mine(context)).sort(newest('createdAt')),
        pageInput,
      ),
    userItemOrders: (_, { pageInput }, context) =>
      page(context.store.filter('ItemOrder', mine(context)).sort(newest('createdAt')), pageInput),
    artistUserCartTransactionOrder(_, { id }, context) {
      const artist = currentArtist(context)
      const order = context.store.get('UserCartTransactionOrder', id)
      // An unknown id leaves `order` undefined, which matches no artist and so gives null too.
      return order?.artistId === artist.id ? order : null
    },
    artistUserCartTransactionOrders(_, { orderBy, userId, pageInput }, context) {
      const artist = currentArtist(context)
      // Without a `userId` the list covers all buyers of this artist.
      const found = context.store
        .filter(
          'UserCartTransactionOrder',
          (order) => order.artistId === artist.id && (!userId || order.userId === userId),
        )
        .sort(newest('createdAt'))
      // The list is sorted with the newest first, so 'asc' just turns it round; any other value
      // keeps that order.
      return page(orderBy === 'asc' ? found.reverse() : found, pageInput)
    },
    // An item order is matched through its item: it belongs to the artist who issued that item. An
    // order whose item is gone from the store is left out.
    organizationArtistItemOrders(_, { pageInput }, context) {
      const artist = currentArtist(context)
      return page(
        context.store
          .filter(
            'ItemOrder',
            ({ itemId }) => context.store.get('Item', itemId)?.issuedArtistId === artist.id,
          )
          .sort(newest('createdAt')),
        pageInput,
      )
    },
    pendingPurchaseItem: (_, { pendingPurchaseId }, context) =>
      context.store.filter('PendingPurchaseItem', mine(context)).find(({ id }) => id === pendingPurchaseId) ??
      null,
    pendingPurchaseItems: (_, { pageInput }, context) =>
      page(context.store.filter('PendingPurchaseItem', mine(context)).sort(newest('createdAt')), pageInput),
    // Nobody has an account of points before the first ones.
    prepaidPointBalance: (_, __, context) =>
      pointMovements(context).length
        ? { prepaidPointId: 'point', balance: balanceOf(context), lastUpdatedAt: Date.now() }
        : null,
    prepaidPointTransactions: (_, { pageInput }, context) => page(pointMovements(context), pageInput),
    // `||` rather than `??`, so that an empty platform also falls back to 'web'.
    purchasablePrepaidPoints: (_, { platform, pageInput }, { store }) =>
      page(
        store.filter('PurchasablePrepaidPoint', ({ metadata }) => metadata?.platform === (platform || 'web')),
        pageInput,
      ),
    // No filter, or an empty one, shows deliveries in every state.
    deliveryItems: (_, { statusFilter, pageInput }, context) =>
      page(
        context.store.filter(
          'DeliveryItem',
          (item) => mine(context)(item) && (!statusFilter?.length || statusFilter.includes(item.status!)),
        ),
        pageInput,
      ),
    // Finds the artist through the item, as `organizationArtistItemOrders` does, and reads the
    // filter as `deliveryItems` does.
    artistDeliveryItems(_, { statusFilter, pageInput }, context) {
      const artist = currentArtist(context)
      return page(
        context.store.filter(
          'DeliveryItem',
          ({ itemId, status }) =>
            context.store.get('Item', itemId)?.issuedArtistId === artist.id &&
            (!statusFilter?.length || statusFilter.includes(status!)),
        ),
        pageInput,
      )
    },
  },

  ItemOrder: {
    // Serials that the store no longer has are skipped, so the list can be shorter than
    // `serialIds`.
    serials: ({ serialIds }: Row<'ItemOrder'>, _, { store }) =>
      serialIds?.flatMap((id) => store.get('ItemSerial', id) ?? []) ?? [],
  },

  Mutation: {
    // The input names just the offer; price and points come from the stored row, so the sender
    // cannot set them.
    chargePrepaidPoint(_, { inputs: { purchasablePrepaidPointId } }, context) {
      const bought = context.store.get('PurchasablePrepaidPoint', purchasablePrepaidPointId)
      if (!bought) throw missing('Points')
      // Must come before the movement: if the charge throws, no points are added.
      chargeCard(context, bought.price)
      // The new balance builds on the last movement: with 300 points on the account, an offer of
      // 500 records 300 before and 800 after.
      return movePoints(context, 'get:charge', bought.points ?? 0)
    },
  },
}
