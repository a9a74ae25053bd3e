import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import { Fragment } from 'react'
import type { UserCartTransactionOrderDetailFragment as Order } from '#/api/fragments/store.generated'
import { PurchaseItemRow } from '#/components/orders/itemRows'
import { CollectionHeading, OrderSection } from '#/components/orders/OrderSection'
import { groupCartItemsByCollection, paidOrderLines } from '#/components/orders/orderLines'
import { AmountRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'

export function ConsoleOrderContents({ order }: { order: Order }) {
  const { t } = useTranslator('consoleOrderDetail')
  return (
    <OrderSection title={t('orderDetail')}>
      <Typography variant="body2">{t('orderDate', { date: order.formattedCreatedAt })}</Typography>
      {groupCartItemsByCollection(order.items ?? []).map(({ collection, items }) => {
        const pickup = collection && order.pickupUsers?.find((one) => one.collectionId === collection.id)
        return (
          <Fragment key={collection?.id ?? ''}>
            <CollectionHeading collection={collection} />
            {pickup && (
              <Typography variant="body2">
                {t('pickupTime')}
                {pickup.formattedPickupStartEndTime}
              </Typography>
            )}
            {paidOrderLines(items, order.paymentType).map(({ key, item, count }) => (
              <PurchaseItemRow key={key} item={item} quantity={count} />
            ))}
          </Fragment>
        )
      })}
    </OrderSection>
  )
}

export function ConsoleOrderSaleProfit({ order }: { order: Order }) {
  const { t } = useTranslator('consoleOrderDetail')
  const rows = [
    ['commodityPrice', order.formattedTotalAmountWithoutFee],
    ['salePrice', `-${order.formattedStoreFee}`],
    ['deliveryPrice', formatAmount(order.checkoutFees?.shipping?.fee)],
  ] as const
  return (
    <OrderSection title={t('saleProfit')}>
      {rows.map(([label, price]) => (
        <AmountRow key={label} label={t(label)}>
          <EmphasizedNumber variant="body2">{t('itemPrice', { price })}</EmphasizedNumber>
        </AmountRow>
      ))}
      <AmountRow label={<b>{t('saleProfit')}</b>}>
        <EmphasizedNumber variant="h3">
          {t('itemPrice', { price: order.formattedSaleProfit })}
        </EmphasizedNumber>
      </AmountRow>
    </OrderSection>
  )
}
