/*
 * Shows what one store order contains: its date, a refund notice if it was canceled, and one block
 * for each collection. OrderContentsView splits the order's items by collection, and Group draws
 * the rows of one collection with its pick-up time and the buttons for delivery and pick-up. The
 * whole order is handed down to Group because the pick-ups and the payment type belong to the
 * order and not to the items.
 */
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { ItemType } from '#/api/enumerations/items'
import { ownedItemPath } from '#/components/items/itemPaths'
import { PurchaseCompleteItemRow } from '#/components/orders/itemRows'
import { CollectionHeading, OrderSection } from '#/components/orders/OrderSection'
import {
  type CollectionGroup,
  groupOrderItemsByCollection,
  paidOrderLines,
} from '#/components/orders/orderLines'
import { RefundNotice } from '#/components/orders/refunds'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { storeItemPath } from '../PurchaseOrderDetailSection'
import type { StorePurchaseOrderDetailQuery } from './StorePurchaseOrderDetail.generated'

type Order = NonNullable<StorePurchaseOrderDetailQuery['userCartTransactionOrder']>
type Entry = NonNullable<Order['items']>[number]

/**
 * For an order without a cancellation canceledAt must be undefined and not 0, because React would
 * print the 0 that the && below yields.
 */
export function OrderContentsView({ order, canceledAt }: { order: Order; canceledAt?: number }) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  return (
    <OrderSection title={t('orderDetail')}>
      {canceledAt && <RefundNotice canceledAt={canceledAt} />}
      <Typography variant="body2">{t('orderDate', { date: order.formattedCreatedAt })}</Typography>
      {groupOrderItemsByCollection(order.items ?? []).map((group) => (
        <Group key={group.collection?.id ?? ''} order={order} group={group} />
      ))}
    </OrderSection>
  )
}

function Group({ order, group: { collection, items } }: { order: Order; group: CollectionGroup<Entry> }) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  const track = useTrackWithKey()
  // Matched by collection id. Items without a collection, or a collection without a pick-up in
  // this order, leave this falsy, which hides both the pick-up time and its button.
  const pickup = collection && order.pickupUsers?.find(({ collectionId }) => collectionId === collection.id)
  // An item with an ownedCount of 1 or more links to its own page, while 0, null or no item leads
  // to the store. A single merch entry in the group is enough to show the delivery button.
  return (
    <>
      <CollectionHeading collection={collection} />
      {pickup && (
        <Typography variant="body2">
          {t('pickupTime')}
          {pickup.formattedPickupStartEndTime}
        </Typography>
      )}
      {paidOrderLines(items, order.paymentType).map(({ key, item, count }) => (
        <PurchaseCompleteItemRow
          key={key}
          item={item}
          quantity={count}
          // What is still to be paid, or was refunded, has no page among the own items.
          href={item?.ownedCount ? ownedItemPath(item) : storeItemPath(item)}
        />
      ))}
      {items.some(({ item }) => item?.type === ItemType.Merch) && (
        <Button variant="outlined" href={routes.DeliveryManagement}>
          {t('confirmDelivery')}
        </Button>
      )}
      {pickup && (
        <Button
          variant="outlined"
          href={generatePath(routes.MyOwnedTicketDetail, {
            eventId: pickup.eventCollection?.eventId ?? '',
            collectionId: collection.id,
            pickupUserId: pickup.id,
          })}
          onClick={() => track('click_eventPickupDetail', { type: 'cartTransactionOrder' })}
        >
          {t('confirmPickup')}
        </Button>
      )}
    </>
  )
}
