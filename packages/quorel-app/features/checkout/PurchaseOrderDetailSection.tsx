import { Fragment, type ReactNode } from 'react'
import { PurchaseItemRow } from '#/components/orders/itemRows'
import { CollectionHeading, OrderSection } from '#/components/orders/OrderSection'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { CheckoutGroup } from './readCheckout'

export const storeItemPath = (item: { id: string; issuedArtist: { id: string } | null } | null) =>
  generatePath(routes.ArtistStoreItemDetail, {
    artistId: item?.issuedArtist?.id ?? '',
    itemId: item?.id ?? '',
  })

interface Props {
  groups: readonly CheckoutGroup[]
  /** What a step shows of a collection's pick-up time. */
  pickupOf: (group: CheckoutGroup) => ReactNode
  children?: ReactNode
}

export function PurchaseOrderDetailSection({ groups, pickupOf, children }: Props) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  return (
    <OrderSection title={t('orderDetail')}>
      {groups.map((group) => (
        <Fragment key={group.collection?.id ?? ''}>
          <CollectionHeading collection={group.collection} />
          {pickupOf(group)}
          {group.items.map(({ key, item, count }) => (
            <PurchaseItemRow key={key} item={item} quantity={count} href={storeItemPath(item)} />
          ))}
        </Fragment>
      ))}
      {children}
    </OrderSection>
  )
}
