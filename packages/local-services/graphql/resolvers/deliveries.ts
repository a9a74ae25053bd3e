import { failure, words } from '../failures.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { missing, requireUser } from './shared.ts'

/** Bought merchandise waits until its owner asks for it. */
export const expectDelivery = (store: Store, { id, itemId, userId }: Row<'ItemSerial'>) =>
  store.insert('DeliveryItem', {
    id: `delivery-${id}`,
    userId,
    itemId,
    serialId: id,
    itemSerialId: id,
    status: 'unapplied',
    appliedAt: null,
    shippedAt: null,
    deliveryInfo: null,
  })

const periodOf = (item?: Row<'Item'>) =>
  item?.receptionPeriod ?? item?.metadata?.merch?.receptionPeriod ?? null

const minute = 60_000

/** The period's last minute counts whole. */
function isLate({ itemId }: Row<'DeliveryItem'>, store: Store) {
  const endedAt = periodOf(store.get('Item', itemId))?.endedAt
  return !!endedAt && Math.floor(Date.now() / minute) > Math.floor(endedAt / minute)
}

export const deliveries: Resolvers = {
  Item: { receptionPeriod: (item) => periodOf(item) },

  User: {
    hasUnappliedDeliveryItems: (user, _, { store }) =>
      !!store.find(
        'DeliveryItem',
        (entry) => entry.userId === user.id && entry.status === 'unapplied' && !isLate(entry, store),
      ),
  },

  Artist: {
    hasArrangingDeliveryItems: (artist, _, { store }) =>
      !!store.find(
        'DeliveryItem',
        ({ itemId, status }) =>
          status === 'arranging' && store.get('Item', itemId)?.issuedArtistId === artist.id,
      ),
  },

  Mutation: {
    applyMerchItemDelivery(_, { ids }, context) {
      const { id: userId, fullName, phoneNumber, address } = requireUser(context)
      const chosen = ids.map((id) => {
        const entry = context.store.get('DeliveryItem', id)
        if (entry?.userId !== userId || entry.status !== 'unapplied') throw missing('Delivery')
        if (isLate(entry, context.store)) {
          throw failure('The period has ended.', {
            errorCode: 'RECEPTION_PERIOD_ENDED',
            userMessage: words('申請期限を過ぎています', 'The deadline for requests has passed.'),
          })
        }
        return entry
      })
      if (!fullName || !phoneNumber || !address?.postalCode) {
        throw failure('The address is missing.', {
          errorCode: 'NO_DELIVERY_INFO',
          userMessage: words('お届け先を登録してください', 'Please register a delivery address.'),
        })
      }
      const deliveryInfo = { fullName, phoneNumber, address: { ...address } }
      return chosen.map((entry) =>
        Object.assign(entry, { status: 'arranging', appliedAt: Date.now(), deliveryInfo }),
      )
    },
    artistMerchItemShipComplete(_, { inputs }, context) {
      const artist = currentArtist(context)
      const chosen = inputs.deliveryItemIds.map((id) => {
        const entry = context.store.get('DeliveryItem', id)
        const isMine = context.store.get('Item', entry?.itemId)?.issuedArtistId === artist.id
        if (!isMine || entry?.status !== 'arranging') throw missing('Delivery')
        return entry
      })
      return chosen.map((entry) => Object.assign(entry, { status: 'shipped', shippedAt: Date.now() }))
    },
  },
}
